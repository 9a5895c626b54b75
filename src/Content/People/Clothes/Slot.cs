namespace Humans;

/// <summary>Where a piece is worn; the body's own pieces have none.</summary>
public enum Slot { None, Head, Shoulder, Chest, Hands, Legs, Feet }
