using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Messages;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace OrvClient.UI;

/// <summary>A picture, and how many there are or what it is called.</summary>
internal sealed class ItemDisplayPicture : ItemDisplay
{
    private const float Breath = 3;
    private const float HoverSeconds = 4;
    private const float ShortestRest = 4, LongestRest = 10;

    private readonly LanguageUpdater label = Kit.Title(null, 27);

    /// <summary>Crystals that lie side by side don't rise together.</summary>
    private readonly float phase = Random.Shared.NextSingle();
    private Node? picture;
    private bool moves;
    private float rest;

    /// <summary>How far a crystal is above its place.</summary>
    private float lift;

    public ItemDisplayPicture()
    {
        label.FitsBox = true;
        Add(label);
    }

    /// <summary>Other things stand beside it.</summary>
    public bool IsOneOfMany { get; init; }

    public override void Refresh(StoreItemState item, bool soldOut)
    {
        moves = !soldOut && item.ContentType is (ContentTypes.Emote or ContentTypes.TeamColor);
        switch (item.ContentType)
        {
            case ContentTypes.Chests when ConfigExtraData.TryGetChest(item.Item, out var chest):
                Show(chest.closed, chest.chestName);
                break;
            case ContentTypes.Gold or ContentTypes.Gems when ConfigExtraData.TryGetResource(item.ResourceType, out var resource):
                Show(resource.PictureOf(item.Amount), null, $"{item.Amount}");
                break;
            case ContentTypes.TeamColor when ConfigExtraData.TryGetTeamColor(item.Item, out var colour):
                Show(colour.crystal, colour.colorName);
                break;
            case ContentTypes.Emote when ConfigExtraData.TryGetEmote(item.Item, out var emote):
                var player = picture as Emote ?? Picture(new Emote());
                player.SetAssets(emote);
                player.SetAnimIdle(soldOut);
                label.Active = false;
                break;
            case ContentTypes.TowerSkin when ConfigExtraData.TryGetTowerSkin(item.Item, out var skin):
                Show(skin.picture, skin.skinName);
                break;
            case ContentTypes.SeasonPass:
                Show(Sprite.Icon(Signs.Ticket), Words.SeasonPass);
                break;
            case ContentTypes.Avatar:
                var avatar = picture as AvatarDisplayer ?? Picture(new AvatarDisplayer());
                avatar.Initialize(null, item.Item, ServiceProvider.gameService.ProfileData.TeamColor);
                label.Active = false;
                break;
        }
    }

    public override void Play() => Play(isMute: false);

    protected override void Appeared() => rest = Rest();

    protected override void Update()
    {
        if (!moves || picture == null)
            return;
        if (picture is not Emote)
        {
            Hover(picture);
            return;
        }

        var time = MathF.Sin((float)(Stage.RealTime % Breath / Breath) * MathF.Tau);
        picture.Scale = new(1 - time * 0.012f, 1 + time * 0.02f);

        // Now and then an emote in sight shows what it does.
        if (picture is not Emote { IsPlaying: false } || (rest -= Stage.RealDelta) > 0)
            return;
        rest = Rest();
        if (this.IsVisibleFrom())
            Play(isMute: true);
    }

    /// <summary>Low and wide, the words stand beside the picture, otherwise below.</summary>
    protected override void Resized()
    {
        if (picture == null)
            return;

        lift = 0;

        // Among other things in a low row, a name would only be small.
        var isBeside = Width > Height * 1.5f;
        var isNameless = isBeside && IsOneOfMany && label.Word != null;
        label.Visible = !isNameless;
        if (!label.Active || isNameless)
        {
            var size = Math.Min(Width, Height) - (isNameless ? 0 : 12);
            picture.Sized(size, size);
            return;
        }

        label.FontSize = isBeside || Width > 220 ? 36 : 27;
        if (isBeside)
        {
            var size = Math.Min(Height, Width * 0.5f);
            // Not up to the edge.
            var text = Math.Min(label.PreferredWidth + 8, Width - size - 28);
            var left = (Width - size - 8 - text) / 2;
            picture.Place(left, (Height - size) / 2, size, size);
            label.Place(left + size + 8, Height / 2 - 30, text, 60);
            return;
        }

        picture.Fill(10, 8, 10, 38);
        label.Place(6, Height - 42, Width - 12, 38);
    }

    private static float Rest() => float.Lerp(ShortestRest, LongestRest, Random.Shared.NextSingle());

    private void Hover(Node crystal)
    {
        var next = MathF.Sin(((float)(Stage.RealTime % HoverSeconds / HoverSeconds) + phase) * MathF.Tau) * crystal.Height * 0.04f;
        crystal.AnchoredPosition += new Vector2(0, next - lift);
        lift = next;
    }

    private void Play(bool isMute)
    {
        if (picture is not Emote emote)
            return;
        (emote.mute, rest) = (isMute, Rest());
        emote.Prepare();
        emote.SetAnimMain();
        emote.AddAnimIdle();
    }

    private void Show(Sprite sprite, Words? name, string text = "")
    {
        (picture as ImageHSBA ?? Picture(new ImageHSBA())).Sprite = sprite;
        (label.Word, label.PostText) = (name, text);
        label.Active = name != null || text != "";
        Resized();
    }

    private T Picture<T>(T node) where T : Node
    {
        picture?.Destroy();
        picture = node;
        Insert(0, node);
        Resized();
        return node;
    }
}
