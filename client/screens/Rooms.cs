using Engine;
using OrvClient.Battles;
using OrvClient.UI;

namespace OrvClient;

/// <summary>All rooms of the menu. Those with a section stand in its order, from left to right.</summary>
public static class Rooms
{
    public static IReadOnlyList<Room> All { get; } =
    [
        StoreRoom.Room, CardsRoom.Room, HomeRoom.Room, ClanRoom.Room,
        ChestsRoom.Room, SeasonRoom.Room, RoadRoom.Room, AccountRoom.Room, NoticesRoom.Room, TutorialRoom.Room,
    ];

    public static IReadOnlyList<Door> Doors { get; } = [.. All.Select(static room => room.Door).OfType<Door>()];

    /// <summary>Every screen and every part of one, alone and with made-up data.</summary>
    public static IReadOnlyList<GalleryPage> Pages =>
        [.. UIPages.All, .. ItemPages.All, .. MenuPages.All, .. All.SelectMany(static room => room.Pages.Select(page => UIPages.Page(room.Name, page.Name, page.Build))), .. BattlePages.All];
}
