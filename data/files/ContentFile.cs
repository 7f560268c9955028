using Google.Protobuf;

namespace Simulation.Files;

/// <summary>Reads content files. Null stands for one that is missing, unreadable or damaged.</summary>
internal static class ContentFile
{
    public static T? Read<T>(string file)
        where T : class, IMessage<T>, new()
    {
        try
        {
            return File.Exists(file) ? Parse<T>(File.ReadAllBytes(file)) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Console.WriteLine(exception.Message);
            return null;
        }
    }

    public static T? Parse<T>(byte[] data)
        where T : class, IMessage<T>, new()
    {
        var content = new T();
        try
        {
            content.MergeFrom(data);
        }
        catch (InvalidProtocolBufferException)
        {
            return null;
        }

        return content is IChecked { IsValid: false } ? null : content;
    }
}
