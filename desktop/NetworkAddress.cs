using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Desktop;

/// <summary>Where others on the network find this machine.</summary>
internal static class NetworkAddress
{
    /// <summary>Null when there is no network.</summary>
    public static string? Find()
    {
        var addresses =
            from card in NetworkInterface.GetAllNetworkInterfaces()
            where card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback
            let properties = card.GetIPProperties()
            // Networks that only this machine knows, such as those of virtual machines, lead nowhere else.
            orderby properties.GatewayAddresses.Count > 0 descending
            from address in properties.UnicastAddresses
            where address.Address.AddressFamily == AddressFamily.InterNetwork
            select address.Address.ToString();
        return addresses.FirstOrDefault();
    }
}
