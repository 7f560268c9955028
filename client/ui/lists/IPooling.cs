namespace OrvClient.UI;

/// <summary>Something that is used again and again instead of being made anew.</summary>
public interface IPooling
{
    /// <summary>Called once, when it has been made.</summary>
    void Init();

    bool IsUsing { get; }

    void OnGet();
    void OnRelease();
}
