using Bench;

switch (args)
{
    case ["simulation", .. var rest]:
        SimulationBench.Run(rest);
        break;
    case ["frame"]:
        FrameBench.Run();
        break;
    case ["connection"]:
        await ConnectionBench.Run();
        break;
    default:
        Console.WriteLine("bench -- simulation            how fast battles are computed");
        Console.WriteLine("bench -- simulation soak 5000  whether so many random battles always end alike");
        Console.WriteLine("bench -- frame                 what a frame costs");
        Console.WriteLine("bench -- connection            what messages cost on this machine");
        break;
}
