namespace OrvClient.Services.Date;

/// <summary>The clock by which chests, the store and requests go.</summary>
public interface IDateService
{
    DateTime Date { get; }
}
