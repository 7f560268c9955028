namespace OrvClient.Services.DataFiles;

/// <summary>Keeps the game's content current.</summary>
public interface IDataFilesService
{
    /// <summary>Ends when every file is current, and throws when that can't be reached.</summary>
    Task CheckDataFiles();
}
