using Engine;
using Look;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A clan that was found. A press shows it.</summary>
internal sealed class ButtonClanData : DynamicScrollObject<ClanData>
{
    public const float RowHeight = 100;

    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new();
    private readonly Label textName = Kit.Written(size: 31);
    private readonly Label textMembers = Kit.Value("", 26).On(SKTextAlign.Left);
    private readonly Label textRating = Kit.Value("", 28).On(SKTextAlign.Left);
    private ClanData? clanData;

    public ButtonClanData()
    {
        this.High(RowHeight);
        textName.Wraps = false;
        textName.FitsBox = textMembers.FitsBox = textRating.FitsBox = true;
        var button = new ReboundButton(new ImageHSBA(Sprites.Row()), clanEmblemDisplayer.Place(16, 8, 76, 76), textName.Place(108, 22, 260, 46),
            Kit.Icon(Signs.Friends).Place(384, 28, 36, 36), textMembers.Place(426, 24, 90, 46),
            Kit.Icon(Treasure.Trophy).Place(538, 26, 40, 40), textRating.Place(584, 24, 98, 46));
        button.onClick += () => ServiceProvider.gameService.ShowClanProfile(clanData!.ClanId);
        Add(button.Fill(bottom: 2));
    }

    public override void UpdateScrollObject(ClanData item, int index)
    {
        base.UpdateScrollObject(item, index);
        clanData = item;
        textName.Text = item.Name;
        clanEmblemDisplayer.Show(item.EmblemIcon, item.EmblemColor);
        textMembers.Text = $"{item.MemberCount}/{ConfigData.config.ClanMaxMembers}";
        textRating.Text = $"{item.Rating}";
    }
}
