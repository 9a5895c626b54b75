// dotnet run --project tests/Service [-- PORT]: an online service for several clients on this machine.
using var service = new TestService.GameService(args.Length > 0 ? int.Parse(args[0]) : 5080);
Console.WriteLine($"{service.Address}\nStart clients with: dotnet run --project src/Client -- -apiUrl {service.Address}");
Console.WriteLine("Each but the first needs a data folder of its own, on Linux with XDG_DATA_HOME=FOLDER before it.\nEnter ends it.");
Console.ReadLine();
