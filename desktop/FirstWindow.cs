using Engine;
using Language;
using Look;
using OrvClient.Services;
using OrvClient.UI;

namespace Desktop;

/// <summary>What the player has to know or to decide before the game can begin, in a window of its own.</summary>
internal static class FirstWindow
{
    /// <summary>Returns when the player has answered, or closed the window.</summary>
    /// <param name="folder">Where the player has chosen a language. Nothing is written there.</param>
    /// <param name="make">Makes the window's content; it is given what closes the window.</param>
    public static void Show(string folder, Func<Action, Notice> make)
    {
        var stage = new Stage { Scenery = Grounds.Quilt };
        ServiceProvider.host = new(new Platform(folder));
        LanguageConfig.Instance.Load();
        using var window = GameProgram.OpenWindow(stage, GameProgram.Title);
        Sprite.Scale = window.Scale;
        var ground = new ImageHSBA(Sprites.Quilt);
        var notice = make(stage.Quit);
        ground.Add(notice);
        stage.Add(ground);
        notice.ShowPopUp();
        window.Run();
    }
}
