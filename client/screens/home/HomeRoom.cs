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
            ("After a battle", static () => new SampleHome { Won = new(Trophies: 28, Gold: 40, ChestSlot: 2) }),
            ("Left battle", static () =>
            {
                SampleGame.Current.LeftBattleEnd = SampleGame.Now.AddSeconds(83);
                return new SampleHome();
            }),
            ("Home menu", static () => new SampleHome { HasMenu = true }),
        ],
    };
}
