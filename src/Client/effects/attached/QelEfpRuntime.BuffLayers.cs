/*
 * Brings the buff effects on the player's figure in line with the active buffs by comparing scene
 * nodes with wanted layers. EnsureLoopingBuffEfp collects the nodes by name prefix and ends early
 * when there is nothing to show. Otherwise Reconcile matches them by the key in their
 * QelBuffLayerTag, renews what fits, retires the rest and has AddLayer build what is missing. No
 * list is kept between calls, so a node's name, tag and parent are the record that the next call
 * reads.
 */
namespace Client;

// What the player's buffs show.
public static partial class QelEfpRuntime
{
    const string LayerPrefix = "BuffLayer_", LayerContainer = "QelLoopBuffEfp";

    /// <summary>Brings what is shown in line with the active buffs. Call it whenever one comes, goes or is renewed.</summary>
    public static void EnsureLoopingBuffEfp(QelWorldManager? wm)
    {
        var player = PlayerOf(wm);
        if (!player || !player.Assembler || !wm!.Stats) return;   // on the way into the world: they are asked for again at its end
        var body = player.Node;
        List<Node> shown = [];
        CollectLayers(body, shown);
        var container = body.Find(LayerContainer);
        if (wm.Stats.ActiveBuffs.Count == 0)
        {
            // The layers move to the body before the container is destroyed, or their fade would
            // end with it.
            foreach (var layer in shown) Retire(layer, fadesUnder: body);
            EngineObject.Destroy(container);
            return;
        }
        var wanted = LoopBuffLayerSpec.WantedBy(wm.Stats.ActiveBuffs);
        wanted.RemoveAll(layer => IsRefusedByOption(layer.Path));
        if (wanted.Count == 0)
        {
            // What the options refuse altogether vanishes at once, without a fade.
            foreach (var layer in shown) EngineObject.Destroy(layer);
            EngineObject.Destroy(container);
            return;
        }
        if (!container) container = new(LayerContainer, body);
        Reconcile(player, container, wanted, shown);
    }

    /// <summary>
    /// Searches the whole body, since a layer hangs either in the container or on a bone. It does
    /// not look inside a layer that it has found.
    /// </summary>
    static void CollectLayers(Node node, List<Node> into)
    {
        foreach (var child in node.Children)
        {
            if (!child) continue;
            if (child.Name.StartsWith(LayerPrefix, StringComparison.Ordinal)) into.Add(child);
            else CollectLayers(child, into);
        }
    }

    /// <summary>
    /// The first pass must be complete before anything is added: it fills circling with the orbits
    /// that stay, and new layers choose their angle against those.
    /// </summary>
    static void Reconcile(QelPlayerController player, Node container, List<LoopBuffLayerSpec> wanted, List<Node> shown)
    {
        var kept = new Dictionary<string, QelBuffLayerTag>(StringComparer.OrdinalIgnoreCase);
        List<QelBuffLayerTag> circling = [];
        foreach (var node in shown)
        {
            var tag = node.Get<QelBuffLayerTag>();
            // TryAdd comes last, so a second node with the same key fails here and is retired. The
            // container stays in this case, so a retired layer can fade where it is.
            if (tag && tag.inst && wanted.Exists(layer => layer.Key.Is(tag.layerKey) && IsInPlace(node, layer, player.Assembler))
                && kept.TryAdd(tag.layerKey, tag))
            {
                if (tag.isPelvisOrbit) circling.Add(tag);
            }
            else Retire(node, fadesUnder: null);
        }
        foreach (var layer in wanted)
        {
            // A kept layer only gets a new life span and plays on without a restart.
            if (kept.TryGetValue(layer.Key, out var tag)) tag.inst!.RefreshExpiry(layer.Life);
            else AddLayer(player, container, layer, circling);
        }
    }

    /// <summary>What burned on an empty hand burns on the weapon that the hand has taken since.</summary>
    static bool IsInPlace(Node node, LoopBuffLayerSpec layer, QelCharacterAssembler figure) =>
        layer.Bone.Length == 0
        || figure.GetSkillBoneTransform(layer.Bone, out _, out bool isOnBone) is var bone && (!isOnBone || node.Parent == bone);

    /// <summary>Lets a layer fade, under another node where its own goes; walls stay where they stand.</summary>
    static void Retire(Node node, Node? fadesUnder)
    {
        var tag = node.Get<QelBuffLayerTag>();
        var playing = tag ? tag.inst : null;
        // Without a living effect, or with a fade of 0.05 seconds or less, the node goes at once.
        if (!playing || playing.ConfiguredFadeOutSec <= 0.05f)
        {
            EngineObject.Destroy(node);
            return;
        }
        // Under its old name the next call would collect the node again and, finding no tag,
        // destroy it in the middle of its fade.
        node.Name = "FadingBuffLayer";
        if (tag!.isWallLayer) node.SetParent(null);
        else if (fadesUnder) node.SetParent(fadesUnder);
        EngineObject.Destroy(tag);
        playing.BeginFadeOut(playing.ConfiguredFadeOutSec);
    }

    static void AddLayer(QelPlayerController player, Node container, LoopBuffLayerSpec layer, List<QelBuffLayerTag> circling)
    {
        var figure = player.Assembler;
        var (parent, place, isOnBone) = (container, Vector3.Zero, false);
        if (layer.Bone.Length > 0)
        {
            // If the figure lacks the bone, the place is still used, but as a position within the
            // container.
            var bone = figure.GetSkillBoneTransform(layer.Bone, out place, out isOnBone);
            if (isOnBone) parent = bone;
        }
        else if (layer.IsAtPelvis) place = figure.GetPelvisLocalPosition();

        var node = new Node(layer.Name, parent) { LocalPosition = place + layer.Offset };
        if (isOnBone && layer.Bone.Is("ai_end") && figure.TryGetBowLimbs(out var lower, out var upper)) StretchAlong(node, lower, upper);
        bool isAtPelvis = layer.IsAtPelvis || layer.Bone.Trim().ToLowerInvariant() is "bip01" or "bip01 pelvis";
        // The container does not follow the hips as clips move them, so an anchor does. It gets
        // the offset alone because it adds the hip position itself.
        if (isAtPelvis && !isOnBone) node.Add<QelPelvisFollowAnchor>().Init(figure, layer.Offset);

        var tag = node.Add<QelBuffLayerTag>();
        tag.layerKey = layer.Key;
        tag.isForceGanggi = layer.IsForceGanggi;
        tag.isWallLayer = layer.IsWall;
        // Layers in the container circle if they sit at the hips or higher than 4 units; those on
        // a bone keep the bone's direction.
        tag.isPelvisOrbit = !isOnBone && (isAtPelvis || place.Y > 4);
        if (tag.isPelvisOrbit)
        {
            // The layer joins circling only after its angle is chosen, so it is not measured
            // against itself. With one live effect at 0 degrees and a new one that also begins at
            // 0, the turn is 180.
            tag.baseYawDeg = OrbitYaw.ChooseOptimalOrbitYawDeg(circling, layer.Effect, layer.IsForceGanggi);
            node.LocalRotation = Angles.Yaw(tag.baseYawDeg);
            circling.Add(tag);
        }
        tag.inst = node.Add<QelEfpGraphInstance>();
        tag.inst.Init(layer.Effect, layer.Color, layer.Life, loop: true, layer.Scale, attachToBone: isOnBone, radiusMult: layer.Radius);
        if (layer.FadeInMs > 0 || layer.FadeOutMs > 0) tag.inst.SetFadeMs(layer.FadeInMs, layer.FadeOutMs);
    }

    /// <summary>What was made to lie along a blade lies along something longer.</summary>
    static void StretchAlong(Node node, Vector3 from, Vector3 to)
    {
        const float BladeLength = 9;
        (node.Position, node.Rotation) = ((from + to) * 0.5f, Angles.LookRotation(to - from));
        // Limbs 18 units apart give a length of 18 / 9 = 2. The node's centre now lies midway
        // between them, in place of the position it was made with.
        node.LocalScale = new(1, 1, Vector3.Distance(from, to) / BladeLength);
    }
}
