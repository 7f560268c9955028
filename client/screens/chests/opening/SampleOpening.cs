using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using static Language.Words;

namespace OrvClient.UI.Chest;

/// <summary>One chest after the other, each of another kind.</summary>
internal sealed class SampleOpening : Node
{
    private static readonly ChestTypes[] types = [ChestTypes.Magical, ChestTypes.Wood, ChestTypes.Gold, ChestTypes.Silver];

    private int opened;

    public SampleOpening()
    {
        ServiceProvider.gameService.ProfileData.Cards.Remove(Contents(ChestTypes.Magical).Cards[^1].Type);
        var buttonOpen = Kit.Gold(Open).Place(180, 900, 360, 112);
        buttonOpen.onClick += OpenNext;
        Add(new ImageHSBA(MenuPictures.Morning), buttonOpen, new ChestAnimController());
    }

    /// <summary>Gold, gems and one card of each rarity, the last of which is new.</summary>
    public static ChestContents Contents(ChestTypes type) => new()
    {
        Type = (int)type,
        Gold = 420,
        Gems = 8,
        Cards = { CardData.List.GroupBy(static card => card.RarityType).OrderBy(static rarity => rarity.Key).Select(static rarity => new Card { Type = rarity.First().Type, Amount = 24 >> (2 * rarity.Key) | 1 }) },
    };

    protected override void Started()
    {
        MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
        OpenNext();
    }

    private void OpenNext()
    {
        var contents = Contents(types[opened++ % types.Length]);
        contents.Discover(ServiceProvider.gameService.ProfileData);
        MessageManager.SendMessage(MessageTypes.OpenChestContent, contents, now: true);
    }
}
