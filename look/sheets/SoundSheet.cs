using System.Diagnostics;
using System.Reflection;
using Engine;
using SkiaSharp;

namespace Look.Sheets;

/// <summary>Writes every sound as a file to listen to, and draws what can be seen of it.</summary>
public static class SoundSheet
{
    public static IEnumerable<(string Name, Func<Sound> Get)> All =>
        Singles.Concat(Enumerable.Range(0, 10).Select(static i => ($"Countdown {i + 1}", (Func<Sound>)(() => Sounds.Countdown[i]))));

    private static IEnumerable<(string Name, Func<Sound> Get)> Singles =>
        from type in new[] { typeof(Sounds), typeof(Noises), typeof(Voices), typeof(Music) }
        from sound in type.GetProperties(BindingFlags.Public | BindingFlags.Static)
        where sound.PropertyType == typeof(Sound)
        select (sound.Name, (Func<Sound>)sound.GetMethod!.CreateDelegate(typeof(Func<Sound>)));

    public static void Save(string folder)
    {
        // The first sound compiles the code.
        _ = Sounds.Button;
        var meters = new List<(string Name, SoundMeter Meter)>();
        Console.WriteLine($"{"",-16}{"made",10}{"long",7}{"attack",8}{"peak",6}{"loudness",10}  most like");
        foreach (var (name, get) in All)
        {
            var watch = Stopwatch.StartNew();
            var sound = get();
            var made = watch.Elapsed.TotalMilliseconds;
            var meter = new SoundMeter(sound);
            var (like, twin) = meters.Select(other => (meter.Likeness(other.Meter), other.Name)).DefaultIfEmpty().Max();
            meters.Add((name, meter));
            Console.WriteLine($"{name,-16}{made,7:F1} ms{sound.Seconds,7:F2}{meter.Attack,8:F3}{meter.Peak,6:F2}{meter.Loudness,7:F1} dB  {like:P0} {twin}");
            Write(Path.Combine(folder, $"{name}.wav"), sound);
        }
    }

    /// <summary>Time to the right, pitch upwards from 60 to 12,000 hertz, one row a sound.</summary>
    public static void Draw(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFF14182E));
        using var font = new SKFont { Size = 15 };
        using var white = new SKPaint { Color = SKColors.White };
        foreach (var (i, (name, get)) in All.Index())
        {
            var place = SKRect.Create(8 + i % 6 * 250, 8 + i / 6 * 108, 242, 100);
            Spectrum(canvas, place, get());
            canvas.DrawText(name, place.Left + 4, place.Top + 16, SKTextAlign.Left, font, white);
        }
    }

    private static void Spectrum(SKCanvas canvas, SKRect place, Sound sound)
    {
        const int window = 1024;
        using var paint = new SKPaint();
        var samples = sound.Samples;
        for (var x = 0; x < place.Width; x += 3)
        {
            var start = (int)(x / place.Width * (samples.Length / 2 - window));
            for (var y = 0; y < place.Height; y += 4)
            {
                // How much of one pitch is in the window.
                var turn = 60 * MathF.Pow(200, y / place.Height) * MathF.Tau / Sound.Rate;
                float real = 0, imaginary = 0;
                for (var i = 0; i < window; i += 2)
                {
                    var at = (start + i) * 2;
                    if (at < 0 || at >= samples.Length)
                        continue;
                    var (sin, cos) = MathF.SinCos(turn * i);
                    var shape = 0.5f - 0.5f * MathF.Cos(i * MathF.Tau / window);
                    real += samples[at] * cos * shape;
                    imaginary += samples[at] * sin * shape;
                }

                var strength = MathF.Log10(1e-4f + MathF.Sqrt(real * real + imaginary * imaginary) / window * 8) / 4 + 1;
                paint.Color = SKColor.FromHsv(240 - 200 * Math.Clamp(strength, 0, 1), 80, 100 * Math.Clamp(strength, 0, 1));
                canvas.DrawRect(SKRect.Create(place.Left + x, place.Bottom - y - 4, 3, 4), paint);
            }
        }
    }

    private static void Write(string path, Sound sound)
    {
        using var file = new BinaryWriter(File.Create(path));
        var bytes = sound.Samples.Length * 2;
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(Sound.Rate);
        file.Write(Sound.Rate * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        foreach (var sample in sound.Samples)
            file.Write((short)(Math.Clamp(sample, -1, 1) * 32767));
    }
}
