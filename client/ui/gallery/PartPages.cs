using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Small parts that give a picture or a button something to do.</summary>
internal static class PartPages
{
    private static readonly Words turns = new("Turns", "Gira");
    private static readonly Words repeats = new("Repeats", "Se repite");
    private static readonly Words changesColour = new("Changes colour", "Cambia de color");
    private static readonly Words comesAndGoes = new("Comes, stays and goes", "Llega, se queda y se va");
    private static readonly Words sendAway = new("Send away", "Despedir");
    private static readonly Words dragSideways = new("Drag sideways: what is far moves less", "Arrastra a un lado: lo lejano se mueve menos");
    private static readonly Words tinted = new("Tinted by their state", "Teñidos según su estado");
    private static readonly Words marked = new("Press: a message changes the badge", "Pulsa: un mensaje cambia la marca");
    private static readonly Words lift = new("Lift over the fog", "Mostrar sobre la niebla");
    private static readonly Words throwAway = new("Throw this row away", "Tira esta fila");

    public static Node Pictures()
    {
        var (star, walker, letter) = (Kit.Icon(Signs.Star, 150), Kit.Icon(Portrait.Of(Troops.Squire), 150), Kit.Icon(Signs.Mail, 150));
        star.Add(new RotateOverTime(star, speed: 90));
        walker.Add(new ImageAnimation(walker, Frames(Troops.Squire, Motion.Walk), duration: 0.8f));
        letter.Add(new LerpColor(letter, SKColors.White, Palette.Pink.Face, duration: 1));
        return Page(
            Kit.Row(Titled(turns, star).Sized(220, 210), Titled(repeats, walker).Sized(220, 210), Titled(changesColour, letter).Sized(220, 210)),
            Titled(comesAndGoes, Visitor()),
            Titled(dragSideways, Landscape()));
    }

    public static Node Controls()
    {
        var (slider, level) = (new Slider(-80, 20) { Grow = 1 }.Sized(0, 48), Kit.Value().On(SKTextAlign.Right).Sized(160, 48));
        slider.Add(new AudioSliderUpdater("gallery level", slider, level));

        var disabled = Tinted(addColorValues: false);
        disabled.Interactable = false;

        var bin = Kit.Round(Signs.Bin, Palette.Red).Sized(68, 72);
        var row = Kit.Strip(Kit.Text(throwAway), Kit.Space(), bin);
        _ = new DestroyGameObject(bin, row);

        var (window, buttonLift, chest) = (new ShowGameObject(), Kit.Button(lift), new ImageHSBA(Chests.Gold.Open) { Active = false }.Sized(360, 360));
        buttonLift.onClick += () => window.Show(chest);

        var page = new Node();
        page.Add(
            Page(
                Kit.Strip(Kit.Icon(Signs.Sound), slider, level), row,
                Titled(tinted, Kit.Row(Tinted(addColorValues: false), Tinted(addColorValues: true), disabled)),
                Titled(marked, Marked()), buttonLift),
            chest, window);
        return page;
    }

    private static Column Page(params ReadOnlySpan<Node> parts)
    {
        var column = Kit.Column(parts);
        column.Padding = new(16, 60, 16, 16);
        column.Spacing = 32;
        return column;
    }

    private static Column Titled(Words title, Node part) => Kit.Column(Kit.Title(title, 26), part);

    private static Sprite[] Frames(Troop troop, Motion motion) =>
        [.. Enumerable.Range(0, 8).Select(frame => Sprite.Icon(Portrait.Of(troop, motion, frame / 8f)))];

    private static Row Visitor()
    {
        var (figure, button) = (Kit.Icon((Sprite?)null, 200), Kit.Button(sendAway));
        var sheet = new AnimSpriteSheet(figure)
        {
            spawnAnim = Frames(Troops.Acornling, Motion.Spawn),
            spawnDuration = 0.5f,
            cycleAnim = Frames(Troops.Acornling, Motion.Walk),
            cycleDuration = 0.7f,
            endAnim = Frames(Troops.Acornling, Motion.Death),
            endDuration = 0.6f,
        };
        figure.Add(sheet);
        button.onClick += sheet.PlayEndAnim;
        sheet.onFinishEndAnim += () =>
        {
            sheet.Active = false;
            sheet.Stage.After(0.5f, () => sheet.Active = true);
        };
        return Kit.Row(figure, button);
    }

    private static Node Landscape()
    {
        var near = new Row { Spacing = 30, Padding = new(20), Alignment = Alignment.LowerLeft };
        var far = new ParallelEffect(near, factor: 0.3f);
        foreach (var (i, chest) in Chests.All.Index())
        {
            near.Add(Kit.Icon(chest.Closed, 190));
            far.Add(Kit.Icon(Signs.Star).Place(40 + i * 150, 24 + i % 2 * 40, 56, 56));
        }

        var view = new ScrollView(near, ScrollView.Side.Left);
        view.Viewport.Insert(0, far);
        var hollow = new Node().High(340);
        hollow.Add(new ImageHSBA(Sprites.Tray), view.Fill(4, 4, 4, 4));
        return hollow;
    }

    /// <summary>Up to three letters, and a film that is ready or not.</summary>
    private static Row Marked()
    {
        var (mail, film) = (Kit.Round(Signs.Mail), Kit.Round(Signs.Film));
        mail.Add(new NotificationDisplayer(MessageTypes.ChatMessageCount, new(-6, -8)));
        film.Add(new NotificationDisplayer(MessageTypes.RewardVideoStatusChange, new(-6, -8)));
        var (letters, isReady) = (0, false);
        mail.onClick += () => MessageManager.SendMessage(MessageTypes.ChatMessageCount, new IntMessage { value = letters = (letters + 1) % 4 });
        film.onClick += () => MessageManager.SendMessage(MessageTypes.RewardVideoStatusChange, new BoolMessage(isReady = !isReady));
        return Kit.Row(mail, film);
    }

    private static ButtonHSBA Tinted(bool addColorValues)
    {
        var image = new ImageHSBA(Sprites.Block(Palette.Red)) { Shift = new(0.3f, 0.5f, 0.5f) };
        return new ButtonHSBA(image, Lit(0.5f), Lit(0.56f), Lit(0.4f), Lit(0.62f), new(hsbShift: ImageHSBA.COLOR_DESATURATED)) { addColorValues = addColorValues }.Sized(220, 108);

        static CustomColor Lit(float brightness) => new(hsbShift: new(0, 0.5f, brightness));
    }
}
