using Content.Tests.Balance;

namespace Content.Tests;

[Collection(nameof(LoadedContent))]
public class BalanceTests
{
    /// <summary>A longer run, with every figure: dotnet run --project bench -- balance</summary>
    [Fact]
    public void No_card_decides_a_battle_by_itself()
    {
        var tournament = Tournament.Play(battles: 600, level: 9);

        Assert.All(tournament.Cards, card => Assert.True(card.WinRate is >= 0.35 and <= 0.65, card.ToString()));
    }
}
