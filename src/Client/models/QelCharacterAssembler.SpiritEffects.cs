/*
 * Hangs looping lights on an awakened figure and adds dust and more light while it runs in flight.
 * One list holds the lasting lights, the other those of the run. SyncZuzazoRunVfx starts a run
 * only while the first list has entries, so SpawnZuzazoAwakenedEfxs has to come before it.
 * ClearZuzazoEfxs ends both sets.
 */
namespace Client;

// Lights on an awakened spirit, and the dust that it throws up as it runs.
public sealed partial class QelCharacterAssembler
{
    const string SpiritEffects = "system/avatar_zuzazo01_skill01_";

    static readonly Vector3 BehindHeels = new(0, 2, 11);

    readonly List<Node> _zuzazoLoopEfxs = [], _zuzazoRunEfxs = [];
    bool _zuzazoRunVfxActive;

    /// <summary>
    /// Read at each spawn, so _zuzazoIsYellow must be set before the effects are made.
    /// </summary>
    Color SpiritTint => _zuzazoIsYellow ? new(1, 0.8f, 0.22f, 0.95f) : new(1, 0.24f, 0.3f, 0.95f);

    void SpawnZuzazoAwakenedEfxs()
    {
        AttachLoop("body01", "Bip01", 1);
        AttachLoop("keep01", "", 1);
        AttachLoop("keep02", LeftSocket, 0.85f);
        AttachLoop("keep02", RightSocket, 0.85f);

        void AttachLoop(string name, string bone, float scale)
        {
            var effect = HangOn(name, FirstBone(bone), Vector3.Zero, ForEver, scale);
            if (effect) _zuzazoLoopEfxs.Add(effect);
        }
    }

    /// <summary>May be called in every frame.</summary>
    public void SyncZuzazoRunVfx(bool isFlyingRun)
    {
        bool isWanted = isFlyingRun && _charRoot && _zuzazoLoopEfxs.Count > 0;
        // Only a change gets past here; otherwise a call in every frame would spawn the dust again
        // and again.
        if (isWanted == _zuzazoRunVfxActive) return;
        ClearZuzazoRunEfxs();
        if (!_charRoot) return;
        // This burst comes at the start of a run and also at its end. It is in no list, so
        // clearing the run does not cut it short.
        HangOn("dust01", _charRoot, BehindHeels, 1.2f, loops: false);
        if (!isWanted) return;
        _zuzazoRunVfxActive = true;
        foreach (var (name, place) in new[] { ("dust02", BehindHeels), ("keep03", Vector3.Zero) })
        {
            var effect = HangOn(name, _charRoot, place, ForEver);
            if (effect) _zuzazoRunEfxs.Add(effect);
        }
    }

    Node? HangOn(string name, Node parent, Vector3 place, float seconds, float scale = 1, bool loops = true)
    {
        var effect = QelEfpRuntime.SpawnPhaseEfpHandle(SpiritEffects + name + ".efp", parent.PointToWorld(place), parent.Rotation, SpiritTint,
            seconds, parent, scale, attachToBone: true, loopUntilExpiry: loops);
        if (!effect) return null;
        // Spawning took a place in the world; from here on the place is relative to the parent,
        // without a turn of its own.
        effect.SetLocalPose(place, Quaternion.Identity);
        effect.SetLayerDeep(_charRoot.Layer);
        return effect;
    }

    void ClearZuzazoRunEfxs()
    {
        DestroyAll(_zuzazoRunEfxs);
        // The flag must fall together with the effects, or the next run would pass for one already
        // shown and get none.
        _zuzazoRunVfxActive = false;
    }

    void ClearZuzazoEfxs()
    {
        DestroyAll(_zuzazoLoopEfxs);
        ClearZuzazoRunEfxs();
    }
}
