using Bench;

switch (args.FirstOrDefault())
{
    case "frame":
        FrameBench.Run();
        break;
    default:
        Console.WriteLine("bench -- frame    what a frame costs");
        break;
}
