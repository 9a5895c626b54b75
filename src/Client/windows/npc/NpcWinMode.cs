namespace Client;

/// <summary>What the window shows that people open.</summary>
enum NpcWinMode { Store = 0, Storage = 1, Teleport = 2, Ferry = 3 }
