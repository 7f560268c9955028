namespace Networking;

public interface IPoolable
{
    /// <summary>Makes the object ready to be handed out again.</summary>
    void Reset();
}
