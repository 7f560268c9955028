using Google.Protobuf;
using Networking;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Files;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace OrvClient.Services.DataFiles;

/// <summary>Brings the content files in the data folder up to the server's versions, before the login.</summary>
public sealed class NetworkDataFilesService : IDataFilesService
{
    // A server that has nothing to say for so long won't answer at all.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly ClientConnection<DataMessage> clientConnection;
    private readonly string path;
    private readonly Func<DateTime> date;
    private readonly TimeProvider time;
    private readonly DataFileLoader dataFileLoader;

    /// <param name="path">The data folder, ending in a separator.</param>
    public NetworkDataFilesService(ClientConnection<DataMessage> clientConnection, string path, Func<DateTime> date, TimeProvider time)
    {
        this.clientConnection = clientConnection;
        this.path = path;
        this.date = date;
        this.time = time;
        dataFileLoader = new DataFileLoader(FileLoadDefinition.clientFiles, GetDataFile, SendDataFileProgress);
    }

    /// <summary>Until it ends, it is the only reader of the connection; what arrives later waits for the next one.</summary>
    public async Task CheckDataFiles()
    {
        dataFileLoader.LoadFiles(path);
        GetDataVersion();
        while (!ProcessMessage(await clientConnection.ReceivedMessages.ReadAsync().AsTask().WaitAsync(patience, time)))
        {
        }
    }

    private bool ProcessMessage(DataMessage message) => message.Type switch
    {
        DataMessageTypes.DataVersion => dataFileLoader.DataVersionReceived(message.DataVersion),
        DataMessageTypes.DataFile => dataFileLoader.DataFileReceived(message.DataFile),
        // Nothing else matters yet: the login brings the whole state.
        _ => false,
    };

    private void GetDataVersion()
    {
        Console.WriteLine("NetworkDataService Send: DataVersion");
        Send(new DataMessage { Type = DataMessageTypes.DataVersion });
    }

    private void GetDataFile(int id) =>
        Send(new DataMessage { Type = DataMessageTypes.DataFile, DataFile = new DataFile { Id = id } });

    private void Send(DataMessage request)
    {
        request.ExtraData = ByteString.CopyFrom(Const.DateTimeToBytes(date()));
        clientConnection.Send(request);
    }

    private void SendDataFileProgress() =>
        MessageManager.SendMessage(MessageTypes.DataFileReceived, new FloatMessage
        {
            value = (float)dataFileLoader.LoadedFiles / dataFileLoader.TotalFiles,
        });
}
