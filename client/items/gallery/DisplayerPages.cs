/*
 * Builds two gallery pages, one of rewards and one of emotes, each as a flow of tiles. Rewards
 * makes its own sample data, shows it through RewardDisplayer, and adds reward states, named
 * resources and countdowns. Emotes looks up its records in ConfigExtraData, where an id without
 * one leaves its tile bare instead of failing. Named and SendButton assemble the tiles that need
 * more than one part.
 */
using Engine;
using Simulation.Ids;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Everything that can be won or worn.</summary>
internal static class DisplayerPages
{
    public static Node Rewards()
    {
        // Order matters: the fifth entry, the Centaur cards, is shown again below in three states.
        // The inner braces of the picker add to its existing collections rather than assigning new
        // ones.
        PotentialReward[] rewards =
        [
            new() { Content = ContentTypes.Gold, Amount = 150, ResourceType = (int)ResourceTypes.Gold_heap },
            new() { Content = ContentTypes.Gold, Amount = 5000, ResourceType = (int)ResourceTypes.Gold_bag },
            new() { Content = ContentTypes.Gems, Amount = 80, ResourceType = (int)ResourceTypes.Gem_pile },
            new() { Content = ContentTypes.Chests, Type = (int)ChestTypes.Magical },
            new() { Content = ContentTypes.Cards, Type = (int)CardTypes.Centaur, Amount = 12 },
            new() { Content = ContentTypes.Avatar, Type = (int)AvatarTypes.TowerMage },
            new() { Content = ContentTypes.TeamColor, Type = (int)TeamColorTypes.Violet },
            new() { Content = ContentTypes.Emote, Type = (int)EmoteTypes.Timber_Goblin },
            new() { Content = ContentTypes.TowerSkin, Type = (int)TowerSkinTypes.Ice },
            new()
            {
                Content = ContentTypes.Picker,
                PickerElements =
                {
                    new RewardElement { PotentialRewards = { new PotentialReward { Content = ContentTypes.Gold, Amount = 150, ResourceType = (int)ResourceTypes.Gold_pile } } },
                    new RewardElement { PotentialRewards = { new PotentialReward { Content = ContentTypes.Gems, Amount = 10, ResourceType = (int)ResourceTypes.Gem_heap } } },
                },
            },
        ];
        var grid = new FlowLayoutGroup { SpacingX = 24, SpacingY = 24, Alignment = Alignment.UpperCenter, Padding = new(16, 60, 16, 16) };
        foreach (var reward in rewards)
        {
            var view = new RewardDisplayer().Sized(190, 190);
            // The view is declared inside the loop, so each handler keeps its own and a press
            // animates that tile alone.
            view.Initialize(reward, () => view.PlayAnimation());
            // Finds something in the team colour reward; for tiles without such a part the result
            // is null and the call is skipped.
            view.Find<RewardTeamColorDisplayer>()?.PlayTeamColorAnimation();
            grid.Add(view);
        }

        foreach (var state in new[] { StateReward.Unlocked, StateReward.Collected, StateReward.Locked })
        {
            var view = new RewardDisplayer().Sized(190, 190);
            view.Initialize(rewards[4]);
            // Follows Initialize, since the state is applied to a reward that is already shown.
            view.Refresh(state);
            grid.Add(view);
        }

        grid.Add(Named(ResourceTypes.Gold_bag, ContentTypes.Gold, 5000), Named(ResourceTypes.Gem_pile, ContentTypes.Gems, 80));
        grid.Add(DateCountdown.ToNextDay().Sized(200, 50), DateCountdown.ToSeasonEnd().Sized(200, 50), new FreeChestController());
        return grid;
    }

    /// <summary>Gold or gems on a ground of their colour, under their name.</summary>
    private static Node Named(ResourceTypes look, ContentTypes content, int amount)
    {
        var (ground, light, name) = (new ImageHSBA(Sprites.Bubble), new ImageHSBA(Sprites.Rays(SKColors.White)), Kit.Title(null, 28));
        // The parts are handed over before Initialize, which has to find them there to fill them.
        // One title serves as both languageName and textResource, so the tile has a single line of
        // text.
        var resource = new ResourceDisplayer { background = ground, gradient = light, languageName = name, textResource = name };
        resource.Initialize(null, (int)look, content, amount);
        var tile = new Node { Name = "Tile" }.Sized(190, 190);
        // The displayer gets its ground and light from outside, so the tile has to add them
        // itself, before the resource and its name.
        tile.Add(ground, light, resource.Fill(20, 42, 20, 10), name.Place(0, 8, 190, 38));
        return tile;
    }

    /// <summary>All emotes; each plays when it is pressed.</summary>
    public static Node Emotes()
    {
        var grid = new FlowLayoutGroup { SpacingX = 16, SpacingY = 24, Alignment = Alignment.UpperCenter, Padding = new(16, 60, 16, 16) };
        foreach (var type in new[]
        {
            EmoteTypes.Mage_Happy, EmoteTypes.Pikeman_taunt, EmoteTypes.Bowman_sad, EmoteTypes.Pyromancer_Angry_2,
            EmoteTypes.Timber_Goblin, EmoteTypes.StoneGolem_angry, EmoteTypes.Pyromancer_wellPlayed, EmoteTypes.GriffonRider_owning,
        })
        {
            var emote = new EmoteDisplayer().Sized(160, 150);
            // Goes through the lookup by id. A press plays the main film and then the idle one, as
            // PlayMain queues it by default, and the button is blocked until both are over.
            emote.Initialize(static pressed => pressed.PlayMain(), (int)type);
            grid.Add(emote);
        }

        // Left without Initialize to show the bare tray; having no emote, it plays nothing.
        var empty = new EmoteDisplayer().Sized(160, 150);
        grid.Add(empty, SendButton(EmoteTypes.Mage_Happy));
        foreach (var type in Enum.GetValues<TextEmoteTypes>())
        {
            var text = new TextEmoteDisplayer();
            // With play false the phrase stays on the page instead of hiding after its time.
            // Without a record the displayer is still added, but with no word.
            if (ConfigExtraData.TryGetTextEmote((int)type, out var record))
                text.Show((int)type, record, play: false);
            grid.Add(text);
        }

        return grid;
    }

    /// <summary>
    /// Joins an Emote directly to a ButtonSendEmote, without the displayer that the other tiles
    /// use. The order is assets, still pose, then Init, which makes the emote a part of the button.
    /// </summary>
    private static ButtonSendEmote SendButton(EmoteTypes type)
    {
        var emote = new Emote { KeepsAspect = true };
        // If there is no record, SetAnimIdle and SetAnimMain return at once, so the button stays
        // usable but shows no emote.
        if (ConfigExtraData.TryGetEmote((int)type, out var record))
            emote.SetAssets(record);
        emote.SetAnimIdle();
        var button = new ButtonSendEmote().Sized(160, 150);
        // The index is ignored, as there is one emote. No idle film is queued here, so after the
        // main one the emote freezes on its last frame instead of going on, and another press
        // starts it over.
        button.Init(emote, index: 0, _ => emote.SetAnimMain());
        return button;
    }
}
