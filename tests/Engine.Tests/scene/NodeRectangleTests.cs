using System.Numerics;

namespace Engine.Tests;

public class NodeRectangleTests
{
    [Fact]
    public void Places_count_from_the_upper_left_and_y_points_up_in_the_view()
    {
        var stage = new Stage();
        var root = new Node();
        var panel = new Node().Place(100, 200, 300, 400);
        var button = new Node().Place(10, 20, 50, 60);
        panel.Add(button);
        root.Add(panel);
        stage.Add(root);

        Assert.Equal(new Vector2(110, 1280 - 220), button.Corners.UpperLeft);
        Assert.True(button.Contains(new(159, 1280 - 279)));
        Assert.False(button.Contains(new(161, 1280 - 279)));

        panel.Scale = new(2);
        Assert.Equal(new Vector2(-50 + 20, 1280 + 0 - 40), button.Corners.UpperLeft);
    }

    [Fact]
    public void Keeps_its_place_when_it_moves_to_another_parent()
    {
        var stage = new Stage();
        var root = new Node();
        var from = new Node().Place(100, 200, 300, 400);
        var to = new Node().Place(300, 500, 100, 100);
        var coin = new Node().Place(10, 20, 50, 60);
        from.Add(coin);
        root.Add(from, to);
        stage.Add(root);
        var place = coin.Position;

        to.Insert(0, coin, keepPlace: true);

        Assert.Equal(place, coin.Position);
        Assert.Equal(new Vector2(50, 60), coin.Size);
    }
}
