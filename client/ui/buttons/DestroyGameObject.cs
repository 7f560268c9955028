using Engine;

namespace OrvClient.UI;

/// <summary>Lets a button destroy a node, which may be the one that it lies in.</summary>
public sealed class DestroyGameObject
{
    private readonly Node gameObjectToDestroy;

    public DestroyGameObject(ReboundButton button, Node gameObjectToDestroy)
    {
        this.gameObjectToDestroy = gameObjectToDestroy;
        button.onClick += Destroy;
    }

    public void Destroy() => gameObjectToDestroy.Destroy();
}
