/*
 * Decides for each emitter how many particles are built, when they start and how brightly they
 * shine. BuildClones asks CloneCount, cuts the answer with Fewer, and gives the result to Timing
 * and AlphaDensity. CloneCount, AlphaDensity and BoostOf are rows of special cases by family and
 * emitter index in which the first match wins, so their order matters where families overlap. In
 * Timing later lines override earlier ones instead. Nothing here changes state.
 */
using static Client.EffectFamily;

namespace Client;

// How many clones an emitter gets, how they are spread over time, and how bright each may be.
public sealed partial class QelEfpGraphInstance
{
    /// <summary>
    /// Limits only the general case; several families below ask for more.
    /// </summary>
    const int MaxClonesPerEmitter = 14;

    /// <summary>
    /// A path in EarthShockB is in EarthShock as well, so emitter 6 has to rule it out by name. The
    /// same goes for WizardLightChargedB at emitter 9.
    /// </summary>
    bool IsRadialRing(int emitter) => emitter switch
    {
        3 => Is(EarthGround) || Is(EarthShock),
        4 => Is(EarthGround) || Is(EarthShockB),
        6 => Is(EarthShock) && !Is(EarthShockB),
        9 => Is(WizardLightCharged) && !Is(WizardLightChargedB),
        15 or 16 => Is(WizardLightChargedB),
        _ => false,
    };

    bool IsGroundPillar(int emitter) => emitter == 5 && Is(EarthGround);
    bool IsSpoke(int emitter) => emitter is >= 4 and <= 7 && Is(WizardLightShockB);

    bool IsHarmonyRing(Emission em) => Is(HarmonyKeep) && _loop && em.Clip != null && em.IsMany;

    /// <summary>Particles are born without a pause: only those are built that are seen at the same time.</summary>
    bool IsStream(Emission em) => IsHarmonyRing(em) || em.IsMany && _loop && em.Clip != null && em.Window > em.Life + 0.05f
        && (_isBuffLayer || Is(ForceGanggiKeep) || Is(EarthBarrierKeep));

    /// <summary>What the player's quality leaves of a crowd; a few stay all.</summary>
    static int Fewer(int count) => count < 5 ? count : count * (2 + QelWorldWindowsUI.OptEffectQuality) / 4;

    int CloneCount(Emission em, bool isStream)
    {
        var def = em.Def;
        // The fallback for the rules below: one clone for an emitter that is not many, otherwise
        // its own count up to 14.
        int i = em.Index, n = Math.Max(def.emitCount, 1), few = em.IsMany ? Math.Min(n, MaxClonesPerEmitter) : 1;
        if (IsRadialRing(i) || IsGroundPillar(i)) return 20;
        if (IsSpoke(i)) return 7;
        if ((Is(WizardFireBlowA) || Is(WizardFireBlowB)) && em.IsMany) return 20;
        if (Is(WizardBlizzard) && i < 2) return i == 0 ? 28 : 18;
        if (Is(LevelUp) && i is 3 or 4) return i == 3 ? 32 : 20;
        if (Is(WizardFireBoltB) && i is 11 or 12) return 28;
        // Must stand before the stream rule: each harmony ring is a stream too and would be held
        // to 12 there.
        if (IsHarmonyRing(em)) return n switch { < 18 => 19, < 35 => 31, < 50 => 39, _ => 55 };
        // Births per second times life is the number alive at once: 30 births in 3 s with a life
        // of 0.8 s make 8. The result is kept between 4 and 12.
        if (isStream) return Math.Max(Math.Min(Scalar.Round(n / MathF.Max(em.Window, 0.1f) * em.Life), 12), 4);
        // ItemEnchant paths are in ItemRare as well; they are let through to the general rules.
        if (Is(ItemRare) && !Is(ItemEnchant))
            return em.IsMany ? Math.Min(n, em.Clip != null ? 16 : 22) : def.tex.HasAny("eu_multi_shine", "circle_double", "01basic2") ? 2 : few;
        // Ends the matter for emitters with a clip, so the rules below see only those without.
        if (em.Clip != null) return CloneCountOnClip(em, n, few);
        if ((Is(WaterSelfHeal) || Is(WaterResurrection)) && n > 14) return Math.Min(n, def.attraction < -1 ? 28 : 20);
        if (Is(WaterCure) && n > 14) return Math.Min(n, 20);
        if (Is(ReturnScroll) && !Is(ReturnScrollUse) && i is 0 or 1 or 6) return i switch { 0 => 18, 1 => 12, _ => 6 };
        return Is(Hwan) && _loop ? CloneCountOfHwan(em, n, few) : few;
    }

    int CloneCountOnClip(Emission em, int n, int few)
    {
        if (Is(WaterResurrection) && em.Def.orbitBan.HasAny("nasun")) return em.IsMany ? Math.Min(n, 16) : 2;
        if (Is(EarthBarrierCast) && em.IsMany) return 14;
        // An emitter of 20 comes with few = 14 and gets 10; one of 10 gets 6. The two families
        // named first may have 12.
        return Math.Min(few, Is(LightGwantongShot) || Is(HarmonyEffect) ? 12 : n > 14 || Is(WaterResurrection) ? 10 : 6);
    }

    int CloneCountOfHwan(Emission em, int n, int few)
    {
        var def = em.Def;
        if (!def.vbillboard && !em.IsMany) return few;
        // Rules out an interval near zero before the division. A life of 1 s at an interval of
        // 0.25 s means 4 at once, which gives 3 billboards, or 4 other clones, or 3 in a small
        // keep.
        bool hasInterval = def.emitInterval > 0.01f && (def.vbillboard || em.Window > 1.4f * em.Life);
        int atOnce = hasInterval ? Scalar.Round(em.Life / def.emitInterval) : n;
        if (def.vbillboard) return atOnce > 2 ? 3 : 2;
        return Is(HwanKeepSmall) ? atOnce < 3 ? 2 : 3 : atOnce < 4 ? 3 : 4;
    }

    /// <summary>
    /// Every copy gets the full set of clones: the 7 clones of a spoke in 6 copies make 42
    /// particles before Fewer cuts them.
    /// </summary>
    int SymmetricCopies(Emission em) => em.Index switch
    {
        _ when Is(EarthBarrierKeepB) && em.Clip != null => 2,
        47 or 48 when Is(WaterCastFoot) => 4,
        >= 47 and <= 55 when Is(LightCastFoot) => 4,
        >= 30 and <= 50 when Is(WizardBlizzard) => 3,
        _ => IsSpoke(em.Index) ? 6 : 1,
    };

    /// <summary>After how many seconds the emitter begins again, and over how many of them its clones are spread.</summary>
    (float Cycle, float Spread) Timing(Emission em, int count, bool isStream)
    {
        var def = em.Def;
        int i = em.Index;
        bool isSteady = Is(Hwan) && _loop && (def.vbillboard || em.IsMany && em.Window > 1.4f * em.Life)
            || Is(ReturnScroll) && !Is(ReturnScrollUse) && _loop && count > 1;
        float cycle = em.Life;
        if (Is(WizardLifeControlLoop) && em.Clip != null && count == 1) cycle = MathF.Max(em.Clip.duration, 0.45f) + 0.75f;
        // A steady emitter or a stream begins again after one life; the others wait at least until
        // their window is over.
        if (!isSteady && !isStream) cycle = MathF.Max(cycle, em.Window);
        // The last birth is one interval before the window ends: a window of 2 s and an interval
        // of 0.5 s give a spread of 1.5 s.
        float spread = isSteady ? 0.92f * em.Life : em.IsMany ? MathF.Max(em.Window - def.emitInterval, 0) : 0;
        if (Is(WizardBlizzard) && i < 2) spread = 0.45f;
        if (Is(WizardFireBoltB) && i is 11 or 12) spread = 0.38f;
        if (Is(WizardFireBoltA) && i is 2 or 3) spread = 0.36f;
        if (Is(EarthBarrierCast) && em.IsMany && em.Clip != null) spread = MathF.Min(spread, 0.92f * em.Clip.duration);
        // The spread is held to 0.72 of the cycle, so 2 s allow 1.44. Only a clip that plays once
        // keeps its full spread.
        return (cycle, em.Clip == null || _loop ? MathF.Min(spread, 0.72f * cycle) : spread);
    }

    static readonly FamilySet EvenlyBright = FamilySet.Of(HarmonyKeep, ItemRare, LevelUp, ReturnScroll, Hwan);

    static readonly FamilySet HardlyDimmed = FamilySet.Of(
        HarmonyEffect, WaterSelfHeal, WaterCure, WaterHealLine, WaterResurrection, WaterJuhwa, WizardLifeControlLoop,
        WizardLifeControlApply, WizardBlizzard, WizardSnowWind, WizardInvisible, WizardManaDrain, WizardFireLaunch,
        WizardFireBoltA, WizardFireBoltB, WizardFireHitA, WizardFireBlowA, WizardFireBlowB, WizardFireMeteorHit, WizardFireTrap,
        WizardFireDetect, LightCastFoot, WizardLightLaunch, WizardLightBolt, WizardLightCharged, WizardLightShock,
        WizardLightTeleport, WizardLightSpiritHit, WizardLightBreakHit, WizardLightAttackHit, StatusEshock);

    /// <summary>Many lights in one place would burn out to white.</summary>
    float AlphaDensity(Emission em, int count)
    {
        if (_families.HasAny(EvenlyBright)) return 1;
        if (Is(WizardBlizzard) && em.Index is 0 or 51) return 0.55f;
        if (Is(WizardFireBoltB) && em.Index == 11) return 0.68f;
        // What covers does not add up, and what is faint adds little, so neither is dimmed.
        if (!em.IsAdditive || em.PeakAlpha <= 0.35f) return 1;
        if (_families.HasAny(HardlyDimmed)) return count > 6 ? MathF.Pow(count / 5f, -0.14f) : 1;
        if (_isAttachedForce || Is(ForceGanggiKeep) || Is(LightGwantongShot)) return count > 6 ? MathF.Pow(count / 5f, -0.22f) : 1;
        // The exponents set how hard a crowd is dimmed. Ten clones keep about 0.91 in the hardly
        // dimmed families, 0.86 in the forces above and 0.60 here.
        return count > 4 ? MathF.Pow(count / 3f, -0.42f) : 1;
    }

    /// <summary>
    /// Searched from the top, and only after the special cases in BoostOf. A path that fits two
    /// rows gets the first.
    /// </summary>
    static readonly (FamilySet Families, float Boost)[] Boosts =
    [
        (FamilySet.Of(WaterHealLine, WaterJuhwa, WizardFireLaunch, WizardFireBoltA, WizardFireBoltB, WizardFireHitA, WizardFireBlowA, WizardFireBlowB,
            WizardFireMeteorHit, WizardLightLaunch, WizardLightCharged, WizardLightShock, WizardLightTeleport, WizardLightAttackHit, StatusEshock,
            WarlockDarkSingle, WarlockDarkAoE, WarlockRazeHit), 1.85f),
        (FamilySet.Of(ForceGanggiKeep, WarlockCastFoot), 1.62f),
        (FamilySet.Of(WaterSelfHeal, HarmonyEffect, WizardLifeControlLoop, WizardSnowWind, WizardManaDrain, WizardFireTrap, WizardFireDetect,
            WizardLightSpiritHit, WizardLightBreakHit), 1.58f),
        (FamilySet.Of(WaterCure, WaterResurrection, WizardLifeControlApply, WizardInvisible, LightCastFoot), 1.52f),
    ];

    /// <summary>−1 = the usual brightness.</summary>
    float BoostOf(Emission em)
    {
        // Only emitters that add light come here; BuildClones gives the others −1 itself.
        int i = em.Index;
        if (Is(LevelUp)) return 3.25f;
        if (Is(ReturnScroll)) return 2.25f;
        if (Is(Hwan)) return em.Def.vbillboard ? 2.55f : 2.05f;
        if (_isAttachedForce && !em.IsPlate && !em.IsLinkPipe) return 2.4f;
        if (Is(ItemRare)) return em.Def.tex.HasAny("circle_double", "color_hall", "oura_18", "oura_19", "01blurred") ? 3.25f : 2.65f;
        if (Is(HawkAttach) && em.IsPlate || Is(HarmonyKeep)) return 2.35f;
        if (Is(WizardFireBoltB) && i == 1 || Is(WizardFireMeteorHit) && i is 7 or 8) return 2.05f;
        if (Is(LightGwantongShot)) return 1.85f;
        // Must come before the table, because such a path is also in WaterCure and would get 1.52
        // there.
        if (Is(WaterCureAll)) return 1.88f;
        if (Is(WizardBlizzard)) return i is >= 2 and <= 49 ? 1.32f : 1.38f;
        // Likewise ahead of the table, which gives the other emitters of this family 1.85.
        if (Is(WizardFireBoltB) && i == 11) return 1.42f;
        foreach (var (families, boost) in Boosts) if (_families.HasAny(families)) return boost;
        return -1;
    }
}
