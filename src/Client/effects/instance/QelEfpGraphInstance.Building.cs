/*
 * Turns the emitters of an effect into the particles and renderers that play it. Build fills in
 * what an emission needs and then picks one of four builders, of which BuildClones is the general
 * one. BuildClones takes count, timing and brightness from the counting methods, and lets Place,
 * SetWorldSpace, SetLook and Dress complete each RuntimeParticle before it joins _items. Quad
 * sheets are shared within the effect through _sheets, and their materials between effects through
 * HostState.
 */
using static Client.EffectFamily;

namespace Client;

// Emitters become quads, meshes, lines and trails. Nothing is made or destroyed afterwards.
public sealed partial class QelEfpGraphInstance
{
    /// <summary>
    /// WrapTexture sets the edges of the picture for these meshes even if it has no frames and does
    /// not slide.
    /// </summary>
    static readonly string[] WrappedMeshes = ["geomin-won", "cho-won", "levelup01", "levelup02", "levelup04", "wind-won", "fire-ball", "ball-f"];

    const float BehindThing = 5;   // farther from the eye than other effects: light about weapons and shields must not hide them

    /// <summary>Effects that keep their particles with them, whatever their emitters say.</summary>
    static readonly FamilySet KeepParticles = FamilySet.Of(
        ItemRare, WaterSelfHeal, WaterResurrection, HarmonyEffect, WizardLifeControlLoop, WizardLifeControlApply, WizardBlizzard,
        WizardSnowWind, WizardInvisible, WizardManaDrain, WizardFireBlowA, WizardFireBlowB, WizardFireMeteorHit, WizardFireTrap,
        WizardFireDetect, WizardLightCharged, WizardLightShock, WizardLightTeleport, WizardLightSpiritHit, WizardLightBreakHit,
        WizardLightAttackHit, ReturnScroll);

    bool IsAttached => _attachToBone || Node.Parent;

    /// <summary>
    /// The fields of the emission are filled first, because the builders and the counting methods
    /// read them.
    /// </summary>
    void Build(Emission em, int emitterCount)
    {
        var def = em.Def;
        em.Texture = ResolveEfpTexture(def);
        em.Clip = QelWorldDatabase.Instance.GetBanClip(def.orbitBan);
        em.Life = LifeOf(def);
        // An emitLife of 0.02 s or less counts as not set; the emitter then sends for as long as
        // one particle lives.
        em.Window = def.emitLife > 0.02f ? def.emitLife : em.Life;
        em.PeakAlpha = PeakAlphaOf(def);
        WrapTexture(em);
        // A pipe whose clip has fewer than two keys cannot be a ribbon, and as its clip is not
        // null it cannot be flames either. It becomes trails if the effect is attached, and clones
        // if not.
        if (em.IsLinkPipe && em.Clip is { keys.Length: > 1 }) BuildRibbon(em);
        else if (em.IsLinkPipe && Is(Hwan) && em.Clip == null && (def.coneVel is { y: >= 15 } || def.force is { y: >= 50 })) BuildHwanFlames(em);
        else if (em.IsLinkPipe && IsAttached) BuildTrails(em, emitterCount);
        else BuildClones(em);
    }

    static Texture ResolveEfpTexture(QelEfpEmitterDef em)
    {
        var texture = QelEfpRuntime.ResolveVfxTexture(em.tex);
        // Without a texture of its own the emitter takes one named like its mesh, and after that
        // the soft glow.
        if (!texture) texture = QelEfpRuntime.ResolveVfxTexture(Path.GetFileNameWithoutExtension(em.mesh));
        return texture ? texture : QelVfxPlayer.GetSoftGlowTexture();
    }

    float PeakAlphaOf(QelEfpEmitterDef em)
    {
        float peak = 0;
        foreach (var key in em.colorKeys) peak = MathF.Max(peak, key.a);
        // A peak below 0.03 would be as good as unseen and counts as 0.65, also when there are no
        // colour keys at all. A blizzard keeps its true peak.
        return peak < 0.03f && !Is(WizardBlizzard) ? 0.65f : peak;
    }

    /// <summary>A picture of many frames must not run over its edges, a sliding one must. The picture is shared by all who show it.</summary>
    void WrapTexture(Emission em)
    {
        var def = em.Def;
        bool isBent = !em.IsPlate && !em.IsLinkPipe && def.mesh.HasAny(WrappedMeshes), isStorm = Is(WizardBlizzard) && !em.IsPlate;
        bool hasRows = def.uvRows > 1, hasColumns = def.uvCols > 1;
        if (!hasColumns && !hasRows && !def.uvSlide && !isBent && !isStorm) return;
        // Frames win over sliding: with rows or columns both directions are clamped. Without them
        // U repeats, and V repeats only for a picture that slides.
        em.Texture!.WrapU = hasColumns || hasRows ? TextureWrap.Clamp : TextureWrap.Repeat;
        em.Texture.WrapV = hasColumns || hasRows || !def.uvSlide ? TextureWrap.Clamp : TextureWrap.Repeat;
    }

    void BuildClones(Emission em)
    {
        var def = em.Def;
        // Must come before the count and the timing, which both read em.Life.
        if (Is(EarthBarrierCast) && !em.IsMany && em.Clip != null) em.Life = MathF.Min(em.Life, em.Clip.duration + 0.15f);
        bool isStream = IsStream(em);
        // The count is cut before timing and density are worked out, so that phases and brightness
        // fit the clones that are really built.
        int count = Fewer(CloneCount(em, isStream)), copies = SymmetricCopies(em);
        var (cycle, spread) = Timing(em, count, isStream);
        float density = AlphaDensity(em, count), boost = em.IsAdditive ? BoostOf(em) : -1;
        var template = def.kind.Is("mesh") ? QelDatabase.Instance.Catalog.GetModelPrefab(def.mesh) : null;
        for (int k = 0; k < copies; k++)
        {
            for (int c = 0; c < count; c++)
            {
                // Four clones get the phases 0, 0.25, 0.5 and 0.75. With a spread of 0.8 s they
                // start 0, 0.2, 0.4 and 0.6 s after the emitter's delay, but the pieces of a
                // radial ring all start together.
                var it = new RuntimeParticle
                {
                    Def = def,
                    EmitterIdx = em.Index,
                    SymCopyIdx = k,
                    BanClip = em.Clip,
                    IsLinkPipe = em.IsLinkPipe && !template,
                    IsPlate = em.IsPlate || !template && !em.IsLinkPipe,
                    PartLife = em.Life,
                    CycleSpan = cycle,
                    PhaseNorm = (float)c / count,
                    SpawnDelay = def.delay + (count < 2 || IsRadialRing(em.Index) ? 0 : spread * c / count),
                    LoopDelay = def.delay,
                    SpinAngleOffset = 360f * c / count,
                    HasExplicitRot = HasExplicitRotation(def),
                    MaxColorAlpha = em.PeakAlpha,
                    AlphaDensityScale = density,
                    RandScale = RandomScale(def.randScaleMin, Hash01(73 * em.Index + 19 * c + 13 * k)),
                    BirthWorldPos = Node.Position,
                    BirthWorldRot = Node.Rotation,
                };
                // Place comes first, because SetWorldSpace and Dress read the particle's Motion,
                // which is not set above.
                Place(it, em, new(c, count, k, copies));
                SetWorldSpace(it, em, count);
                SetLook(it, em);
                Dress(it, em, template, boost, c);
                if (!_isDurationForced) LastUntil(it.PartLife + it.SpawnDelay);
                _items.Add(it);
            }
        }
    }

    /// <summary>Not longer than the most that an effect may take.</summary>
    void LastUntil(float end) => _totalDur = MathF.Max(_totalDur, MathF.Min(end, Is(WaterResurrection) ? 9 : 5));

    /// <summary>
    /// 0.99 or more means no variation. A least of 0.5 with a chance of 0.5 gives 0.75; a least
    /// below 0.25 counts as 0.25.
    /// </summary>
    static float RandomScale(float least, float chance) => least >= 0.99f ? 1 : float.Lerp(MathF.Max(least, 0.25f), 1, chance);

    void SetWorldSpace(RuntimeParticle it, Emission em, int count)
    {
        var def = em.Def;
        // Only emitters with linkMode 1 may leave particles behind in the world, and not in a buff
        // layer or an attached force.
        if (def.linkMode != 1 || _isBuffLayer || _isAttachedForce) return;
        it.OneShotDetach = count == 1 && Node.Parent && def.mesh.HasAny("demagecutwon-02");
        if (it.OneShotDetach) it.RandScale *= 0.28f;
        bool hasOwnPlace = IsRadialRing(em.Index) || IsGroundPillar(em.Index) || it.Motion == Motion.QuakeRock;
        // The path of a juhwa shot has the words of WaterJuhwa too, so the shot must be taken out
        // again to leave its particles behind.
        bool keepsParticles = _families.HasAny(KeepParticles) || Is(WaterJuhwa) && !Is(WaterJuhwaShot);
        it.WorldSpaceEmit = it.OneShotDetach || em.Clip == null && count > 1 && !hasOwnPlace && !keepsParticles;
    }

    /// <summary>Gives the particle what is seen of it.</summary>
    void Dress(RuntimeParticle it, Emission em, Template? template, float boost, int clone)
    {
        // The template is asked first, so a link pipe with a mesh becomes a mesh and not a line.
        var def = em.Def;
        if (template)
        {
            MakeMesh(it, em, template, boost);
            return;
        }
        if (em.IsLinkPipe)
        {
            it.Line = MakeLine($"EfpPipe_{em.Index}_{clone}", 8);
            it.Go = it.Line.Node;
            it.Line.Material = MaterialOf(em, boost);
            return;
        }
        // The first clone fetches the sheet and the emitter's other clones reuse it.
        if (!em.Sheet) em.Sheet = SheetFor(em, boost);
        it.Sheet = em.Sheet;
    }

    EffectQuads SheetFor(Emission em, float boost)
    {
        var def = em.Def;
        var look = new SheetLook(em.Texture, em.IsAdditive, boost, def.colorBoost, Is(Hwan) && def.vbillboard,
            Is(ItemRare) && (def.vbillboard || Is(ItemRareShield) && !em.IsMany));

        // Light adds up in any order: what looks alike is one draw. What covers is sorted by distance, each emitter for itself or with the next.
        if (!em.IsAdditive && _sheets.Count > 0 && _sheets[^1].Look == look) return _sheets[^1].Quads;
        if (em.IsAdditive) foreach (var (known, alike) in _sheets) if (known == look) return alike;
        var sheet = Node.Add<EffectQuads>();
        sheet.CastsShadow = false;
        sheet.Material = MaterialOf(look);
        // New sheets go at the end, since an emitter that covers may join only the last one;
        // joining an earlier one would upset the order of drawing.
        _sheets.Add((look, sheet));
        return sheet;
    }

    static Material MaterialOf(Emission em, float boost) => MaterialOf(new(em.Texture, em.IsAdditive, boost, em.Def.colorBoost, false, false));

    /// <summary>Shared by all effects: what adds light with the same material is drawn at once.</summary>
    static Material MaterialOf(SheetLook look)
    {
        var known = HostState<SheetMaterials>.Value;
        if (known.TryGetValue(look, out var material)) return material;
        material = QelEfpRuntime.MakeEfpMaterial(look.Texture, Color.White, look.IsAdditive, look.Boost, look.ColorBoost);
        // Set once, before the material is stored. Whoever changes it later changes it for every
        // effect with the same look.
        if (look.IsBeforeLight) material.Order = 3085;
        if (look.IsBehindThing) material.Set(QelEfpRuntime.GroundFade, new Vector4(0, 0, BehindThing, 0));
        return known[look] = material;
    }

    void MakeMesh(RuntimeParticle it, Emission em, Template template, float boost)
    {
        var go = it.Go = template.Instantiate(Node);
        QelEfpRuntime.StripColliders(go);
        bool isWhirl = it.Motion is Motion.Whirl or Motion.OuterWhirl;
        if (em.Def.mesh.HasAny("stone.bms")) QelEfpRuntime.ApplyFixedStoneMesh(go);
        else if (isWhirl) QelEfpRuntime.ApplySoftTwistMesh(go);
        // Made for this particle and not taken from the shared materials, so the ground height of
        // this effect can be set on it below.
        it.Mat = it.IsSolidRock
            ? QelEfpRuntime.MakeSolidRockMaterial(em.Texture, go, doubleSided: it.Motion == Motion.QuakeRock)
            : QelEfpRuntime.MakeEfpMaterial(em.Texture, Color.White, em.IsAdditive, boost, em.Def.colorBoost);
        if (isWhirl) it.Mat.Set(QelEfpRuntime.GroundFade, new Vector4(_groundY, 18, 0, 0));
        QelEfpRuntime.ApplyEfpMaterialRecursive(go, it.Mat, castShadows: false);
        // Only these emitters get a second copy of the mesh inside the first, at 0.94 of its size.
        // It covers instead of adding light, and has its own material so that it can change apart
        // from the outer one.
        if (!(Is(WizardFireBoltB) && em.Index == 1 || Is(WizardFireMeteorHit) && em.Index == 7)) return;
        var core = template.Instantiate(go);
        (core.Name, core.LocalScale) = ("CharredCore", new(0.94f));
        QelEfpRuntime.StripColliders(core);
        it.CoreMat = QelEfpRuntime.MakeEfpMaterial(em.Texture, Color.White, additive: false);
        it.CoreMat.Order = 2990;
        QelEfpRuntime.ApplyEfpMaterialRecursive(core, it.CoreMat, castShadows: false);
    }

    Node MakeChild(string name)
    {
        var child = new Node(name) { Layer = Node.Layer };
        child.SetParent(Node, keepWorldPose: false);
        return child;
    }

    LineRenderer MakeLine(string name, int points)
    {
        var line = MakeChild(name).Add<LineRenderer>();
        line.Resize(points);
        // The points are in the space of the effect's node, so the line moves along with it.
        line.IsInWorld = line.CastsShadow = false;
        return line;
    }
}
