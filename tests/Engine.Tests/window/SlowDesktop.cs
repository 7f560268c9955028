using System.Collections.Concurrent;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Tests;

/// <summary>A Linux desktop that answers a notification only when the test says so. Programs talk to it over a socket, as to any other.</summary>
internal sealed partial class SlowDesktop
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private readonly Socket door = new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
    private readonly BlockingCollection<Call> calls = [];
    private NetworkStream? stream;

    /// <summary>Has to stand before the first window is opened.</summary>
    public SlowDesktop()
    {
        var name = $"desktop-{Environment.ProcessId}";
        door.Bind(new UnixDomainSocketEndPoint($"\0{name}"));
        door.Listen();
        setenv("DBUS_SESSION_BUS_ADDRESS", $"unix:abstract={name}", 1);
        new Thread(Listen) { IsBackground = true }.Start();
    }

    /// <summary>The next one that is to be shown or taken away.</summary>
    public Call Hear() => calls.TryTake(out var call, patience) ? call : throw new TimeoutException("Nobody has told the desktop anything.");

    /// <summary>It is shown now.</summary>
    public void Answer(Call call, int id) => Answer(call.Serial, "u", BitConverter.GetBytes(id));

    private void Listen()
    {
        stream = new(door.Accept());
        using var reader = new BinaryReader(stream);
        Greet(reader);
        while (true)
        {
            var head = reader.ReadBytes(16);
            if (head.Length < 16)
                return;
            var fields = reader.ReadBytes((BitConverter.ToInt32(head, 12) + 7) & ~7);
            var member = fields.AsSpan(fields.AsSpan().IndexOf("\u0003\u0001s\0"u8) + 4);
            var call = new Call(Encoding.UTF8.GetString(member.Slice(4, BitConverter.ToInt32(member))), BitConverter.ToInt32(head, 8), reader.ReadBytes(BitConverter.ToInt32(head, 4)));
            if (call.Name is "Notify" or "CloseNotification")
                calls.Add(call);
            // The program's own name, or what the desktop is called: they are content with any.
            if (call.Name != "Notify")
                Answer(call.Serial, "ssss", [.. Enumerable.Repeat("\u0007\0\0\0:1.1234\0"u8.ToArray(), 4).SelectMany(static text => text)]);
        }
    }

    private void Greet(BinaryReader reader)
    {
        for (var line = ""; line != "BEGIN\r\n"; line += (char)reader.ReadByte())
        {
            if (!line.EndsWith('\n'))
                continue;
            stream!.Write(line.Contains("AUTH", StringComparison.Ordinal) ? "OK 0123456789abcdef0123456789abcdef\r\n"u8 : "ERROR\r\n"u8);
            line = "";
        }
    }

    private void Answer(int serial, string signature, byte[] body)
    {
        using var message = new MemoryStream();
        using var writer = new BinaryWriter(message);
        writer.Write("l\u0002\0\u0001"u8);
        writer.Write(body.Length);
        writer.Write(1);
        writer.Write(14 + signature.Length);
        writer.Write("\u0005\u0001u\0"u8);
        writer.Write(serial);
        writer.Write("\u0008\u0001g\0"u8);
        writer.Write(signature);
        writer.Write(new byte[1 + (-(30 + signature.Length) & 7)]);
        writer.Write(body);
        stream!.Write(message.ToArray());
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrites);

    public sealed record Call(string Name, int Serial, byte[] Body)
    {
        public string Text => Encoding.UTF8.GetString(Body);
    }
}
