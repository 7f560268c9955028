using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>
/// One shape of a figure as the viewer sees it. Either a toned body with borders, or a plain coloured mark;
/// a mark that lies on a solid never reaches beyond it.
/// </summary>
internal sealed record Piece(SKPath Path, float Depth, Tone? Tone = null, SKColor Color = default, SKPath? Solid = null, Vector2 Axis = default);
