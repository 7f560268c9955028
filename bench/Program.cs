using System.Globalization;
using Bench;

switch (args)
{
    case ["balance", .. var rest]:
        BalanceBench.Run(rest);
        break;
    case ["battle"]:
        BattleBench.Run();
        break;
    case ["chest"]:
        ChestBench.Run();
        break;
    case ["connection"]:
        await ConnectionBench.Run();
        break;
    case ["firsthours", .. var rest]:
        return await FirstHoursBench.Run(rest) ? 0 : 1;
    case ["frame"]:
        FrameBench.Run();
        break;
    case ["memory"]:
        MemoryBench.Run();
        break;
    case ["screens", .. var rest]:
        ScreensBench.Run(rest);
        break;
    case ["late", .. var rest]:
        LateInputBench.Run(rest);
        break;
    case ["month", .. var rest]:
        await MonthBench.Run(rest);
        break;
    case ["mornings", .. var rest]:
        return MorningBench.Run(rest) ? 0 : 1;
    case ["presses", .. var rest]:
        return PressBench.Run(rest) ? 0 : 1;
    case ["server"]:
        await ServerBench.Run();
        break;
    case ["server", "flood"]:
        await FloodBench.Run();
        break;
    case ["server", "kill", .. var rest]:
        return await ServerBench.Kill(rest is [var times] ? int.Parse(times, CultureInfo.InvariantCulture) : 100) ? 0 : 1;
    case ["simulation", .. var rest]:
        SimulationBench.Run(rest);
        break;
    case ["startup", .. var rest]:
        StartupBench.Run(rest);
        break;
    case ["upgrades", .. var rest]:
        await UpgradeBench.Run(rest);
        break;
    case ["world"]:
        await WorldBench.Run();
        break;
    default:
        Console.Error.WriteLine("""
            Name what to measure:
              balance [battles] [level]    how much each card wins
              battle                       what a frame of a crowded battle costs
              chest                        what the frames cost while chests open
              connection                   what messages cost on this machine
              firsthours [hand] [players]  what new players live through: weak for an hour, slow for ten battles,
                                           strong until they know the fourth arena
              frame                        what a frame costs
              memory                       what the whole game holds at home, in ten battles and after each
              month [minutes] [lives] [days] ["pass"]
                                           what becomes of players in five weeks or more: how far they come, what they win and find,
                                           and where their gold, gems and cards are from
              screens [names]              what each page of the gallery costs
              mornings [files]             whether the game opens with any of its files spoilt
              presses [minutes] [seed]     whether a press ever takes something else than its button has said, while answers are late
                                           and days and seasons end
              server                       what the server manages with the disk in the way, also beside a flood
              server flood                 what the server still holds after a flood
              server kill [times]          whether anybody loses anything when the server is killed
              late [battles]               what a late input costs, and whether battles stay the same with it
              startup [window]             how long it takes to the home section, and why
              simulation [soak battles]    how fast battles are computed, and whether they are always the same
              upgrades [trophies] [battles]
                                           how much more a better deck wins against those who are met at the same trophies
              world                        what a thousand neighbours cost
            """);
        return 1;
}

return 0;
