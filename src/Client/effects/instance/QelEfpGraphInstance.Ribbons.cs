/*
 * Lays a line along an emitter's clip and moves a window, from tail to head, over it. BuildRibbon
 * makes the line, its material and its timing, and adds the particle to _items. UpdateBanRibbon
 * then works out head and tail, puts the line's points between them and applies the look of the
 * family. The clips also serve AppendLiveOrbitAnglesDeg, which reports where circling parts stand
 * now.
 */
using static Client.EffectFamily;

namespace Client;

// Ribbons of light that draw themselves along a clip.
public sealed partial class QelEfpGraphInstance
{
    bool IsHealStream => Is(LightGwantongShot) || Is(WaterResurrection) || Is(WizardLifeControlLoop);

    void BuildRibbon(Emission em)
    {
        var clip = em.Clip!;
        float boost = !em.IsAdditive ? -1 : IsHealStream ? 1.85f : Is(HarmonyKeep) ? 2.15f : Is(ItemRare) ? 2.65f : -1;
        var line = MakeLine($"EfpBanRibbon_{em.Index}", Is(HarmonyKeep) ? 64 : Math.Clamp(clip.keys.Length, 10, 28));
        line.CapVertices = line.CornerVertices = Is(HarmonyKeep) || Is(ItemRare) ? 4 : 2;
        float life = MathF.Max(clip.duration, 0.45f);
        // Streams outlive their clip by 0.25 to 0.85 seconds, which leaves the tail time to catch
        // up after the head has arrived.
        life = IsHealStream ? life + Math.Clamp(em.Life, 0.25f, 0.85f) : MathF.Max(life, em.Life);
        var it = new RuntimeParticle
        {
            Def = em.Def,
            EmitterIdx = em.Index,
            BanClip = clip,
            Go = line.Node,
            Line = line,
            IsLinkPipe = true,
            BasePos = GetBaseOffset(em.Def),
            BaseRot = GetEmitterBaseRotation(em.Def),
            PartLife = life,
            CycleSpan = life,
            SpawnDelay = em.Def.delay,
            LoopDelay = em.Def.delay,
            WaitsForStart = Is(WizardLifeControlLoop),
            PhaseNorm = Is(ItemRare) ? 0.33f * em.Index % 1 : 0,
            MaxColorAlpha = em.PeakAlpha,
        };
        line.Material = MaterialOf(em, boost);
        if (Is(HarmonyKeep) || IsHealStream || Is(ItemRare)) it.Band = new(line);   // the others have only a beginning and an end
        if (Is(HarmonyKeep)) LookOfHarmonyRing(it);
        if (!_isDurationForced) LastUntil(life + em.Def.delay);
        _items.Add(it);
    }

    void UpdateBanRibbon(RuntimeParticle it, float e, float u, float globalFade)
    {
        var (clip, line) = (it.BanClip, it.Line);
        float duration = MathF.Max(clip.duration, 0.25f), trail = TrailSeconds(it.Def.life, duration);
        // A clip counts as closed when its two ends lie within 1.5 units. It needs more than three
        // keys, since a very short clip may have near ends without going round.
        bool isClosed = clip.keys.Length > 3 && Vector3.Distance(BanPlace(clip, 0), BanPlace(clip, 1)) < 1.5f;
        float head, tail;
        if (Is(WizardLifeControlLoop) || IsHealStream && !_loop)
            (head, tail) = (MathF.Min(e / duration, 1), Math.Clamp((e - trail) / duration, 0, 1));
        else
        {
            head = _loop ? u % 1 : u;
            tail = head - (_loop && isClosed && Is(HarmonyKeep) ? 0.985f : 0.62f);
            // Only a closed loop may keep a tail below 0, as it is wrapped further down. Elsewhere
            // the tail waits at 0, and the ribbon grows out of the clip's start.
            if (!_loop || !isClosed) tail = MathF.Max(tail, 0);
        }
        for (int j = 0; j < line.PointCount; j++)
        {
            // Point 0 is the tail and the last point the head; the looks count on this order. The
            // division needs at least two points.
            float v = tail + (head - tail) * j / (line.PointCount - 1);
            // Wraps into 0 to 1, also from below: with the head at 0.2 and the tail at -0.42, the
            // tail reads the clip at 0.58.
            if (_loop && isClosed) v -= MathF.Floor(v);
            line[j] = PointOfRibbon(it, BanPlace(clip, v) + Wobble(it, v));
        }

        if (Is(HarmonyKeep)) line.Color = Color.White.WithAlpha(globalFade);
        else if (IsHealStream) LookOfStream(it, e, duration, trail, head, tail, globalFade);
        else if (Is(ItemRare)) LookOfItemRibbon(it, isClosed, head, globalFade);
        else
        {
            // A size of nearly nothing falls back to width 1.05, so that the ribbon stays visible.
            float size = SampleScale(it.Def.scaleKeys, u).X * _scaleMult, width = size > 0.1f ? Math.Clamp(1.15f * size, 0.65f, 3.2f) : 1.05f;
            (line.StartWidth, line.EndWidth) = (0.25f * width, width);
            line.Color = ColorAt(it, u, globalFade);
        }
    }

    /// <summary>How long the light stays where it was.</summary>
    static float TrailSeconds(float life, float duration) => life switch
    {
        <= 0.05f => MathF.Min(0.85f * duration, 0.5f),
        < 0.2f => 0.2f,
        _ => MathF.Min(life, 0.85f * duration),
    };

    /// <summary>
    /// Each further emitter is a quarter turn ahead, which keeps ribbons on the same clip from
    /// covering each other. A volume less than about 0.1 long gives no wobble.
    /// </summary>
    static Vector3 Wobble(RuntimeParticle it, float v)
    {
        if (it.Def.spherePos is not { } size || ToVector(size).LengthSquared() <= 0.01f) return Vector3.Zero;
        float a = 14 * v + it.EmitterIdx * MathF.PI / 2;
        return new(0.65f * size.x * MathF.Cos(a), 0.35f * size.y * MathF.Sin(1.3f * a + it.EmitterIdx), 0.65f * size.z * MathF.Sin(a));
    }

    /// <summary>
    /// The harmony ring follows the ground and leaves BaseRot out; the others are turned by it
    /// around their base position.
    /// </summary>
    Vector3 PointOfRibbon(RuntimeParticle it, Vector3 p) => Is(HarmonyKeep)
        ? OverGround(it.BasePos, OnHarmonyRing(p), 0.85f)
        : it.BasePos + Vector3.Transform(Is(ItemRare) ? p * _radiusMult : p, it.BaseRot);

    Color ColorAt(RuntimeParticle it, float u, float fade = 1)
    {
        var color = SampleColor(it.Def.colorKeys, u, _fallbackTint, it.MaxColorAlpha, it.HasAlphaFloor);
        return color.WithAlpha(color.A * fade);
    }

    /// <summary>Adds where its circling parts are now, in degrees from <paramref name="layerYawDeg"/>.</summary>
    public void AppendLiveOrbitAnglesDeg(float layerYawDeg, List<float>? outAngles)
    {
        if (outAngles == null) return;
        int before = outAngles.Count;
        for (int i = 0; i < _items.Count; i++)
        {
            var it = _items[i];
            // Clones share a clip, so a named clip is counted just for the first item that has it.
            if (it.BanClip is not { keys.Length: > 0 } clip || IsClipKnown(it.Def.orbitBan, i)) continue;
            float span = MathF.Max(clip.duration, 0.1f);
            var p = Vector3.Transform(BanPlace(clip, _elapsed * _orbitSpeedMult % span / span), it.BaseRot);
            // Within half a unit of the axis (0.25 is that distance squared) the angle would mean
            // little, so such a part is left out.
            if (p.X * p.X + p.Z * p.Z > 0.25f) outAngles.Add(MathF.Atan2(p.Z, p.X) * Angles.ToDegrees - layerYawDeg);
        }
        // Authored orbits are a fallback for when no clip gave an angle. The first item with an
        // orbit radius then speaks for the whole effect, and a speed near zero counts as -180
        // degrees a second.
        if (outAngles.Count > before) return;
        foreach (var it in _items)
        {
            if (it.Def.orbitRadius <= 0.1f) continue;
            float speed = MathF.Abs(it.Def.orbitSpeedDeg) > 0.5f ? it.Def.orbitSpeedDeg : -180;
            outAngles.Add(it.Def.orbitDeg + _orbitSpeedMult * _elapsed * speed - layerYawDeg);
            return;
        }
    }

    bool IsClipKnown(string name, int before)
    {
        // Items without a clip name are never taken for duplicates of each other.
        for (int i = 0; i < before; i++) if (name.Length > 0 && _items[i].Def.orbitBan.Is(name)) return true;
        return false;
    }
}
