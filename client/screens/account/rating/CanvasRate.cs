using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Asks whether the player likes the game, and then to say so in the store of the platform. Made for one use.</summary>
public sealed class CanvasRate : Window
{
    private const int Stars = 5;
    private const float StarDelay = 0.05f;

    private readonly bool rewardEnabled = RemoteConfig.GetValueLong("rate_reward_enabled") == 1;
    private readonly bool isRateModeStarts = RemoteConfig.GetValueLong("rate_mode") == 0;
    private readonly ImageHSBA figure = Kit.Icon(Portrait.Of(Troops.Squire, Motion.Spawn, 0.4f));
    private readonly LanguageUpdater languageTextDescription = Kit.Text(Words.HowMuchFun);
    private readonly Node panelStars = new Node { Name = "Stars" }.High(130);
    private readonly ReboundButton[] buttonsStars = new ReboundButton[Stars];
    private readonly ImageHSBA[] imagesStars = new ImageHSBA[Stars];
    private readonly Column panelReward;
    private readonly BlockButton buttonDone = Kit.Gold(Words.Done);
    private readonly Frame frame;
    private int starSelected = Stars - 1;
    private bool rewardRequested;

    /// <summary>Where two buttons ask for an answer, closing the window only means later.</summary>
    private bool rateLater;

    public CanvasRate()
    {
        closeOnClickOutside = false;
        rateLater = !isRateModeStarts;
        var head = new Node { Name = "Figure" }.High(250);
        head.Add(new ImageHSBA(MenuPictures.ChestRays).Place(122, -50, 340, 340), figure.Place(172, 4, 240, 240));
        for (var i = 0; i < Stars; i++)
        {
            var star = i;
            imagesStars[i] = new(Signs.Star);
            buttonsStars[i] = new ReboundButton(imagesStars[i]) { HasSound = false }.Place(12 + i * 114, i is 0 or Stars - 1 ? 18 : i == 2 ? 0 : 6, 104, 104);
            buttonsStars[i].onClick += () => OnClickStar(star);
        }

        panelStars.Add(buttonsStars);
        var rewardDisplayer = new RewardDisplayer().Sized(180, 180);
        rewardDisplayer.Initialize(Reward);
        panelReward = Kit.Tray(rewardDisplayer);
        var (buttonLater, buttonRate) = (Kit.Button(Words.Later), Kit.Confirm(Words.RateIt, Signs.Star));
        var choice = Kit.Row(buttonLater, buttonRate).High(108);
        frame = Kit.Frame(Words.DoYouLikeIt, head, languageTextDescription, panelStars, panelReward, buttonDone, choice);
        Add(frame);

        panelReward.Active = false;
        panelStars.Active = buttonDone.Active = frame.ButtonClose.Active = isRateModeStarts;
        choice.Active = !isRateModeStarts;
        if (!isRateModeStarts)
            languageTextDescription.Word = Words.TellOthers;
        buttonDone.onClick += OnClickDone;
        buttonLater.onClick += Hide;
        buttonRate.onClick += OnClickGoToShop;
    }

    /// <summary>What is promised for a rating.</summary>
    internal static PotentialReward Reward => new()
    {
        Content = ConfigData.config.RateUsRewardType,
        Amount = ConfigData.config.RateUsRewardAmount,
        ResourceType = ConfigData.config.RateUsResourceType,
    };

    private static RemoteConfigManager RemoteConfig => Singleton.Instance.RemoteConfig;

    public override void Hide()
    {
        base.Hide();
        if (!rewardRequested && !rateLater)
            ServiceProvider.gameService.SendRateUsState(RateUsTypes.EndRate);
        Destroy();
    }

    private void OnClickStar(int index)
    {
        starSelected = index;
        figure.Pop(1 - 0.12f * (index + 1));
        Run(Light());

        IEnumerator Light()
        {
            for (var i = 0; i < Stars; i++)
                imagesStars[i].Shift = i <= starSelected ? ImageHSBA.COLOR_NORMAL : ImageHSBA.PaleGrey;
            for (var i = 0; i <= index; i++)
            {
                Singleton.Instance.SoundPlayer.PlaySound(Sounds.Pop, 0.4f + 0.12f * i);
                imagesStars[i].Pop(0.6f);
                yield return Wait.RealSeconds(StarDelay);
            }
        }
    }

    private void OnClickDone()
    {
        if (panelReward.Active || languageTextDescription.Word != Words.HowMuchFun)
            OnClickGoToShop();
        else if (starSelected < RemoteConfig.GetValueLong("rate_filter_gplay") - 1)
            ShowThanks();
        else
            ShowReward();
    }

    private void ShowThanks()
    {
        var popUpThanksForRateUs = new PopUpThanksForRateUs();
        Parent!.Add(popUpThanksForRateUs);
        Hide();
        popUpThanksForRateUs.Show();
    }

    private void ShowReward()
    {
        panelStars.Active = false;
        panelReward.Active = rewardEnabled;
        frame.Title.Word = Words.YouAreLovely;
        languageTextDescription.Word = rewardEnabled ? Words.WriteItDownForReward : Words.WriteItDown;
        buttonDone.Label.Word = Words.Comment;
        panelReward.Pop(0.6f);
    }

    private void OnClickGoToShop()
    {
        rateLater = false;
        if (rewardEnabled)
        {
            rewardRequested = true;
            ServiceProvider.gameService.SendRateUsState(RateUsTypes.NoRate);
        }

        ButtonOpenStore.Open();
        Hide();
    }
}
