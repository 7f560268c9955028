using Engine;
using Language;
using OrvClient.UI;

namespace OrvClient.Battles;

/// <summary>
/// Where the menu hands over. By now <see cref="Services.ServiceProvider.battleService"/> holds the battle's message, and
/// the pictures of its arena, towers and cards are in <see cref="ConfigExtraData"/>. The loading screen stays until the
/// scene calls <see cref="LoaderSceneManager.LoadFinish"/>; back to the menu leads a new <see cref="LoaderMenu"/>.
/// </summary>
public static class BattleScene
{
    public static Node Build() => new Unfinished();

    public static Node BuildReplay() => new Unfinished();

    /// <summary>Leads back while there is no board.</summary>
    private sealed class Unfinished : Node
    {
        public Unfinished()
        {
            var buttonBack = Kit.Gold(Words.Back);
            buttonBack.onClick += static () => Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
            Add(new ImageHSBA(Sprites.Quilt), Kit.Title(Words.ComingSoon, 60).Place(60, 500, 600, 80), buttonBack.Place(200, 640, 320, 112));
        }

        protected override void Created() => Singleton.Instance.LoaderSceneManager.LoadFinish();
    }
}
