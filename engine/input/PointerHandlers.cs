using System.Numerics;

namespace Engine;

/// <summary>
/// A node that answers the pointer. The topmost node under the pointer gets each event or hands it to its nearest
/// ancestor that handles the kind.
/// </summary>
public interface IPointerHandler;

/// <summary>The pointer came over the node or something below it. Each node on the way up hears it.</summary>
public interface IPointerEnter : IPointerHandler
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit : IPointerHandler
{
    void OnPointerExit(PointerEvent e);
}

public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>The press that this node took has ended, wherever the pointer is, or has become the drag of another node.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Pressed and released over the same node without a drag; comes after the release.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerEvent e);

    /// <summary>Whether the node takes the last of a quick series of clicks that began on another node in its place.</summary>
    bool TakesHaste => true;
}

/// <summary>A press that may become a drag of this node: a scroll view stops moving. Each node on the way up hears it.</summary>
public interface IPotentialDrag : IPointerHandler
{
    void OnPotentialDrag(PointerEvent e);
}

/// <summary>Beginning and end are told to the node that handles the drag itself.</summary>
public interface IBeginDrag : IDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag : IPointerHandler
{
    void OnDrag(PointerEvent e);

    /// <summary>Whether a drag that begins this way is for this node; otherwise the next above may take it.</summary>
    bool TakesDrag(Vector2 way) => true;
}

public interface IEndDrag : IDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IWheel : IPointerHandler
{
    void OnWheel(PointerEvent e);
}
