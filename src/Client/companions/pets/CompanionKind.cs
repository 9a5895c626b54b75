namespace Client;

/// <summary>What can accompany the player, in the order of their frame on the screen.</summary>
enum CompanionKind { AttackPet, GrabPet, Mount, Transport }
