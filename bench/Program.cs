using Bench;

switch (args.FirstOrDefault())
{
    case "frame":
        FrameBench.Run();
        break;
    case "connection":
        await ConnectionBench.Run();
        break;
    default:
        Console.WriteLine("bench -- frame         what a frame costs");
        Console.WriteLine("bench -- connection    what messages cost on this machine");
        break;
}
