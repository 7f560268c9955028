using Client.Tests.UI;
using Content;
using Look;
using OrvClient.Tutorial;
using OrvClient.UI;
using Simulation.Ids;

namespace Client.Tests.Tutorial;

public class TutorTests
{
    [Fact]
    public void The_tutor_wears_one_of_several_colours_that_stand_out_from_the_player_and_the_meadow()
    {
        Given.Start();
        var game = SampleGame.Start();
        var script = StarterContent.TutorialScript(0);
        foreach (var own in Enum.GetValues<TeamColorTypes>())
        {
            game.ProfileData.TeamColor = (int)own;

            var worn = Enumerable.Range(0, 50).Select(_ =>
            {
                var battle = new TutorialBattleService(game.PlayerData, game.ProfileData, script);
                battle.Disconnect();
                return TeamPaint.Colors[battle.BattleMessage.BattleConfig.PlayerInfos[1].TeamColor];
            }).ToHashSet();

            Assert.True(worn.Count > 1, $"{own} always meets the same.");
            Assert.DoesNotContain(worn, color => Sight.TakesForAnother(color, TeamPaint.Colors[(int)own]) || Sight.TakesForAnother(color, Theme.Meadow.Grass));
        }
    }
}
