using Bench;

// dotnet run -c Release --project bench [topic …] [mastery …] [level …]      GALLIUM_NOOP=1 leaves out what the software driver draws
Log.Write = _ => { };   // what the game says stands in "log.txt" beside the program, not among the figures
Log.KeepIn(AppContext.BaseDirectory);
string[] words = [.. args.Where(word => !int.TryParse(word, out _))];
var topics = typeof(ITopic).Assembly.GetTypes()
    .Where(t => t.IsClass && !t.IsAbstract && t.IsAssignableTo(typeof(ITopic)))
    .Where(t => words.Length == 0 || words.Any(word => t.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(t => t.Name);
var table = new Table();
foreach (var type in topics)
{
    table.Title(type.Name);
    ((ITopic)Activator.CreateInstance(type)!).Run(table);
}
return table.Close();
