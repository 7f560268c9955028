using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Ids;
using Simulation.Messages;
using static Language.Words;

namespace OrvClient.UI;

/// <summary>A prize to be had again and again.</summary>
internal sealed class SamplePrize : Node
{
    private readonly bool isChoice;

    public SamplePrize(bool isChoice)
    {
        this.isChoice = isChoice;
        var buttonOpen = Kit.Gold(Open).Place(180, 900, 360, 112);
        buttonOpen.onClick += Win;
        Add(new ImageHSBA(MenuPictures.Morning), buttonOpen, new CanvasCollectPrize());
    }

    public static PotentialReward Card => new() { Content = ContentTypes.Cards, Type = (int)CardTypes.Pyromancer, Amount = 4 };

    public static PotentialReward Choice => new()
    {
        Content = ContentTypes.Picker,
        PickerElements =
        {
            new RewardElement { PotentialRewards = { new PotentialReward { Content = ContentTypes.Gold, Amount = 1500, ResourceType = (int)ResourceTypes.Gold_bag } } },
            new RewardElement { PotentialRewards = { new PotentialReward { Content = ContentTypes.Chests, Type = (int)ChestTypes.Magical } } },
        },
    };

    protected override void Started() => Win();

    private void Win() => MessageManager.SendMessage(MessageTypes.ShowCollectedPrize, new RewardMessage { rewardElement = isChoice ? Choice : Card }, now: true);
}
