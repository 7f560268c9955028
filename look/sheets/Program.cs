using Look.Sheets;

// Draws all sheets into artifacts/sheets, or only those whose names are given. "costs" measures baking instead,
// "sounds" writes every sound as a file into artifacts/sounds, and "edges" tells how near emotes come to the edges of their films.
switch (args)
{
    case ["costs"]:
        Costs.Print();
        break;

    case ["edges"]:
        GoodsSheet.Measure();
        break;

    case ["sounds"]:
        SoundSheet.Save(Directory.CreateDirectory(Path.Combine("artifacts", "sounds")).FullName);
        break;

    default:
        var folder = Directory.CreateDirectory(Path.Combine("artifacts", "sheets"));
        Parallel.ForEach(Sheet.All.Where(sheet => args.Length == 0 || args.Contains(sheet.Name)), sheet => sheet.Save(folder.FullName));
        break;
}
