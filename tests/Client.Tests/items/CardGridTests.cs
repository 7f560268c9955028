using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Messages;

namespace Client.Tests.Items;

public class CardGridTests
{
    private readonly CardGrid grid = new();

    public CardGridTests()
    {
        Given.Start();
        SampleGame.Start();
        foreach (var card in CardData.List)
            grid.Show(new Card { Type = card.Type, Level = 1 + card.Type % 3, Amount = 1000 });
    }

    [Fact]
    public void Tiles_glide_to_their_places()
    {
        using var host = Given.Stage(new ScrollView(grid));
        grid.Sort(OrderTypes.ByLevel);
        host.Frames(2);
        var places = Places();
        var pressed = 0;
        grid.onClicked = _ => pressed++;

        grid.Sort(OrderTypes.ByMana, glides: true);
        host.Frames(8);
        Assert.NotEqual(places, Places());
        host.Tap(grid.Tiles[^1]);
        Assert.Equal(0, pressed);

        host.Seconds(0.5f);
        Assert.Equal(places, Places());
        Assert.Equal(grid.Tiles.Select(Cost).Order(), grid.Tiles.Select(Cost));
        host.Tap(grid.Tiles[0]);
        Assert.Equal(1, pressed);

        List<System.Numerics.Vector2> Places() => [.. grid.Tiles.Select(static tile => tile.AnchoredPosition)];
        static int Cost(CardDisplayer tile) => tile.CardData!.ElixirCost;
    }

    [Fact]
    public void What_can_be_done_with_the_last_card_is_in_sight()
    {
        var selection = new CardSelection();
        grid.Add(selection);
        var view = new ScrollView(grid).Place(0, 0, 720, 600);
        using var host = Given.Stage(view);
        view.NormalizedPosition = default;

        selection.Show(grid.Tiles[^1], activeButtonUse: true);
        host.Seconds(0.3f);

        // With its outline.
        Assert.InRange(view.FromView(selection.Corners.LowerLeft).Y, 4, 100);
    }

    [Fact]
    public void A_press_beside_the_card_to_place_gives_up()
    {
        var heard = new List<string>();
        var place = new Node().Place(0, 0, 720, 200);
        var chosen = new CardToUse(place);
        chosen.Initialize(() => heard.Add($"shown {chosen.Active}"), () => heard.Add($"hidden {!chosen.Active}"));
        var use = Kit.Gold(Words.Use).Place(260, 1150, 200, 100);
        use.onClick += () =>
        {
            use.Active = false;
            chosen.Show(grid.Tiles[3].Card!);
        };
        using var host = Given.Stage(place, chosen, use);

        // Not for who taps some times by habit.
        for (var i = 0; i < 4; i++)
        {
            host.Tap(360, 1200);
            host.Seconds(0.2f);
        }

        host.Tap(360, 100);
        Assert.True(chosen.Active);
        host.Seconds(0.5f);
        host.Tap(360, 1200);

        Assert.False(chosen.Active);
        Assert.Equal(["shown False", "hidden False"], heard);
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void A_card_with_enough_copies_offers_its_upgrade(bool allowUpgrade, bool hasCopies, bool offers)
    {
        var heard = new List<string>();
        var selection = new CardSelection(allowUpgrade: allowUpgrade);
        selection.Initialize(tile => heard.Add($"info {tile.Card!.Type}"), tile => heard.Add($"use {tile.Card!.Type}"), () => heard.Add("shown"), () => heard.Add($"hidden {!selection.Active}"));
        grid.Add(selection);
        using var host = Given.Stage(new ScrollView(grid));
        var tile = grid.Tiles[5];
        var card = tile.Card!;
        card.Amount = hasCopies ? 1000 : 0;
        tile.Refresh(card, 0);

        selection.Show(tile, activeButtonUse: true);
        host.Seconds(0.3f);
        host.Tap("Use");
        selection.Show(tile, activeButtonUse: false);
        host.Seconds(0.3f);
        host.Tap(offers ? "Upgrade" : "Info");
        selection.Show(tile, activeButtonUse: false);
        host.Seconds(0.3f);
        host.Tap(700, 1200);

        Assert.Equal(["shown", $"use {card.Type}", "hidden True", "shown", $"info {card.Type}", "hidden True", "shown", "hidden True"], heard);
    }
}
