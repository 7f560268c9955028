using Look.Sheets;

// Draws all sheets into artifacts/sheets, or only those whose names are given. "costs" measures baking instead.
if (args is ["costs"])
{
    Costs.Print();
    return;
}

var folder = Directory.CreateDirectory(Path.Combine("artifacts", "sheets"));
var wanted = Sheet.All.Where(sheet => args.Length == 0 || args.Contains(sheet.Name));
Parallel.ForEach(wanted, sheet => sheet.Save(folder.FullName));
