using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Who I am, where I fight, and the way to everything else.</summary>
internal static class HomeRoom
{
    public static readonly Room Room = new("Home")
    {
        Door = new(MenuStates.Battle, Sprite.Icon(Stats.Battle), Words.Battle, static () => new CanvasBattle()),
        Pictures = [static () => MenuPictures.Morning.Bake(Stage.View)],
        Pages =
        [
            ("Home", static () => new SampleHome()),
            ("Home menu", static () => new SampleHome { HasMenu = true }),
        ],
    };
}
