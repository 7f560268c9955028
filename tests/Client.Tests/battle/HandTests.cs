using System.Numerics;
using Engine;
using Language;
using OrvClient.Battles;
using OrvClient.UI;
using Simulation.Ids;
using SkiaSharp;

namespace Client.Tests.Battles;

/// <summary>Cards between the hand and the board, moved by a finger.</summary>
public sealed class HandTests : IDisposable
{
    private static readonly Vector2 board = new(190, 520);

    // All cost 3, and the first can't be placed everywhere.
    private static readonly int[] threes =
    [
        (int)CardTypes.Footman, (int)CardTypes.Pikemen, (int)CardTypes.Bowman, (int)CardTypes.Riflemen,
        (int)CardTypes.Arrow_Volley, (int)CardTypes.Zap, (int)CardTypes.Spiderbot, (int)CardTypes.Siege_Cannon,
    ];

    private readonly BattleGround ground = new(static () => new SampleBattle(playsItself: false, deck: threes));

    public void Dispose() => ground.Dispose();

    [Fact]
    public void A_played_card_costs_at_once_and_its_ghost_waits_for_the_battle()
    {
        ground.Until(() => ground.Elixir == 7);
        var card = ground.Hand.First(static card => card.CardIsRestricted);
        ground.Carry(card, new(190, 190));
        Assert.False(card.Ghost.IsShown);
        ground.Host.Move(new(190, 210));
        Assert.True(card.Ghost.IsShown);
        Assert.True(ground.Host.Find<RestrictedZoneController>().Visible);

        ground.Host.Move(board);
        ground.Host.Release(board);
        Assert.Equal(4, ground.Elixir);
        Assert.True(card.Ghost.IsShown);
        Assert.DoesNotContain(card, ground.Hand);

        var units = ground.Battle.Board.Children.OfType<UnitMotor>();
        Assert.Empty(units);
        ground.Until(() => !card.Ghost.IsShown);
        ground.Until(() => units.Any());
        Assert.Equal(4, ground.Hand.Count());
        Assert.InRange(ground.Elixir, 4, 5);
        Assert.Equal(0, units.First().TeamInScreen);
    }

    [Theory]
    [InlineData(190, 7)]
    [InlineData(1000, 7)]
    public void A_card_let_go_over_the_hand_or_refused_comes_back(float height, int elixir)
    {
        ground.Until(() => ground.Elixir == elixir);
        var card = ground.Hand.First(static card => card.CardIsRestricted);
        ground.Carry(card, new(360, height));
        // Nothing moves the card away from the other side's tower but the rules of placement.
        if (height > 200)
            ground.Battle.PauseSimulation();
        ground.Host.Release(new(360, height));

        Assert.Equal(height < 200, ground.Hand.Contains(card));
    }

    [Theory]
    [InlineData(0.8f, true)]
    [InlineData(0.7f, false)]
    public void A_card_waits_for_the_last_bit_of_elixir(float percent, bool waits)
    {
        // The first card leaves 2 points.
        ground.Until(() => ground.Elixir == 5);
        var (first, second) = (ground.Hand.First(), ground.Hand.Last());
        ground.Carry(first, board);
        ground.Host.Release(board);
        ground.Until(() => second.PercentMana >= percent && ground.Elixir == 2);

        ground.Carry(second, board);
        ground.Host.Release(board);
        Assert.Equal(waits, second.Ghost.IsShown);
        Assert.Equal(2, ground.Elixir);

        ground.Until(() => ground.Elixir != 2);
        Assert.Equal(waits ? 0 : 3, ground.Elixir);
        Assert.Equal(waits, !ground.Hand.Contains(second));
    }

    [Fact]
    public void The_count_on_a_ghost_shines_with_each_point_of_elixir()
    {
        ground.Until(() => ground.Elixir == 6);
        var dear = ground.Hand.Last();
        foreach (var card in ground.Hand.Take(2).ToArray())
        {
            ground.Carry(card, board);
            ground.Host.Release(board);
        }

        ground.Carry(dear, board);
        var count = (Label)ground.Host.Find("0 / 3");
        for (var elixir = 1; elixir <= 3; elixir++)
        {
            Assert.Equal(SKColors.White, count.Color);
            ground.Until(() => count.Text == $"{elixir} / 3");
            ground.Frames();
            Assert.NotEqual(SKColors.White, count.Color);
            ground.Frames(40);
        }
    }

    [Fact]
    public void A_card_let_go_too_early_tells_its_price_and_glides_home()
    {
        ground.Until(() => ground.Elixir == 5);
        var (first, second) = (ground.Hand.First(), ground.Hand.Last());
        ground.Carry(first, board);
        ground.Host.Release(board);
        var home = second.Position;
        ground.Carry(second, board);
        ground.Host.Release(board);

        var price = second.Find<CardFace>()!.TextCost;
        Assert.NotEqual(SKColors.White, price.Color);
        Assert.InRange(second.Position.Y, home.Y + 50, board.Y + 20);
        ground.Host.Seconds(1);
        Assert.Equal((SKColors.White, Vector2.One), (price.Color, second.Scale));
        Assert.InRange(Vector2.Distance(home, second.Position), 0, 16);
    }

    [Fact]
    public void A_waiting_card_comes_back_whole_when_it_is_touched()
    {
        ground.Until(() => ground.Elixir == 8);
        var third = ground.Hand.Last();
        foreach (var card in ground.Hand.Take(2).ToArray())
        {
            ground.Carry(card, board);
            ground.Host.Release(board);
        }

        ground.Until(() => third.PercentMana >= 0.8f);
        var low = new Vector2(360, 225);
        ground.Carry(third, low);
        ground.Host.Release(low);
        Assert.True(third.Ghost.IsShown);

        var place = third.ToView(third.Size / 2);
        ground.Host.Press(place);
        ground.Host.Release(place);
        Assert.Equal((Vector2.One, false), (third.Scale, third.Ghost.IsShown));
        ground.Until(() => ground.Elixir == 3);
        Assert.Contains(third, ground.Hand);
    }

    [Fact]
    public void The_price_stands_beside_the_name_again_when_a_card_is_taken_a_second_time()
    {
        ground.Until(() => ground.Hand.Any());
        var card = ground.Hand.First();
        ground.Carry(card, board);
        // There is enough, so nobody counts what is missing.
        Assert.False(card.Ghost.Find<Label>(static label => label.Text == "5 / 3")!.Active);
        var price = card.Ghost.Find<Node>(static node => node.Name == "Cost")!;
        var place = price.AnchoredPosition;

        ground.Host.Release(new(190, 100));
        ground.Carry(card, board);
        Assert.Equal(place, price.AnchoredPosition);
    }

    [Fact]
    public void The_label_of_a_ghost_stays_in_the_view_and_clear_of_what_stands_around_the_board()
    {
        LanguageConfig.Instance.SetLanguage(1);
        ground.Until(() => ground.Elixir == 6);
        var arrows = ground.Hand.First(static card => card.CardType == (int)CardTypes.Arrow_Volley);
        foreach (var card in ground.Hand.Where(card => card != arrows).Take(2).ToArray())
        {
            ground.Carry(card, board);
            ground.Host.Release(board);
        }

        var signs = new[] { "Player 0", "Player 1", "Clock", "Leave", "Chat/BlockButton" }.Select(ground.Host.Find)
            .Select(static sign => Box(sign, Vector2.Zero, sign.Size)).ToArray();
        ground.Carry(arrows, board);
        ground.Host.Find("0 / 3");
        var texts = new[] { "0 / 3", "Lluvia de flechas", "Nivel 3" }.Select(ground.Host.Find).Cast<Label>().ToArray();
        for (var y = 210; y < 1280; y += 30)
        {
            for (var x = 10; x < 720; x += 50)
            {
                ground.Host.Move(new(x, y));
                Assert.All(texts, text =>
                {
                    var (lowerLeft, size) = text.TextBounds;
                    var box = Box(text, lowerLeft, size);
                    Assert.True(SKRect.Create(Stage.View.X, Stage.View.Y).Contains(box), $"{text.Text} leaves the view at {x}, {y}: {box}.");
                    Assert.DoesNotContain(signs, sign => sign.IntersectsWith(box));
                });
            }
        }

        static SKRect Box(Node node, Vector2 lowerLeft, Vector2 size)
        {
            var (low, high) = (node.ToView(lowerLeft), node.ToView(lowerLeft + size));
            return new(low.X, low.Y, high.X, high.Y);
        }
    }

    [Fact]
    public void A_card_is_in_front_of_whatever_it_is_carried_over()
    {
        ground.Until(() => ground.Elixir == 7);
        var (first, neighbour, last) = (ground.Hand.First(), ground.Hand.ElementAt(1), ground.Hand.Last());
        foreach (var (card, below, place) in new[]
        {
            (first, (Node)neighbour, neighbour.ToView(neighbour.Size / 2)),
            (first, ground.Host.Find("Player 0"), new(190, 225)),
            (last, ground.Host.Find<ChatBattleManager>(), new(668, 240)),
        })
        {
            ground.Carry(card, place);
            var shown = Pixel(card.ToView(card.Size / 2));
            below.Visible = false;
            Assert.Equal(Pixel(card.ToView(card.Size / 2)), shown);
            below.Visible = true;
            ground.Host.Release(new(190, 100));
            ground.Frames(30);
        }

        SKColor Pixel(Vector2 place)
        {
            using var image = ground.Host.Picture();
            using var pixels = image.PeekPixels();
            return pixels.GetPixelColor((int)place.X, image.Height - (int)place.Y);
        }
    }

    [Fact]
    public void A_selected_card_is_played_by_touching_the_board()
    {
        ground.Until(() => ground.Elixir == 7);
        var card = ground.Hand.ElementAt(1);
        ground.Host.Tap(card);
        ground.Frames(2);
        ground.Host.Press(board);
        Assert.True(card.Ghost.IsShown);
        ground.Host.Release(board);
        Assert.Equal(4, ground.Elixir);
    }

    [Fact]
    public void A_card_whose_finger_the_system_takes_away_comes_back()
    {
        ground.Until(() => ground.Elixir == 7);
        var card = ground.Hand.First();
        ground.Carry(card, board);
        ground.Host.Stage.Input.Pointer(1, PointerPhases.Cancel, board);
        ground.Frames();
        Assert.Equal((7, false), (ground.Elixir, card.Ghost.IsShown));
        Assert.Contains(card, ground.Hand);
    }

    [Fact]
    public void Two_fingers_play_two_cards()
    {
        ground.Until(() => ground.Elixir == 7);
        var cards = ground.Hand.Take(2).ToArray();
        for (var finger = 0; finger < 2; finger++)
        {
            ground.Host.Press(cards[finger].ToView(cards[finger].Size / 2), finger + 1);
            ground.Host.Move(board + new Vector2(0, 60), finger + 1);
        }

        ground.Host.Move(board + new Vector2(340, 0), finger: 1);
        Assert.All(cards, static card => Assert.True(card.Ghost.IsShown));
        ground.Host.Release(board + new Vector2(340, 0), finger: 1);
        ground.Host.Release(board, finger: 2);
        Assert.Equal(1, ground.Elixir);
        ground.Until(() => ground.Service.PlayedCards == 2);
    }

    [Fact]
    public void A_card_can_be_played_before_the_screen_shows_that_the_last_one_is_paid()
    {
        ground.Until(() => ground.Elixir == 7);
        foreach (var card in ground.Hand.Take(2).ToArray())
        {
            ground.Carry(card, board);
            ground.Host.Release(board);
            Assert.DoesNotContain(card, ground.Hand);
            // Until the battle server's answer is here, and then beyond its step.
            ground.Frames(12);
            ground.Hang(frames: 90);
        }

        ground.Until(() => ground.Service.PlayedCards == 2);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(150)]
    public void A_card_that_is_told_too_late_doesn_t_jump_back_into_the_hand(int hanging)
    {
        ground.Until(() => ground.Elixir == 7);
        ground.Service.Delay = 14;
        var card = ground.Hand.First();
        ground.Carry(card, board);
        ground.Host.Release(board);

        // The screen catches up before the worker finds the time to read what came.
        ground.Hang(hanging);
        for (var frame = 0; frame < hanging / 6; frame++)
        {
            ground.Host.Frames();
            Assert.DoesNotContain(card, ground.Hand);
        }

        var end = ground.Battle.GetCurrentStep() + 40;
        ground.Until(() =>
        {
            Assert.DoesNotContain(card, ground.Hand);
            return ground.Battle.GetCurrentStep() > end;
        });
        Assert.False(card.Ghost.IsShown);
        Assert.Equal(1, ground.Service.PlayedCards);
    }

    [Fact]
    public void Cards_played_without_a_connection_arrive_once()
    {
        ground.Until(() => ground.Elixir == 6);
        ground.Service.HasConnection = false;
        var card = ground.Hand.First();
        ground.Carry(card, board);
        ground.Host.Release(board);
        var step = ground.Battle.GetCurrentStep();
        ground.Until(step + 80);
        Assert.True(card.Ghost.IsShown);

        ground.Service.HasConnection = true;
        ground.Until(() => !card.Ghost.IsShown);
        ground.Until(ground.Battle.GetCurrentStep() + 20);
        Assert.Equal(1, ground.Service.PlayedCards);
    }
}
