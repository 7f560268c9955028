using Client.Tests.UI;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI.Chest;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;

namespace Client.Tests.Chests;

public sealed class OpeningTests : IDisposable
{
    private readonly Opened screen = Opened.With(static () => new ChestAnimController());

    private ChestAnimController Window => (ChestAnimController)screen.Host.Stage.Roots[1];

    private bool IsOpen => Window.ActiveInTree;

    [Fact]
    public void Shows_gold_then_gems_then_cards_then_everything()
    {
        screen.Send(MessageTypes.ShowOpenChest, new IntMessage { value = (int)ChestTypes.Wood });
        screen.Host.Seconds(3);
        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Wood, gold: 30, gems: 4, cards: 2));
        List<string> names = [];
        for (var left = 3; left >= 0; left--)
        {
            screen.Host.Seconds(3);
            names.Add(screen.Host.Find<Engine.Label>(static label => label.FontSize == 62).Text);
            screen.Host.Find($"{left}");
            Tap();
        }

        Assert.Equal(["Gold", "Gems"], names.Take(2));
        screen.Host.Seconds(2);
        Assert.Equal(4, Tiles);
        Tap();
        Assert.False(IsOpen);
    }

    [Fact]
    public void The_dearest_chest_opens_with_the_fourth_press()
    {
        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Magical, gold: 30));
        for (var press = 0; press < 4; press++)
        {
            screen.Host.Seconds(3);
            Assert.Throws<InvalidOperationException>(() => screen.Host.Find("Gold"));
            Tap();
        }

        screen.Host.Seconds(3);
        screen.Host.Find("Gold");
    }

    /// <param name="pause">Frames between two presses.</param>
    [Theory]
    [InlineData(ChestTypes.Wood, 0)]
    [InlineData(ChestTypes.Gold, 3)]
    [InlineData(ChestTypes.Magical, 0)]
    [InlineData(ChestTypes.Magical, 11)]
    public void Impatient_presses_lose_nothing(ChestTypes type, int pause)
    {
        screen.Send(MessageTypes.OpenChestContent, Contents(type, gold: 30, gems: 4, cards: CardData.List.Count));
        var most = 0;
        for (var press = 0; press < 2000 && IsOpen; press++)
        {
            most = Math.Max(most, Tiles);
            Tap();
            screen.Host.Frames(pause + 1);
        }

        Assert.False(IsOpen);
        Assert.Equal(CardData.List.Count + 2, most);
    }

    [Fact]
    public void The_flash_is_over_for_the_hasty_too()
    {
        var legend = CardData.List.First(static card => card.RarityType == (int)RarityTypes.Legendary).Type;
        screen.Send(MessageTypes.OpenChestContent, new ChestContents { Type = (int)ChestTypes.Gold, Gold = 30, Cards = { new Card { Type = legend, Amount = 1 } } });
        var flash = Window.Find<Engine.Node>(static node => node.Name == "Flash")!;
        while (IsOpen)
        {
            var wasLit = flash.Opacity > 0;
            Tap();
            if (wasLit)
            {
                screen.Host.Seconds(1);
                Assert.Equal(0, flash.Opacity);
            }

            screen.Host.Frames();
        }
    }

    [Fact]
    public void Chests_that_arrive_together_follow_each_other()
    {
        var updates = 0;
        OrvClient.MessageSystem.MessageManager.AttachListener(MessageTypes.UpdateData, _ => updates++);
        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Wood, gold: 30));
        screen.Send(MessageTypes.ShowOpenChest, new IntMessage { value = (int)ChestTypes.Magical });
        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Silver, gems: 5));
        screen.Send(MessageTypes.OpenChestContent);

        screen.Host.Seconds(3);
        screen.Host.Find("Gold");
        Tap();
        screen.Host.Seconds(2);
        Tap();
        Assert.True(IsOpen);
        screen.Host.Seconds(3);
        screen.Host.Find("Gems");
        Assert.Equal(0, updates);
        Tap();
        screen.Host.Seconds(2);
        Tap();

        Assert.False(IsOpen);
        Assert.Equal(1, updates);
    }

    [Fact]
    public void A_chest_that_nobody_can_draw_is_passed_over()
    {
        screen.Host.AllowsErrors = true;
        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Wood, gold: 30));
        screen.Send(MessageTypes.OpenChestContent, Contents((ChestTypes)99, gold: 30));
        for (var press = 0; press < 3; press++)
        {
            screen.Host.Seconds(3);
            Tap();
        }

        Assert.False(IsOpen);
    }

    /// <param name="isAnswered">An answer without contents is a refusal.</param>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_chest_that_stays_closed_lets_the_player_go(bool isAnswered, bool isEmpty)
    {
        screen.Send(MessageTypes.ShowOpenChest, new IntMessage { value = (int)ChestTypes.Gold });
        Assert.False(OrvClient.UI.Window.Enabled);
        if (isAnswered)
            screen.Send(MessageTypes.OpenChestContent, isEmpty ? new ChestContents { Type = (int)ChestTypes.Gold } : null);
        screen.Host.Seconds(isAnswered ? 0.1f : 10.1f);
        Assert.False(IsOpen);
        Assert.True(OrvClient.UI.Window.Enabled);

        // What comes late is shown all the same.
        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Gold, gold: 30));
        screen.Host.Seconds(4);
        screen.Host.Find("Gold");
    }

    [Fact]
    public void A_hasty_press_after_the_end_presses_nothing_behind_the_chest()
    {
        var pressed = 0;
        var button = new OrvClient.UI.ReboundButton { Name = "Behind" };
        button.onClick += () => pressed++;
        screen.Host.Stage.Roots[0].Add(button);
        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Wood, gold: 30));
        screen.Host.While(() => IsOpen, Tap);

        Tap();
        Assert.Equal(0, pressed);
        screen.Host.Seconds(0.4f);
        Tap();
        Assert.Equal(1, pressed);
    }

    [Fact]
    public void Only_what_the_player_never_had_is_new()
    {
        var cards = screen.Game.ProfileData.Cards;
        var (known, unknown) = (CardData.List.First().Type, CardData.List.Last().Type);
        cards.Remove(unknown);
        var contents = new ChestContents { Type = 1, Cards = { new Card { Type = unknown, Amount = 3 }, new Card { Type = known, Amount = 3 } } };
        contents.Discover(screen.Game.ProfileData);

        // The state has it before the chest is opened.
        cards[unknown] = new Card { Type = unknown, Level = 1, Amount = 3 };
        screen.Send(MessageTypes.UpdateData);
        screen.Send(MessageTypes.OpenChestContent, contents);
        screen.Host.Seconds(5);
        screen.Host.Find("New card!");
        Tap();
        screen.Host.Seconds(5);
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find("New card!"));
        Assert.Equal(3, cards[unknown].Amount);
    }

    [Fact]
    public void A_battle_that_begins_puts_the_chest_away()
    {
        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Wood, gold: 30));
        screen.Host.Seconds(1);
        OrvClient.UI.Window.CloseAll();
        screen.Host.Frames();
        Assert.True(OrvClient.UI.Window.Enabled);

        screen.Send(MessageTypes.OpenChestContent, Contents(ChestTypes.Wood, gems: 30));
        screen.Host.Seconds(3);
        screen.Host.Find("Gems");
    }

    public void Dispose() => screen.Dispose();

    private int Tiles => Window.Find<Engine.Node>(static node => node.Name == "Won")!.Children.Count;

    private void Tap() => screen.Host.Tap(360, 600);

    private static ChestContents Contents(ChestTypes type, int gold = 0, int gems = 0, int cards = 0) => new()
    {
        Type = (int)type,
        Gold = gold,
        Gems = gems,
        Cards = { CardData.List.Take(cards).Select(static card => new Card { Type = card.Type, Amount = 2 }) },
    };
}
