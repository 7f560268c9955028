using SkiaSharp;

namespace Look.Sheets;

/// <summary>The baked figures, towers and effects at the size at which they are played.</summary>
public static class FigureSheet
{
    private static readonly SKColor lawn = new(0xFFA9D075);

    /// <summary>For each troop and building the five directions that are baked, then a blow, a step and its arrival.</summary>
    public static void Troops(SKCanvas canvas)
    {
        canvas.Clear(lawn);
        (Motion Motion, int Frame, int Direction)[] moments =
        [
            .. Enumerable.Range(0, 5).Select(direction => (Motion.Idle, 0, direction)),
            (Motion.Attack, 2, 1), (Motion.Attack, 3, 1), (Motion.Walk, 2, 2), (Motion.Walk, 4, 2), (Motion.Spawn, 1, 0), (Motion.Spawn, 2, 0),
        ];

        Troop[] figures = [.. Look.Troops.All, .. Buildings.All];
        for (var row = 0; row < figures.Length; row++)
        {
            var troop = figures[row];
            using var sheet = new SpriteSheet(troop, scale: 1);
            using var team = TeamPaint.Paint(row % 2 == 0 ? TeamPaint.Blue : TeamPaint.Red);
            for (var column = 0; column < moments.Length; column++)
            {
                var (motion, frame, direction) = moments[column];
                var ground = new SKPoint(44 + column * 86 + row / 20 * 1000, 80 + row % 20 * 92);
                Shadow.Draw(canvas, ground, troop.Shadow);
                sheet.Draw(canvas, new SKPoint(ground.X, ground.Y - troop.Altitude), motion, frame, direction, team);
            }
        }
    }

    /// <summary>Every frame of what moves most: two ways of walking, the charge or the blow, and the end.</summary>
    public static void Motions(SKCanvas canvas)
    {
        canvas.Clear(lawn);
        var figures = Look.Troops.All;
        for (var row = 0; row < figures.Count; row++)
        {
            var troop = figures[row];
            using var sheet = new SpriteSheet(troop, scale: 1);
            using var team = TeamPaint.Paint(row % 2 == 0 ? TeamPaint.Blue : TeamPaint.Red);
            var x = 40f;
            Show(Motion.Walk, 1, 8);
            Show(Motion.Walk, 2, 8);
            Show(troop.Charges ? Motion.Charge : Motion.Attack, 2, 8);
            Show(Motion.Death, 0, 6);

            void Show(Motion motion, int direction, int count)
            {
                for (var frame = 0; frame < count; frame++, x += 66)
                {
                    Shadow.Draw(canvas, new SKPoint(x, 80 + row * 92), troop.Shadow);
                    sheet.Draw(canvas, new SKPoint(x, 80 + row * 92 - troop.Altitude), motion, frame, direction, team);
                }

                x += 14;
            }
        }
    }

    /// <summary>Every colour that a player can choose.</summary>
    public static void Teams(SKCanvas canvas)
    {
        canvas.Clear(lawn);
        using var squire = new SpriteSheet(Look.Troops.Squire, scale: 1);
        using var moth = new SpriteSheet(Look.Troops.Lampmoth, scale: 1);
        using var tower = new SpriteSheet(Towers.Side, scale: 1);
        using var keeper = new SpriteSheet(Towers.Keeper, scale: 1);
        using var ruin = new SpriteSheet(Towers.SideRuin, scale: 1);
        using var king = new SpriteSheet(Towers.Central, scale: 1);
        for (var i = 0; i < TeamPaint.Colors.Count; i++)
        {
            using var team = TeamPaint.Paint(TeamPaint.Colors[i]);
            var x = 60 + i * 118;
            if (i > 0)
            {
                using var other = new SpriteSheet(Towers.All[i % 3].Central, scale: 1);
                using var small = new SpriteSheet(Towers.All[i % 3].Side, scale: 1);
                using var fallen = new SpriteSheet(i % 2 == 0 ? Towers.All[i % 3].CentralRuin : Towers.All[i % 3].SideRuin, scale: 1);
                other.Draw(canvas, new SKPoint(x, 690), Motion.Idle, 0, 0, team);
                small.Draw(canvas, new SKPoint(x, 820), Motion.Idle, 0, 0, team);
                fallen.Draw(canvas, new SKPoint(x, 930), Motion.Idle, 0, 0, team);
            }

            king.Draw(canvas, new SKPoint(x, 170), Motion.Idle, 0, 0, team);
            tower.Draw(canvas, new SKPoint(x, 300), Motion.Idle, 0, 0, team);
            keeper.Draw(canvas, new SKPoint(x, 300 - Towers.Keeper.Altitude), Motion.Idle, 0, 1, team);
            ruin.Draw(canvas, new SKPoint(x, 390), Motion.Idle, 0, 0, team);
            squire.Draw(canvas, new SKPoint(x - 26, 500), Motion.Walk, 5, 1, team);
            moth.Draw(canvas, new SKPoint(x + 26, 500), Motion.Walk, 5, 0, team);
        }
    }

    /// <summary>A crowded moment, to judge whether everything can be told apart.</summary>
    public static void Crowd(SKCanvas canvas)
    {
        var field = new Battlefield(canvas);
        field.Put(Towers.Central, 9, 3, red: true, direction: 0);
        field.Put(Towers.Side, 3.5f, 6.5f, red: true, direction: 0, health: 0.4f);
        field.Put(Towers.SideRuin, 14.5f, 6.5f, red: true, direction: 0);
        field.Put(Towers.Central, 9, 29, red: false, direction: 4);
        field.Put(Towers.Side, 3.5f, 25.5f, red: false, direction: 4);
        field.Put(Towers.Side, 14.5f, 25.5f, red: false, direction: 4);
        var troops = Look.Troops.All;
        for (var i = 0; i < 48; i++)
        {
            var isRed = i % 2 == 0;
            var motion = i % 5 == 4 ? Motion.Attack : Motion.Walk;
            field.Put(troops[i / 2 * 5 % troops.Count], 1.6f + i * 0.618f * 15 % 15, isRed ? 8.5f + i * 0.31f % 12 : 11 + i * 0.43f % 13,
                isRed, isRed ? i % 3 : 3 + i % 3, motion, i * 3 % 8, health: i % 4 == 0 ? 0.7f : 1);
        }

        field.Put(Buildings.Cannon, 8, 10, red: true, direction: 1, Motion.Attack, 4, health: 0.6f);
        field.Put(Buildings.Windmill, 11.2f, 22, red: false, direction: 3, health: 0.8f);
        field.Put(Buildings.Lantern, 6.4f, 22.5f, red: false, direction: 4);
        field.Show(Films.Explosion, 3, 12, 3);
        field.Show(Films.Death, 14, 13, 5);
        field.Show(Films.Landing, 9, 20, 5);
        field.Show(Films.Fireball, 9, 7, 2);
        field.Show(Films.Comet, 12, 18, 2);
        field.Show(Films.Poison, 14, 18, 4);
        field.Draw(Theme.Meadow);
    }

    /// <summary>All arenas side by side, half as large.</summary>
    public static void Arenas(SKCanvas canvas)
    {
        for (var i = 0; i < Theme.All.Count; i++)
        {
            canvas.Save();
            canvas.Translate(i % 6 * 330, i / 6 * 580);
            canvas.ClipRect(SKRect.Create(324, 576));
            canvas.Scale(0.45f);
            var field = new Battlefield(canvas);
            field.Put(Towers.Central, 9, 3, red: true, direction: 0);
            field.Put(Towers.Side, 3.5f, 6.5f, red: true, direction: 0);
            field.Put(Towers.Central, 9, 29, red: false, direction: 4);
            field.Put(Towers.Side, 14.5f, 25.5f, red: false, direction: 4);
            for (var troop = 0; troop < 10; troop++)
                field.Put(Look.Troops.All[troop], 2.5f + troop % 5 * 3.2f, 11 + troop / 5 * 9, red: troop < 5, direction: troop < 5 ? 1 : 3, Motion.Walk, troop % 8);
            field.Draw(Theme.All[i]);
            canvas.Restore();
        }
    }

    /// <summary>Another land, with whole and fallen towers, and what cards build between them.</summary>
    public static void Winter(SKCanvas canvas)
    {
        var field = new Battlefield(canvas);
        field.Put(Towers.CentralRuin, 9, 3, red: true, direction: 0);
        field.Put(Towers.Side, 3.5f, 6.5f, red: true, direction: 0, health: 0.4f);
        field.Put(Towers.SideRuin, 14.5f, 6.5f, red: true, direction: 0);
        field.Put(Towers.Central, 9, 29, red: false, direction: 4);
        field.Put(Towers.Side, 3.5f, 25.5f, red: false, direction: 4);
        field.Put(Towers.Side, 14.5f, 25.5f, red: false, direction: 4);
        field.Put(Buildings.Cannon, 8, 11.5f, red: true, direction: 0, Motion.Attack, 3, health: 0.6f);
        field.Put(Buildings.Windmill, 11.2f, 21, red: false, direction: 3, health: 0.8f);
        field.Put(Buildings.Lantern, 7, 22, red: false, direction: 4);
        field.Draw(Theme.Winter);
    }
}
