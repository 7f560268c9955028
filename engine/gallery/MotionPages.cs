using System.Numerics;
using SkiaSharp;

namespace Engine;

internal static class MotionPages
{
    private static readonly Texture spark = Texture.Bake(24, 24, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawCircle(12, 12, 11, paint);
    }, scale: 2);

    public static Node Clips()
    {
        (string Name, Func<float, float> Way)[] eases =
        [
            ("Linear", Ease.Linear), ("In", Ease.In), ("Out", Ease.Out), ("InOut", Ease.InOut),
            ("Overshoot", Ease.Overshoot), ("Elastic", Ease.Elastic), ("Bounce", Ease.Bounce),
        ];
        var examples = new List<(string, Node)>();
        foreach (var (name, way) in eases)
        {
            var track = new Node().Place(0, 0, 656, 60);
            var runner = Sheet.Block(60, 60, Sheet.Gold);
            track.Add(runner);
            var clip = new Clip(2).Move(x => runner.AnchoredPosition = new(30 + x, -30), (0, 0), (1.4f, 540, way), (2, 540));
            new ClipPlayer(runner).Play(clip, loops: true);
            examples.Add((name, track));
        }
        return Sheet.Of([.. examples]);
    }

    public static Node Animators()
    {
        var chest = Sheet.Block(200, 140, Sheet.Gold, "Chest");
        var card = Sheet.Block(90, 120, Sheet.Sky, "Card");
        var room = new Node().Place(0, 0, 656, 360);
        room.Add(card.Place(283, 220, 90, 120), chest.Place(228, 210, 200, 140));
        var state = new Label("", 30);

        var animator = new Animator(room);
        var body = animator.AddLayer();
        var closed = body.Add("Closed", new Clip(1).Move(turn => chest.Rotation = turn, (0, 0), (1, 0)), tag: "waits for a tap");
        var shake = body.Add("Shake", new Clip(0.5f).Move(turn => chest.Rotation = turn, (0, 0), (0.1f, 8), (0.3f, -8), (0.5f, 0)), tag: "shakes");
        closed.To(shake).When("Tap");
        shake.To(closed).AtEnd();

        var flight = animator.AddLayer();
        var hidden = flight.Add("Hidden", new Clip(0).Move(y => card.AnchoredPosition = new(328, y), (0, -280)), tag: "holds its card");
        var flying = flight.Add("Flying", new Clip(1).Move(y => card.AnchoredPosition = new(328, y), (0, -280), (0.6f, -80, Ease.Overshoot), (1, -80)), tag: "lets the card fly");
        hidden.To(flying).When("Tap");
        flying.To(hidden).AtEnd();
        animator.Entered += entered => state.Text = $"It {entered.Tag}";

        return Sheet.Of(
            ("Two layers answer one trigger", room),
            ("", state),
            ("", new SheetButton("Tap", () => animator.SetTrigger("Tap")).Place(0, 0, 300, 90)));
    }

    public static Node Flying()
    {
        var burst = new Particles
        {
            Texture = spark, Burst = 60, Duration = 0.1f, Lifetime = (0.5f, 1), Speed = (100, 400), Gravity = new(0, -500),
            StartScale = (0.4f, 1), StartColor = Sheet.Gold, Random = new(1),
        };
        var smoke = new Particles
        {
            Texture = spark, Rate = 30, Loops = true, Lifetime = (1, 2), Speed = (60, 100), Direction = (70, 110),
            Growth = 3, Fade = static life => 0.5f * (1 - life), Random = new(1),
        };
        return Sheet.Of(
            ("A burst", Place(burst)),
            ("", new SheetButton("Again", burst.Play).Place(0, 0, 300, 90)),
            ("As long as it loops", Place(smoke)),
            ("", new SheetButton("Stop", smoke.Stop).Place(0, 0, 300, 90)));
    }

    public static Node Figures()
    {
        var face = new Face();
        face.Player.Play(face.Idle, loops: true);
        void Greet()
        {
            face.Player.Play(face.Main);
            face.Player.Queue(face.Idle, loops: true);
        }
        return Sheet.Of(
            ("Layers that clips move", face.Place(0, 0, 200, 200)),
            ("", new SheetButton("Greet", Greet).Place(0, 0, 300, 90)),
            ("", new SheetButton("Freeze", () => face.IsFrozen = !face.IsFrozen).Place(0, 0, 300, 90)),
            ("", new SheetButton("Grey", () => face.IsGrey = !face.IsGrey).Place(0, 0, 300, 90)));
    }

    public static Node Worlds() => new Meadow();

    private static Node Place(Particles particles)
    {
        var room = new Node().Place(0, 0, 656, 220);
        room.Add(particles.Place(318, 100, 20, 20));
        return room;
    }

    private sealed class Face : Puppet
    {
        public Face()
        {
            var head = Sheet.Block(160, 160, Sheet.Gold).Place(20, 20, 160, 160);
            var eyes = new Node().Fill();
            eyes.Add(Sheet.Block(20, 30, Sheet.Ink).Place(40, 50, 20, 30), Sheet.Block(20, 30, Sheet.Ink).Place(100, 50, 20, 30));
            head.Add(eyes, Sheet.Block(60, 20, Sheet.Rose).Place(50, 110, 60, 20));
            Add(head);
            Main = new Clip(0.8f).Move(turn => head.Rotation = turn, (0, 0), (0.2f, 20, Ease.Out), (0.5f, -20), (0.8f, 0, Ease.Overshoot));
            Idle = new Clip(3).Move(height => eyes.Scale = new(1, height), (0, 1), (2.7f, 1), (2.85f, 0.1f), (3, 1));
        }

        public override Clip Main { get; }
        public override Clip Idle { get; }
    }

    /// <summary>Two that walk around each other, under a camera that can be dragged and zoomed.</summary>
    private sealed class Meadow : Node, IDrag, IWheel
    {
        private readonly World world = new();
        private readonly WorldNode[] walkers = [Walker(Sheet.Rose), Walker(Sheet.Sky)];

        public Meadow()
        {
            world.Add(walkers);
            Add(new Picture(Sheet.Ground), world, new Label("Drag and wheel move the camera", 28) { VerticalAlign = VerticalAlign.Bottom });
        }

        public void OnDrag(PointerEvent e) => world.CameraPosition -= e.Delta / world.Scale;
        public void OnWheel(PointerEvent e) => world.CameraSize = Math.Clamp(world.CameraSize * (1 - e.Wheel.Y / 10), 200, 2000);

        protected override void Update()
        {
            for (var i = 0; i < walkers.Length; i++)
            {
                var (sin, cos) = MathF.SinCos((float)Stage.Time * 2 + i * MathF.PI);
                walkers[i].AnchoredPosition = new Vector2(cos * 120, sin * 60);
                walkers[i].Depth = sin;
            }
        }

        private static WorldNode Walker(SKColor color)
        {
            var walker = new WorldNode();
            walker.Add(Sheet.Block(100, 160, color).Place(-50, -160, 100, 160));
            return walker;
        }
    }
}
