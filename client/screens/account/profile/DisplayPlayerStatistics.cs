using Engine;
using Language;
using Look;
using Simulation.Cards;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The numbers of a player's whole life.</summary>
public sealed class DisplayPlayerStatistics : Column
{
    private readonly Label textBattlesPlayed = Number();
    private readonly Label textBattlesWins = Number();
    private readonly Label textThreeCrystalsWins = Number();
    private readonly Label textHighestTrophies = Number();
    private readonly Label textCardDonations = Number();
    private readonly Label textUnlockedCards = Number();

    public DisplayPlayerStatistics()
    {
        Spacing = 8;
        FitsHeight = true;
        Add(Kit.Row(Line(Stats.Battle, Words.Battles, textBattlesPlayed), Line(Treasure.Crown, Words.BattlesWon, textBattlesWins)).High(72),
            Kit.Row(Line(Stats.Tower, Words.ThreeCrowns, textThreeCrystalsWins), Line(Treasure.Trophy, Words.MostTrophies, textHighestTrophies)).High(72),
            Kit.Row(Line(Signs.Give, Words.CardsGiven, textCardDonations), Line(Signs.Cards, Words.CardsFound, textUnlockedCards)).High(72));
    }

    public void Refresh(ProfileData profile)
    {
        textBattlesPlayed.Text = $"{profile.BattlePlayed}";
        textBattlesWins.Text = $"{profile.BattleWin}";
        textThreeCrystalsWins.Text = $"{profile.BattleWinPerfect}";
        textHighestTrophies.Text = $"{profile.RatingMax}";
        textCardDonations.Text = $"{profile.TotalDonations}";
        textUnlockedCards.Text = $"{profile.Cards.Count}/{CardData.List.Count}";
    }

    private static Label Number()
    {
        var number = Kit.Value("", 30).On(SKTextAlign.Right);
        number.FitsBox = true;
        return number;
    }

    private static Node Line(Action<Brush> icon, Words word, Label number)
    {
        var name = Kit.QuietText(word, 22).On(SKTextAlign.Left);
        (name.Wraps, name.FitsBox) = (false, true);
        var line = new Node { Grow = 1 }.High(72);
        line.Add(new ImageHSBA(Sprites.Row()), Kit.Icon(icon).Place(14, 10, 48, 48), name.Fill(left: 72, right: 106, bottom: 8), number);
        (number.AnchorMin, number.AnchorMax, number.Pivot) = (new(1, 0), new(1, 1), new(1, 0.5f));
        (number.SizeDelta, number.AnchoredPosition) = (new(96, -8), new(-16, 4));
        return line;
    }
}
