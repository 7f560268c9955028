using Engine;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>One article: who stands on its picture is drawn by the game itself.</summary>
public sealed class NewsStory : Column
{
    private const float Ground = 262;

    private static readonly Sprite meadow = new(static (canvas, rect) =>
    {
        using var frame = Brush.Box(rect, 18);
        new Brush(canvas).Outline(frame);
        canvas.Save();
        canvas.ClipPath(frame, antialias: true);
        Grounds.Morning(canvas, rect, rect.Top + 190);
        canvas.Restore();
    });

    public NewsStory(NewsArticle article)
    {
        Spacing = 12;
        FitsHeight = true;
        if (article.Picture.Count > 0)
            Add(new Group([.. article.Picture.Select(Look).OfType<Sprite>()]).High(290));
        Add(Kit.Written(article.Title, 38));
        foreach (var paragraph in article.Paragraphs)
            Add(Kit.Written(paragraph, 27));
        if (article.Link is not { } link)
            return;

        var button = Kit.Quiet(null, Signs.Info).High(84);
        button.Label.PostText = Kit.InText(link.Text);
        _ = new OpenURL(button, link.Address);
        Add(button);
    }

    /// <summary>Newer things than this client are left out.</summary>
    private static Sprite? Look(NewsFigure figure)
    {
        switch (figure.Content)
        {
            case ContentTypes.Cards when ConfigExtraData.TryGetCard(figure.Type, out var card):
                return card.unitsSpawned is [var first, ..] && ConfigExtraData.TryGetUnit(first, out var unit) ? Sprite.Icon(Portrait.Of(unit.figure, Motion.Spawn, 0.4f)) : card.cardImage;
            case ContentTypes.TowerSkin when ConfigExtraData.TryGetTowerSkin(figure.Type, out var skin):
                return skin.miniature;
            case ContentTypes.Chests when ConfigExtraData.TryGetChest(figure.Type, out var chest):
                return chest.closed;
            case ContentTypes.Emote when ConfigExtraData.TryGetEmote(figure.Type, out var emote):
                return emote.still;
            case ContentTypes.Avatar when ConfigExtraData.TryGetAvatar(figure.Type, out var avatar):
                return avatar.avatarImage;
            default:
                return null;
        }
    }

    /// <summary>Side by side on a meadow, the middle one in front.</summary>
    private sealed class Group : Node
    {
        private readonly ImageHSBA[] figures;

        public Group(Sprite[] sprites)
        {
            Clips = false;
            figures = [.. sprites.Select(static sprite => new ImageHSBA(sprite))];
            Add(new ImageHSBA(meadow));
            Add(figures.OrderByDescending(figure => Math.Abs(Array.IndexOf(figures, figure) * 2 - figures.Length + 1)).ToArray());
        }

        protected override void Resized()
        {
            var step = Width / (figures.Length + 1);
            for (var i = 0; i < figures.Length; i++)
            {
                var isMiddle = i * 2 == figures.Length - 1;
                var size = Math.Min(isMiddle ? 210 : 170, Width / figures.Length);
                figures[i].Place(step * (i + 1) - size / 2, Ground - size + (isMiddle ? 14 : 0), size, size);
            }
        }
    }
}
