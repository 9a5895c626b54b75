namespace Client;

/// <summary>A lasting effect that a buff wants to see on the player.</summary>
sealed record LoopBuffLayerSpec(string Key, string Name, QelEfpDef Effect, string Path, Color Color, float Life)
{
    public string Bone { get; init; } = "";
    public Vector3 Offset { get; init; }
    public float Scale { get; init; } = 1;
    public float Radius { get; init; } = 1;
    public int FadeInMs { get; init; }
    public int FadeOutMs { get; init; }

    /// <summary>Circles the hips, whatever its bone.</summary>
    public bool IsAtPelvis { get; init; }

    public bool IsForceGanggi => Path.Has("cold_ganggi_keep") || Path.Has("fire_ganggi_keep");
    public bool IsWall => Path.Has("bingbyeok_keep") || Path.Has("hwabyeok_keep");

    /// <summary>What the newest six buffs with something to show want to see. The same effect on the same bone appears once.</summary>
    public static List<LoopBuffLayerSpec> WantedBy(List<QelActiveBuff> buffs)
    {
        var plan = new Plan();
        for (int i = buffs.Count - 1, shown = 0; i >= 0 && shown < MostBuffs; i--) if (plan.Add(buffs[i])) shown++;
        return plan.Layers;
    }

    const int MostBuffs = 6;

    sealed class Plan
    {
        public readonly List<LoopBuffLayerSpec> Layers = [];
        readonly HashSet<string> _placed = new(StringComparer.OrdinalIgnoreCase);

        /// <summary>Whether the buff has something to show, also when another one shows it already.</summary>
        public bool Add(QelActiveBuff buff)
        {
            if (buff.skillId is ItemBuffs.Speed or ItemBuffs.GreatSpeed) return !buff.isPaused && AddDrug(buff);
            if (buff.Skill is not { } skill || skill.subKind.Is("trap")) return false;
            bool hasEvents = false;
            for (int i = 0; i < skill.effectEvents.Length; i++) hasEvents |= AddEvent(buff, skill, i);
            return hasEvents || AddBuffEffect(buff, skill);
        }

        bool AddDrug(QelActiveBuff buff)
        {
            char kind = buff.skillId == ItemBuffs.GreatSpeed ? 'b' : 'a';
            return Place(buff, $"skill/china/lightning_gyeonggong_keep_{kind}.efp", "", "BuffLayer_SpeedDrug_" + char.ToUpperInvariant(kind),
                new(0.45f, 0.9f, 1), layer => layer with { FadeInMs = 120, FadeOutMs = 260 }) == Placed.New;
        }

        bool AddEvent(QelActiveBuff buff, QelSkillDef skill, int index)
        {
            var ev = skill.effectEvents[index];
            bool lasts = ev.phase.Is("ACT_L") || ev.phase.Is("ACT_OL");
            if (!lasts || ev.efpPath.Length == 0 || ev.efpPath.Has("special_force")) return false;
            bool isShield = ev.efpPath.Has("sword_shield_keep") || ev.efpPath.Has("spear_shield_keep");
            bool isBarrier = ev.efpPath.Has("wizard_earth_barrier_keep");
            float scale = ev.scale > 0.05f ? ev.scale : 1;
            return Place(buff, ev.efpPath, ev.startBone, $"BuffLayer_{skill.baseCode}_{index}", ColorOf(skill), layer => layer with
            {
                Bone = isBarrier ? "Bip01" : ev.startBone,
                Offset = isBarrier ? default : new(ev.offX, ev.offY, ev.offZ),
                Scale = isShield && scale == 1 ? 0.84f : scale,
                Radius = isShield ? 1.75f : 1,
                FadeInMs = ev.fadeInMs,
                FadeOutMs = ev.fadeOutMs,
                IsAtPelvis = isBarrier,
            }) != Placed.Not;
        }

        bool AddBuffEffect(QelActiveBuff buff, QelSkillDef skill)
        {
            string path = skill.buffEfp;
            if (path.Length == 0 || path.Has("special_force") || path.Has("water_harmony_keep")) return false;
            return Place(buff, path, "", "BuffLayer_" + skill.baseCode, ColorOf(skill), layer =>
            {
                bool circles = Array.Exists(layer.Effect.emitters, emitter => emitter.orbitBan.Contains("bang", StringComparison.Ordinal));
                return layer with { Bone = circles ? "Bip01" : "", IsAtPelvis = circles, Scale = path.Has("sword_shield_keep") ? 0.72f : 1 };
            }) != Placed.Not;
        }

        static Color ColorOf(QelSkillDef skill) => QelVfxPlayer.ParseHexColor(skill.castColorHex, new(0.45f, 0.85f, 1));

        enum Placed { Not, Before, New }

        Placed Place(QelActiveBuff buff, string path, string bone, string name, Color color, Func<LoopBuffLayerSpec, LoopBuffLayerSpec> finish)
        {
            string spot = $"{path}|{bone}";
            if (_placed.Contains(spot)) return Placed.Before;
            if (QelWorldDatabase.Instance.GetEfp(path) is not { emitters.Length: > 0 } effect) return Placed.Not;
            _placed.Add(spot);
            Layers.Add(finish(new($"{buff.skillId}|{spot}", name, effect, path, color, MathF.Max(buff.remainingSec, 1))));
            return Placed.New;
        }
    }
}
