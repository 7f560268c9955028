using Engine;

namespace OrvClient.UI;

/// <summary>The month's pass, its bank, and today's challenges.</summary>
internal static class SeasonRoom
{
    public static readonly Room Room = new("Season")
    {
        Windows = [static () => new CanvasVelkinPass(), static () => new CanvasDailyChallenger(), static () => new SeasonWatch()],
        OnHome = [static () => new ButtonVelkinPass().Place(10, 220, 108, 106)],
        LaterPictures =
        [
            static () => PassPictures.Ground.Bake(Stage.View),
            static () => PassPictures.Cloth.Bake(PassCloth.Piece),
            static () => PassPictures.Planks.Bake(new(744, 350)),
        ],
        Pages = SeasonPages.All,
    };
}
