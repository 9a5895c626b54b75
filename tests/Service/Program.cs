// dotnet run --project tests/Service [-- PORT [FILE]]: an online service for several clients on this machine. With a file it remembers them.
using var service = new TestService.GameService(args.Length > 0 ? int.Parse(args[0]) : 5080, args.ElementAtOrDefault(1));
Console.WriteLine($"""
    {service.Address}
    Start clients with: dotnet run --project src/Client -- -apiUrl {service.Address}
    Each but the first needs a data folder of its own, on Linux with XDG_DATA_HOME=FOLDER before it.
    Refuse saves: curl --noproxy '*' '{service.Address}/trouble?path=/api/characters/sync&status=401'   (200: it says "busy"; without status it ends)
    Take money, but lose the answer: curl --noproxy '*' '{service.Address}/trouble?path=/api/orim/spend&status=0&done=yes'
    It forgets or falls back: end it, delete FILE or put an older one in its place, and start it again. With another PORT it has moved.
    Enter ends it.
    """);
if (Console.ReadLine() == null) Thread.Sleep(Timeout.Infinite);   // started without a terminal: it runs until it is killed
