/*
 * Shows one status on a body and removes its own node when that ends. Init takes the look from
 * StatusLook, fits it to the measured body and plays the effect; if none plays and the options do
 * not refuse it, a model or a disc becomes _ring. Tick counts _rem down and turns _ring until time
 * runs out, the monster dies or the host is gone. Types are compared in small letters, so a key
 * should pass through KeyOf before Init.
 */
namespace Client;

/// <summary>A bad status on a body, as long as it lasts and the body lives. Where an effect is missing, a disc of light stands in.</summary>
public sealed class QelMonsterStatusVfxBehaviour : Component
{
    const float TurnSpeed = 140;   // degrees per second

    [AllowNull] Node _host;
    Node? _ring;
    QelMonsterAI? _mob;
    float _rem;
    string _type = "";

    /// <summary>The effect of a status, or null. The key is compared as it is.</summary>
    public static string? MapStatusToEfp(string? t) => t == null ? null : StatusLook.Of(t).Effect;

    /// <summary>The same in any case, with spaces around.</summary>
    public static string? MapStatusToEfpPublic(string? t) => MapStatusToEfp(KeyOf(t));

    /// <summary>
    /// Null becomes an empty key, and " Stun " becomes "stun".
    /// </summary>
    internal static string KeyOf(string? t) => t?.Trim().ToLowerInvariant() ?? "";

    internal static bool IsShown(string key) => key is not ("knockdown" or "knockback");

    public void Init(Node? host, QelMonsterAI? mobOrNull, string type, float dur)
    {
        (_host, _mob, _type, _rem) = (host, mobOrNull, type, dur);
        // The time is already set at this point, so a node with nothing to show still runs out and
        // removes itself.
        if (!IsShown(type)) return;
        var look = StatusLook.Of(type);
        var (top, size) = Measure();
        var (height, scale) = look.Fit(top, size);
        // Only monsters get a head anchor. Without one the effect is spawned on this node at the
        // fitted height.
        var head = _mob && look.Place == StatusPlace.Overhead ? HeadAnchor.On(_mob.Node, Node) : null;
        if (head ? head.Play(look, dur) : QelEfpRuntime.SpawnPhaseEfp(look.Effect, Node.Position + new Vector3(0, height, 0), Quaternion.Identity,
            look.Color, dur, Node, scale, loopUntilExpiry: true)) return;
        if (QelEfpRuntime.IsRefusedByOption(look.Effect)) return;
        _ring = AddModel(look.Color);
        if (!_ring) _ring = AddDisc(look.Color);
    }

    /// <summary>The height over the head, and how much larger than a man it is.</summary>
    (float Top, float Size) Measure()
    {
        var body = _host ? _host.Get<Collider>() : null;
        float height = body ? body.Bounds.Size.Y : 0;
        // A collider 24.75 high gives a top of 26.25 and a size of 24.75 / 16.5 = 1.5. Without a
        // monster the size stays 1. A height of 4 or less is not used.
        if (height > 4) return (Math.Clamp(height + 1.5f, 14.5f, 34), _mob ? Math.Clamp(height / 16.5f, 0.85f, 2.25f) : 1);
        // Here the scale of the monster's kind decides; 0.1 or less, as when there is no
        // definition, counts as 1.
        return (17.5f, ScaleOfKind is > 0.1f and var scale ? Math.Clamp(scale, 0.85f, 2.1f) : 1);
    }

    float ScaleOfKind => _mob ? _mob.Def?.scale ?? 0 : 0;

    Node? AddModel(Color color)
    {
        (string path, float scale) = _type switch
        {
            "freeze" => ("res/fx_bms/byuk-ice-a.bms", 0.58f),
            "frostbite" => ("res/fx_bms/byuk-ice-a.bms", 0.38f),
            "burn" => ("res/fx_bms/fire-ball.bms", 0.72f),
            _ => ("", 0),
        };
        var template = QelDatabase.Instance.Catalog.GetModelPrefab(path);
        // Null sends Init on to the disc.
        if (!template) return null;
        var body = template.Instantiate(Node);
        QelEfpRuntime.StripColliders(body);
        body.SetLocalPose(new(0, 1.5f, 0), Quaternion.Identity, new(scale));
        QelEfpRuntime.ApplyEfpMaterialRecursive(body, QelEfpRuntime.MakeEfpMaterial(null, color, additive: true), castShadows: false);
        return body;
    }

    Node AddDisc(Color color)
    {
        // Over the head the disc is smaller and hangs at 18.5; the others lie wide, just above the
        // ground.
        bool isOverhead = _type is "stun" or "sleep" or "fear" or "panic" or "charm" or "blind" or "darkness";
        string picture = _type switch
        {
            "shock" => "vfx/lightning5",
            "poison" or "disease" => "vfx/ouras_hue",
            "charm" => "vfx/twincle_01",
            _ => "vfx/circle_double",
        };
        var texture = QelEfpRuntime.ResolveVfxTexture(picture);
        if (!texture) texture = QelEfpRuntime.ResolveVfxTexture("vfx/circle_double");
        var disc = LightQuad.Make("StatusDisc", Node, new(isOverhead ? 8.5f : 13),
            QelEfpRuntime.MakeEfpMaterial(texture, color, additive: true, 1.45f));
        disc.SetLocalPose(new(0, isOverhead ? 18.5f : 0.7f, 0), LightQuad.Lying);
        return disc;
    }

    protected override void Tick()
    {
        _rem -= Clock.Delta;
        // Multiplying from the left turns the ring about the upright axis, even though the disc
        // itself lies flat. Ice and stone stand still.
        if (_ring && _type is not ("freeze" or "stone")) _ring.Rotation = Angles.Yaw(TurnSpeed * Clock.Delta) * _ring.Rotation;
        if (_host && !(_mob && _mob.IsDead) && _rem > 0) return;
        // The burst needs the host's position, so it is left out when the host is gone.
        if (_host) PlayEnd();
        QelEfpRuntime.DestroyCarrier(Node);
    }

    /// <summary>Ice and stone burst.</summary>
    void PlayEnd()
    {
        (string effect, Color color, float life) = _type switch
        {
            "freeze" => ("battle/status_bad_icing_off.efp", new Color(0.45f, 0.88f, 1), 1.35f),
            "stone" => ("battle/status_bad_stone_off.efp", new Color(0.75f, 0.72f, 0.65f), 1.15f),
            _ => default,
        };
        // The default tuple has no effect name, so other statuses end without a burst.
        if (effect == null) return;
        // A kind of scale 2 bursts at 1.8, one of scale 3 at the limit of 2.
        float scale = _mob && _mob.Def is { } def ? Math.Clamp(def.scale * 0.9f, 0.85f, 2) : 0.9f;
        // No parent is passed, because this node is destroyed right afterwards and the burst has
        // to outlast it.
        QelEfpRuntime.SpawnPhaseEfp(effect, _host.Position, Quaternion.Identity, color, life, scaleMult: scale);
    }
}
