namespace OrvClient.UI;

/// <summary>A node that is switched off while it waits in its pool.</summary>
public class PoolObject : UI, IPooling
{
    public void Init()
    {
    }

    public bool IsUsing => Active;

    public virtual void OnGet() => Active = true;
    public virtual void OnRelease() => Active = false;
}
