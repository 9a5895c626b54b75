namespace Client;

/// <summary>Where on the circle around the player a new effect begins, so that it does not fly inside another one.</summary>
static class OrbitYaw
{
    const int Step = 5;
    const float BetterBy = 0.01f;

    /// <summary>The angles at which the parts of an effect begin. May be empty.</summary>
    public static List<float> CollectDefOrbitBaseAnglesDeg(QelEfpDef efp)
    {
        var angles = new List<float>();
        var seen = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var emitter in efp.emitters)
        {
            if (emitter.orbitBan.Length == 0 || !seen.Add(emitter.orbitBan)) continue;
            if (QelWorldDatabase.Instance.GetBanClip(emitter.orbitBan) is { keys: [var first, ..] } && new Vector2(first.x, first.z).Length() > 0.5f)
                angles.Add(MathF.Atan2(first.z, first.x) * Angles.ToDegrees);
        }
        if (angles.Count == 0 && Array.Find(efp.emitters, emitter => emitter.orbitRadius > 0.1f) is { } circling) angles.Add(circling.orbitDeg);
        return angles;
    }

    /// <summary>Degrees. The forces of the spear only give way to their own kind.</summary>
    public static float ChooseOptimalOrbitYawDeg(List<QelBuffLayerTag> activePelvisLayers, QelEfpDef newEfp, bool newIsForceGanggi)
    {
        if (activePelvisLayers.Count == 0) return 0;
        var taken = new List<float>();
        foreach (var layer in activePelvisLayers)
            if (layer.inst && (!newIsForceGanggi || layer.isForceGanggi)) layer.inst.AppendLiveOrbitAnglesDeg(layer.baseYawDeg, taken);
        if (taken.Count == 0) return newIsForceGanggi ? 0 : activePelvisLayers.Count * 60 % 360;
        var own = CollectDefOrbitBaseAnglesDeg(newEfp);
        return WidestGap(taken, own.Count > 0 ? own : [-90]);
    }

    /// <summary>The turn in degrees that brings the new angles farthest from the taken ones; the smallest of equal ones.</summary>
    public static float WidestGap(List<float> taken, List<float> own)
    {
        float best = 0, widest = -1;
        for (int yaw = 0; yaw < 360; yaw += Step)
        {
            float gap = 180;
            foreach (float a in taken) foreach (float c in own) gap = MathF.Min(gap, MathF.Abs(Angles.Difference(a, c - yaw)));
            if (gap > widest + BetterBy) (best, widest) = (yaw, gap);
        }
        return best;
    }
}
