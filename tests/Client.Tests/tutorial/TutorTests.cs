using Client.Tests.UI;
using Content;
using Language;
using Look;
using OrvClient.Services;
using OrvClient.Tutorial;
using OrvClient.UI;
using Simulation.Ids;
using Simulation.Messages;

namespace Client.Tests.Tutorial;

public class TutorTests
{
    [Fact]
    public void Whoever_has_no_name_yet_is_called_in_the_present_language()
    {
        Given.Start();
        ServiceProvider.googlePlayService = new();
        var (player, profile) = (new PlayerData(), new ProfileData { Name = "You", Cards = { [1] = new Card() }, Decks = { new Deck() } });
        var game = new TutorialGameService("127.0.0.1", 0, ServiceProvider.host.Platform.Folder, player, profile, StarterContent.TutorialScript);
        game.Login();

        LanguageConfig.Instance.SetLanguage(1);
        Assert.Equal("Tú", profile.Name);
        game.Disconnect();
        profile.Name = "Willow";
        LanguageConfig.Instance.SetLanguage(0);
        Assert.Equal("Willow", profile.Name);
    }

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
