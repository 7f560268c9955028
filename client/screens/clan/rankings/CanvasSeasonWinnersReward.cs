using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>
/// For players who were among the best when the season ended. Any press takes the prize; it flies to its counter once the server
/// has given it.
/// </summary>
public sealed class CanvasSeasonWinnersReward : Window
{
    private readonly TurningRays rays = new(MenuPictures.ChestRays, speed: 12);
    private readonly ImageHSBA laurel = Kit.Icon(SocialSigns.Laurel, 280);
    private readonly AvatarDisplayer avatar = new();
    private readonly Node medal = new() { Name = "Medal" };
    private readonly ImageHSBA metal = new();
    private readonly Label textPlace = Kit.BrightValue("", 36);
    private readonly LanguageUpdater infoText = Kit.Title(Words.PlaceInTheWorld, 38);
    private readonly LanguageUpdater seasonText = Kit.Text(Words.SeasonRemembers, 27);
    private readonly ResourceDisplayer resourceDisplayer = new();
    private readonly BlockButton buttonPanel = Kit.Gold(Words.TakeIt, Signs.Gift);
    private readonly ClipPlayer player;
    private RankingAward? rankingAward;
    private int seasonNumber;
    private bool reclaimAward;

    public CanvasSeasonWinnersReward()
    {
        player = new(this) { UsesRealTime = true };
        closeOnClickOutside = false;
        infoText.FitsBox = seasonText.FitsBox = true;
        medal.Add(metal, textPlace.Fill(bottom: 6));
        var panel = new ReboundButton { onClick = OnReclaimSeasonWinner }.High(640);
        panel.Body.Add(rays.Place(-8, -140, 600, 600), laurel.Place(152, 6, 280, 280), avatar.Place(222, 72, 140, 140), medal.Place(253, 196, 78, 82),
            infoText.Place(0, 292, 584, 54), seasonText.Place(0, 346, 584, 40), new ImageHSBA(Sprites.Tray).Place(142, 402, 300, 220), resourceDisplayer.Place(182, 408, 220, 206));
        var frame = Kit.Frame(Words.WellFought, panel, buttonPanel);
        frame.ButtonClose.onClick = OnReclaimSeasonWinner;
        Add(frame);
        buttonPanel.onClick += OnReclaimSeasonWinner;
    }

    /// <summary>The back key takes the prize, too: nobody loses it by closing the window.</summary>
    public override void Hide()
    {
        if (!reclaimAward)
            OnReclaimSeasonWinner();
        else
            base.Hide();
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.ShowSeasonWinnerReward, OnShow);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
    }

    protected override void Appeared()
    {
        var clip = new Clip(1.4f)
            .Move((float scale) => laurel.Scale = new(1, scale), (0, 0), (0.45f, 1, Ease.Overshoot))
            .Move((float scale) => avatar.Scale = new(scale), (0, 0), (0.4f, 0), (0.7f, 1, Ease.Overshoot))
            .Move((float scale) => medal.Scale = new(scale), (0, 0), (0.74f, 0), (0.75f, 2.6f), (0.95f, 1, Ease.In))
            .Move((float scale) => resourceDisplayer.Scale = new(scale), (0, 0), (1, 0), (1.35f, 1, Ease.Overshoot))
            .At(0.45f, static () => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Pop))
            .At(0.95f, static () => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Crown));
        player.Play(clip);
    }

    private void OnShow()
    {
        var seasonRanking = ServiceProvider.userHistory.seasonRanking;
        if (!ConfigData.config.RankingAwards.TryGetValue(seasonRanking.RankingPosition, out var award))
            return;

        (rankingAward, seasonNumber, reclaimAward) = (award, seasonRanking.RankingSeasonNumber, false);
        var (place, profile) = (seasonRanking.RankingPosition + 1, ServiceProvider.gameService.ProfileData);
        avatar.Initialize(null, profile.Avatar, profile.TeamColor);
        metal.Sprite = RankPlace.Medal(place);
        textPlace.Text = $"{place}";
        infoText.SetValue(0, $"{place}");
        seasonText.SetValue(0, $"{seasonNumber}");
        resourceDisplayer.Initialize(null, award.ResourceType, award.Type, award.Amount);
        buttonPanel.Interactable = true;
        Show(hideCurrent: false, exclusive: true);
    }

    private void OnReclaimSeasonWinner()
    {
        if (reclaimAward)
        {
            // The answer is late: the prize comes with the next login.
            base.Hide();
            return;
        }

        reclaimAward = true;
        buttonPanel.Interactable = false;
        ServiceProvider.gameService.ReclaimSeasonWinnerAward(seasonNumber);
    }

    /// <summary>The prize also comes by itself, when the next season ends before it was taken.</summary>
    private void OnUpdateData()
    {
        if (rankingAward is not { } award || ServiceProvider.gameService.PlayerData.SeasonAward != seasonNumber)
            return;
        rankingAward = null;
        this.Won(new PotentialReward { Content = award.Type, Amount = award.Amount, ResourceType = award.ResourceType });
        base.Hide();
    }
}
