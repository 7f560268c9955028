using Engine;
using Look;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.ClanPlayerState.Types;

namespace OrvClient.UI;

/// <summary>A member of a clan, with rank and gifts. A press shows the profile.</summary>
internal sealed class ButtonClanMember : DynamicScrollObject<ClanProfileData>
{
    public const float RowHeight = 92;

    private readonly RankPlace place = new(showsChange: false);
    private readonly Label textDonated = Kit.Value("", 23).On(SKTextAlign.Left);
    private readonly PlayerLine line;

    public ButtonClanMember()
    {
        this.High(RowHeight);
        textDonated.FitsBox = true;
        var given = new Node().Sized(76, 40);
        given.Add(Kit.Icon(Signs.Give).Place(0, 2, 34, 34), textDonated.Place(36, 0, 40, 38));
        line = new(place, given);
        Add(line.Fill());
    }

    public override void UpdateScrollObject(ClanProfileData item, int index)
    {
        base.UpdateScrollObject(item, index);
        var (profile, viewer) = (item.Profile, ServiceProvider.gameService.ProfileData);
        var isOurs = viewer.ClanId is { IsEmpty: false } && viewer.ClanId.Equals(profile.ClanId);
        place.Show(index + 1);
        textDonated.Text = $"{profile.WeekDonations}";
        line.Ground.Sprite = RankGrounds.Of(index + 1, isOwn: profile.PlayerId.Equals(viewer.PlayerId));
        line.Show(profile);

        var rank = ConfigExtraData.memberTypesWords[(int)profile.ClanMemberType].GetText();
        var isOnline = isOurs && item.State?.State is PlayerStateTypes.Online or PlayerStateTypes.Battle;
        line.Say(isOnline ? $"{rank}  <color=#4FA03A>●</color>" : $"{rank} · {TimerUtils.Age(profile.LastLogin)}");
    }
}
