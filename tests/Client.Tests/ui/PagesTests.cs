using Engine;
using OrvClient.UI;

namespace Client.Tests.UI;

public class PagesTests
{
    private readonly ScrollRectFixed pages;
    private readonly List<string> heard = [];

    public PagesTests()
    {
        var row = new Row();
        for (var i = 0; i < 4; i++)
            row.Add(new Node().Place(0, 0, 720, 1000));
        pages = new ScrollRectFixed(row).Place(0, 0, 720, 1000);
        pages.onChangeFixedPosition += page => heard.Add($"turned to {page}");
        pages.onCompleteTransition += page => heard.Add($"rests on {page}");
    }

    [Theory]
    [InlineData(-500, 0.1f, 3)]
    [InlineData(500, 0.1f, 1)]
    [InlineData(-600, 0.6f, 3)]
    [InlineData(-90, 0.8f, 2)]
    public void A_swipe_turns_one_page_at_most(float way, float seconds, int page)
    {
        using var host = Given.Stage(pages);
        pages.MoveToPosition(2, useLerp: false);
        host.Frames();
        Assert.Equal((2, 0), (pages.CurrentFixedPosition, heard.Count));

        host.Drag(pages, way, 0, seconds);
        host.Seconds(1.1f);

        Assert.Equal(page, pages.CurrentFixedPosition);
        Assert.Equal(-720 * page, pages.Content.AnchoredPosition.X, 0.01);
        Assert.Equal(page == 2 ? ["rests on 2"] : [$"turned to {page}", $"rests on {page}"], heard);
    }

    [Fact]
    public void A_page_that_is_held_halfway_and_let_go_does_not_stay_there()
    {
        using var host = Given.Stage(pages);
        pages.MoveToPosition(0);
        host.Frames();
        host.Press(new(600, 640));
        host.Move(new(580, 640));
        host.Move(new(100, 640));
        host.Seconds(12);
        host.Release(new(100, 640));
        host.Seconds(1.1f);

        Assert.Equal(1, pages.CurrentFixedPosition);
        Assert.Equal(-720, pages.Content.AnchoredPosition.X, 0.01);
    }

    [Fact]
    public void A_finger_that_slips_back_at_the_end_leaves_the_page_that_is_seen()
    {
        using var host = Given.Stage(pages);
        pages.MoveToPosition(2);
        host.Frames();
        host.Press(new(700, 640));
        host.Move(new(680, 640));
        host.Move(new(140, 640));
        host.Seconds(3);
        host.Move(new(150, 640));
        host.Release(new(150, 640));
        host.Seconds(1.1f);

        Assert.Equal(["turned to 3", "rests on 3"], heard);
    }

    [Fact]
    public void There_is_nothing_behind_the_last_page()
    {
        using var host = Given.Stage(pages);
        pages.MoveToPosition(3);
        host.Frames();
        host.Press(new(300, 640));
        host.Move(new(320, 640));
        host.Move(new(500, 640));
        host.Move(new(410, 640));
        host.Move(new(320, 640));
        host.Release(new(320, 640));
        host.Seconds(1.1f);

        Assert.Equal(["rests on 3"], heard);
    }

    [Fact]
    public void Tall_pages_glide_up_and_down_and_keep_that_place_when_they_turn()
    {
        var tall = new ScrollRectFixed(new Node().Place(0, 0, 2 * 720, 3000), isTall: true).Place(0, 0, 720, 1000);
        using var host = Given.Stage(tall);
        tall.MoveToPosition(0);
        host.Frames();

        host.Drag(tall, 0, -200);
        host.Seconds(6);
        var place = tall.Content.AnchoredPosition.Y;
        Assert.InRange(place, 300, 1000);

        host.Drag(tall, -500, 0);
        host.Seconds(1.1f);
        Assert.Equal(-720, tall.Content.AnchoredPosition.X, 0.01);
        Assert.Equal(place, tall.Content.AnchoredPosition.Y, 0.01);

        host.Drag(tall, 0, -450, seconds: 0.05f);
        host.Seconds(6);
        Assert.Equal(2000, tall.Content.AnchoredPosition.Y, 0.1);
    }

    [Fact]
    public void The_game_can_jump_to_a_page_or_glide_there()
    {
        using var host = Given.Stage(pages);
        pages.MoveToPosition(0);
        host.Frames();

        pages.MoveToPosition(3, useLerp: false);
        host.Frames();
        Assert.Equal(["rests on 3"], heard);
        pages.MoveToPosition(1);
        host.Seconds(0.2f);
        Assert.InRange(pages.Content.AnchoredPosition.X, -2100, -800);
        host.Seconds(1);
        Assert.Equal(["rests on 3", "rests on 1"], heard);
    }

    [Fact]
    public void What_is_on_its_way_arrives_also_while_the_player_may_not_turn_pages()
    {
        using var host = Given.Stage(pages);
        pages.MoveToPosition(0);
        host.Frames();
        pages.MoveToPosition(3);
        host.Seconds(0.3f);
        pages.Horizontal = false;
        host.Seconds(1);
        Assert.Equal(-3 * 720, pages.Content.AnchoredPosition.X, 0.01);

        // Taken out of his hand, the open page comes back.
        pages.Horizontal = true;
        host.Press(new(100, 640));
        host.Move(new(120, 640));
        host.Move(new(600, 640));
        pages.Horizontal = false;
        host.Release(new(600, 640));
        host.Seconds(1.1f);
        Assert.Equal(-3 * 720, pages.Content.AnchoredPosition.X, 0.01);
        Assert.Equal(["rests on 3", "rests on 3"], heard);
    }
}
