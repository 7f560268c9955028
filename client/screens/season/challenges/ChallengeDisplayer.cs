using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>One goal of today. Only what can be taken is a button.</summary>
internal sealed class ChallengeDisplayer : UI
{
    private const float Seconds = 0.5f;

    private readonly Node subject = new() { Name = "Subject" };
    private readonly LanguageUpdater description = Kit.Text(null, 28).On(SKTextAlign.Left);
    private readonly ImageHSBA porcentageBar = new() { Name = "Progress", Filling = Fillings.FromLeft };
    private readonly ReboundButton rewardButton;
    private readonly ImageHSBA block = new(Sprites.Block(Palette.Gold)) { Name = "Block" };
    private readonly AlternativeSeasonResourceDisplay rewardDisplayer = new();
    private readonly Label textAmount = Kit.BrightValue("", 36);
    private readonly ImageHSBA checkIcon = new(Signs.Check) { Name = "Check" };
    private readonly ClipPlayer player;
    private readonly Errand claim;
    private CardDisplayer? cardDisplayer;
    private DailyChallenge? challenge;
    private PotentialReward? reward;

    public ChallengeDisplayer()
    {
        player = new(this) { UsesRealTime = true };
        claim = new(this, ShowClaim);
        rewardButton = new(block, rewardDisplayer.Place(18, 4, 112, 112), textAmount.Place(8, 86, 132, 46));
        rewardButton.onClick += OnReward;
        Add(new ImageHSBA(Sprites.Row()), new ImageHSBA(Sprites.Tray).Place(14, 18, 124, 134), subject.Place(24, 30, 104, 104),
            description.Place(154, 16, 256, 86), new ImageHSBA(Sprites.Trough).Place(156, 116, 248, 34), porcentageBar.Place(156, 116, 248, 34),
            rewardButton.Place(422, 14, 148, 144), checkIcon.Place(440, 32, 110, 110));
        this.High(176);
    }

    /// <summary>An older game may not know what the server asks for.</summary>
    public static bool IsKnown(DailyChallenge challenge) => Definition(challenge) != null && ConfigExtraData.TryGetDailyChallenger(challenge.Id, out _);

    public void Initialize(DailyChallenge shown)
    {
        ConfigExtraData.TryGetDailyChallenger(shown.Id, out var record);
        var definition = Definition(shown)!;
        var (percent, target) = shown.Percentage(ServiceProvider.gameService.PlayerData);
        var isOther = challenge?.Id != shown.Id;
        challenge = shown;
        reward = shown.GetReward();
        Active = true;
        if (isOther)
        {
            description.SetValue(0, $"{target}");
            description.Word = record!.description;
            ShowSubject(definition, record.icon);
        }

        // It may have been found or upgraded since.
        if (cardDisplayer != null)
        {
            cardDisplayer.Active = ServiceProvider.gameService.ProfileData.Cards.TryGetValue(definition.Condition.Equipament.Type, out var card);
            cardDisplayer.Initialize(null, card);
        }

        var part = shown.Completed ? 1 : target == 1 ? 0 : Math.Clamp(percent / 100f, 0, 1);
        porcentageBar.Sprite = Sprites.Filling(part == 1 ? Palette.Green : Palette.Sky);
        if (!player.IsPlaying)
            porcentageBar.FillAmount = part;

        // Tomorrow's challenge may be the same, but isn't completed yet.
        checkIcon.Active = shown.Claimed || shown.Completed && !isOther && claim.IsOpen;
        rewardButton.Active = !checkIcon.Active && reward != null;
        block.Active = rewardButton.Touchable = shown.Completed;
        if (reward == null)
            return;
        rewardDisplayer.Initialize(reward);
        textAmount.Text = reward.Content == ContentTypes.Gold ? $"{reward.Amount}" : "";
    }

    /// <summary>Bars grow when the window opens.</summary>
    protected override void Appeared()
    {
        var part = porcentageBar.FillAmount;
        player.Play(new Clip(Seconds).Move((float value) => porcentageBar.FillAmount = value, (0, 0), (Seconds, part, Ease.InOut)));
    }

    protected override void Vanished() => player.Stop();

    private static PotentialChallenge? Definition(DailyChallenge challenge) =>
        ConfigData.config.DailyChallenges?.PotentialChallenges.GetValueOrDefault(challenge.Id);

    /// <summary>What has to be brought into battle is shown itself; everything else has its sign.</summary>
    private void ShowSubject(PotentialChallenge definition, Sprite icon)
    {
        subject.Clear();
        cardDisplayer = null;
        var equipment = definition.Type == ChallengeTypes.BattleEquipament ? definition.Condition?.Equipament : null;
        switch (equipment?.ContentType)
        {
            case ContentTypes.Emote:
                var emote = new EmoteDisplayer();
                emote.Initialize(static view => view.PlayMain(), equipment.Type);
                subject.Add(emote);
                emote.PlayIdle();
                break;

            case ContentTypes.Avatar:
                var avatar = new AvatarDisplayer();
                avatar.Initialize(null, equipment.Type, -1);
                subject.Add(avatar);
                break;

            case ContentTypes.TeamColor:
                var color = new TeamColorDisplayer();
                color.Initialize(null, equipment.Type);
                subject.Add(color);
                var isKnown = ConfigExtraData.TryGetTeamColor(equipment.Type, out var team);
                var rgb = isKnown ? team!.customColor.rgbColor : SKColors.White;
                description.SetValue(1, $"#{rgb.Red:X2}{rgb.Green:X2}{rgb.Blue:X2}");
                description.SetWord(0, team?.colorName);
                break;

            case ContentTypes.Cards:
                if (ConfigExtraData.TryGetCard(equipment.Type, out var record))
                    description.SetWord(0, record.cardName);
                cardDisplayer = new(hasBar: false);
                subject.Add(cardDisplayer.Sized(86, 109));
                break;

            default:
                subject.Add(new ImageHSBA(icon));
                break;
        }
    }

    /// <summary>A new day may have fewer challenges, which leave this row free.</summary>
    private void ShowClaim()
    {
        if (Active)
            Initialize(challenge!);
    }

    /// <summary>Looks taken at once.</summary>
    private void OnReward()
    {
        if (challenge is not { Completed: true } || reward == null)
            return;
        claim.Begin();
        ServiceProvider.gameService.RewardDeilyChallege(challenge);
        if (reward.Content is ContentTypes.Gold or ContentTypes.Gems)
        {
            MessageManager.SendMessage(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage
            {
                transform = rewardButton,
                particleTypes = reward.Content == ContentTypes.Gold ? ParticleTypes.Gold : ParticleTypes.Gems,
            }, now: true);
        }

        checkIcon.Pop();
    }
}
