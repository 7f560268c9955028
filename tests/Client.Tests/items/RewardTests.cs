using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;

namespace Client.Tests.Items;

public class RewardTests
{
    private static readonly PotentialReward avatar = new()
    {
        Content = ContentTypes.Avatar,
        Type = (int)AvatarTypes.Archer,
        Condition = new GenericCondition { Condition = GenericCondition.Types.ConditionTypes.OwnedReward },
    };

    private static readonly PotentialReward gems = new() { Content = ContentTypes.Gems, Amount = 10, ResourceType = (int)ResourceTypes.Gem_heap };
    private static readonly PotentialReward card = new() { Content = ContentTypes.Cards, Type = (int)CardTypes.Centaur, Amount = 12 };

    private readonly SampleGame game;

    public RewardTests()
    {
        Given.Start();
        game = SampleGame.Start();
    }

    [Fact]
    public void A_choice_shows_what_this_player_would_get()
    {
        var picture = new RewardDisplayer().Place(100, 100, 400, 200);
        using var host = Given.Stage(picture);

        // The player has that face already.
        picture.Initialize(new PotentialReward
        {
            Content = ContentTypes.Picker,
            PickerElements = { new RewardElement { PotentialRewards = { avatar, gems } }, new RewardElement { PotentialRewards = { card } } },
        });

        Assert.True(host.Find<RewardResourceDisplayer>().Position.X < host.Find<RewardCardDisplayer>().Position.X);
        host.Find("10");
        host.Find("x12");
        Assert.True(picture.PlayAnimation() > 0);
    }

    [Theory]
    [InlineData(72, 0, false)]
    [InlineData(120, 0, true)]
    [InlineData(120, 1, true)]
    public void A_new_card_can_be_seen_beside_its_badge(float size, int language, bool hasBadge)
    {
        game.ProfileData.Cards.Remove(card.Type);
        var picture = new RewardDisplayer().Place(100, 100, size, size);
        using var host = Given.Stage(picture);
        LanguageConfig.Instance.SetLanguage(language);
        picture.Initialize(card);
        host.Seconds(0.5f);

        var badge = picture.Find<Notification>(static badge => badge.ActiveInTree);
        Assert.Equal(hasBadge, badge != null);
        if (badge != null)
            Assert.True(badge.Corners.LowerLeft.X > picture.Find<CardFace>()!.Cost.Corners.UpperRight.X);
    }

    [Fact]
    public void What_cannot_be_shown_is_logged_and_leaves_nothing()
    {
        var picture = new RewardDisplayer();
        using var host = Given.Stage(picture);
        host.AllowsErrors = true;
        picture.Initialize(gems);

        picture.Initialize(new PotentialReward { Content = ContentTypes.Picker, PickerElements = { new RewardElement(), new RewardElement(), new RewardElement() } });
        picture.Initialize(new PotentialReward { Content = ContentTypes.SeasonPass });
        picture.Initialize(null);

        Assert.Equal((3, false, 0), (host.Errors.Count, picture.IsInitialized, picture.PlayAnimation()));
    }

    [Fact]
    public void One_place_asks_for_the_new_day_when_the_old_one_is_over()
    {
        game.Service.PlayerData.NextDayCycleTime = Const.DateTimeToSeconds(SampleGame.Now.AddSeconds(7205));
        using var host = Given.Stage(DateCountdown.ToNextDay(), DateCountdown.ToNextDay(), new DayCycleWatch());
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        Assert.StartsWith("2h", host.Find<DateCountdown>().Text);

        game.Later = TimeSpan.FromSeconds(7210);
        host.Seconds(1);
        Assert.Equal(["GetDayCycle"], game.Asked);

        game.Service.PlayerData.NextDayCycleTime += 86400;
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        Assert.StartsWith("23h", host.Find<DateCountdown>().Text);
    }

    [Theory]
    [InlineData(0, 0.1f, 0.2f, 0.4f)]
    [InlineData(0.5f, 0.6f, 0.5f, 0.5f)]
    [InlineData(2, 0.6f, 0.8f, 0.6f)]
    public void A_picture_takes_the_new_hue_at_once_and_the_rest_little_by_little(float delta, float hue, float saturation, float brightness)
    {
        var image = new ImageHSBA();
        var lerp = new LerpCustomColor(image);
        lerp.Initialized(new(0.1f, 0.2f, 0.4f), new(0.6f, 0.8f, 0.6f));

        lerp.LerpDelta = delta;

        Assert.Equal((hue, saturation, brightness), (image.Shift.Hue, image.Shift.Saturation, image.Shift.Brightness));
    }
}
