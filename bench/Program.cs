using Bench;

// dotnet run -c Release --project bench [topic …]      GALLIUM_NOOP=1 leaves out what the software driver draws
var topics = typeof(ITopic).Assembly.GetTypes()
    .Where(t => t.IsClass && !t.IsAbstract && t.IsAssignableTo(typeof(ITopic)))
    .Where(t => args.Length == 0 || args.Any(a => t.Name.Contains(a, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(t => t.Name);
var table = new Table();
foreach (var type in topics)
{
    table.Title(type.Name);
    ((ITopic)Activator.CreateInstance(type)!).Run(table);
}
return table.Close();
