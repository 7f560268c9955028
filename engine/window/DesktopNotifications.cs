using System.Runtime.InteropServices;
using System.Text;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The notifications that a window has shown. SDL has functions for them, which its binding lacks: they are declared here.</summary>
internal sealed unsafe partial class DesktopNotifications
{
    private const string Library = "SDL3";

    private readonly List<uint> shown = [];
    private Task telling = Task.CompletedTask;
    private volatile int clearings;

    /// <summary>The desktop has yet to answer.</summary>
    public bool AreWaiting => !telling.IsCompleted;

    /// <summary>Does nothing where the desktop has no notifications, or the player allows none.</summary>
    public void Show(Reminder reminder, SKImage? picture)
    {
        // Made at once, because the picture may be gone by the time the desktop listens.
        var surface = picture == null ? null : ToSurface(picture);
        var before = clearings;
        Tell(() =>
        {
            if (before == clearings)
                Show(reminder, surface);
            SDL_DestroySurface(surface);
        });
    }

    public void Clear()
    {
        clearings++;
        Tell(() =>
        {
            foreach (var id in shown)
                SDL_RemoveNotification(id);
            shown.Clear();
        });
    }

    /// <summary>
    /// On Linux, SDL waits for the desktop's answer, up to 25 s. Another thread does that, one thing after the other. Elsewhere
    /// nobody waits.
    /// </summary>
    private void Tell(Action action)
    {
        if (OperatingSystem.IsLinux())
            telling = telling.ContinueWith(_ => action(), TaskScheduler.Default);
        else
            action();
    }

    private void Show(Reminder reminder, SDL_Surface* surface)
    {
        if (!SDL_RequestNotificationPermission())
            return;

        fixed (byte* name = "open\0"u8, label = Encoding.UTF8.GetBytes($"{reminder.Action}\0"))
        {
            var button = new Button(name, label);
            if (SDL_ShowNotification(reminder.Title, reminder.Text, surface, &button, reminder.Action == "" ? 0 : 1) is var id and not 0)
                shown.Add(id);
        }
    }

    private static SDL_Surface* ToSurface(SKImage picture)
    {
        var surface = SDL_CreateSurface(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32);
        if (surface != null)
            picture.ReadPixels(new(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), surface->pixels, surface->pitch);
        return surface;
    }

    [LibraryImport(Library)]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool SDL_RequestNotificationPermission();

    /// <summary>The notification's id; 0 when it can't be shown.</summary>
    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(string title, string text, SDL_Surface* picture, Button* buttons, int buttonCount);

    [LibraryImport(Library)]
    private static partial void SDL_RemoveNotification(uint id);

    /// <summary>As SDL reads it, with room to spare behind. It passes over every other kind than 1.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 256)]
    private readonly struct Button(byte* name, byte* label)
    {
        private readonly int kind = 1;
        private readonly byte* name = name;
        private readonly byte* label = label;
    }
}
