namespace Client;

public sealed partial class QelCompanionController
{
    /// <summary>What a companion is worth; no catalog holds it.</summary>
    public struct QelCosAuthenticStats
    {
        public bool isAttackPet, isGrabPet, isMountPet, isTransportPet;

        /// <summary>Too hungry to fight well.</summary>
        public bool isHgpLowPenalty;
        public int level, maxHp;
        public int phyAtkMin, phyAtkMax, magAtkMin, magAtkMax;
        public int phyDef, magDef;
        public int hitRate, parryRate;
        public float walkSpeedMs, runSpeedMs;   // metres a second
        public int rentalDays;   // of a pick-up pet
        public int cargoSlots, cargoMaxUnits;   // of a transport animal
    }
}
