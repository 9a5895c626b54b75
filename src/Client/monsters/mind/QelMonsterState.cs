namespace Client;

/// <summary>What a monster did in its last frame.</summary>
public enum QelMonsterState { Idle, Patrol, Chase, Attack, Returning, Controlled, Dead, Respawning }
