using Bench;

switch (args)
{
    case ["simulation", .. var rest]:
        SimulationBench.Run(rest);
        break;
    default:
        Console.Error.WriteLine("Name what to measure: simulation.");
        return 1;
}

return 0;
