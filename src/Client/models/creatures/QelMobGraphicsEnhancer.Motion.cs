/*
 * Lays small movements over the pose of the clips, late in each frame. BeginMotion finds the bones
 * once by their names and must run before LateTick has anything to move. LateTick then measures
 * speed and turning in each frame, but calls Stir, and through it Breathe, Look and Sway, only
 * when there is a pose worth changing. Time from skipped frames gathers in _still, so waves and
 * easing advance by the whole time passed. Bones are turned through BoneMotionSlot, which keeps
 * turns from piling up.
 */
namespace Client;

// What clips leave out: breath, a lean into turns, a look at the player, and tails and wings that follow. Added to the pose that the clips have set.
public sealed partial class QelMobGraphicsEnhancer
{
    const int MostTails = 6, MostWings = 6;
    /// <summary>
    /// SeenWithin is measured flat from the camera, and bosses move beyond it too.
    /// </summary>
    const float TooFast = 220, SeenWithin = 240;

    /// <summary>A bone that is turned a little in each frame. Where no clip turns it back, the last turn is taken off first.</summary>
    struct BoneMotionSlot
    {
        /// <summary>
        /// Null if the model has no such bone; Turn then does nothing, so the neck needs no check.
        /// </summary>
        public Node? bone;
        Quaternion _before, _after;
        bool _hasLast;

        public void Turn(float pitch, float yaw, float roll)
        {
            if (!bone) return;
            var now = bone.LocalRotation;
            // An unchanged rotation means that no clip has set the bone since. A turn of 5 degrees
            // followed by one of 6 must give 6, not 11.
            if (_hasLast && now == _after) now = _before;
            (_before, _after, _hasLast) = (now, now * Angles.Euler(pitch, yaw, roll), true);
            bone.LocalRotation = _after;
        }
    }

    /// <summary>
    /// Breath multiplies this first scale of the spine, never the current one, or the chest would
    /// drift in size.
    /// </summary>
    Vector3 _prevPosWS, _spineBaseLocalScale;

    /// <summary>Seconds since the bones moved last: not every frame has a new pose.</summary>
    float _still;
    float _prevYawDeg, _smoothTurnRate, _headYawCur, _headPitchCur, _idleLookSeed;

    /// <summary>How far each wave has come. Their pace changes, and a pace times the clock would make them jump.</summary>
    double _breathWave, _tailWave, _wingWave;
    BoneMotionSlot _headSlot, _neckSlot, _spineSlot;
    /// <summary>
    /// Arrays and not lists: Turn must change the slot in place, and a list would hand out a copy
    /// of the struct.
    /// </summary>
    BoneMotionSlot[] _tailSlots = [], _wingSlots = [];

    /// <summary>
    /// Place and heading are noted so that the first frame sees no jump. The seed sets idle glances
    /// out of step: Id 1000 gives 3 * 0.031 = 0.093.
    /// </summary>
    void BeginMotion()
    {
        (_prevPosWS, _prevYawDeg, _idleLookSeed) = (Node.Position, Node.WorldAngles.Y, Id % 997 * 0.031f);
        List<BoneMotionSlot> tails = [], wings = [];
        DiscoverMotionBones(Node, tails, wings);
        (_tailSlots, _wingSlots) = ([.. tails], [.. wings]);
    }

    /// <summary>
    /// Goes depth first, so a tail's root comes before its tip, which Sway needs for its wave. The
    /// first match keeps head, neck and spine, and a bone fills one slot at most.
    /// </summary>
    void DiscoverMotionBones(Node parent, List<BoneMotionSlot> tails, List<BoneMotionSlot> wings)
    {
        foreach (var bone in parent.Children)
        {
            string name = bone.Name.ToLowerInvariant();
            if (!_headSlot.bone && (name.EndsWith("head") || name.Contains("bip01 head") || name.Contains("bip02 head"))) _headSlot.bone = bone;
            else if (!_neckSlot.bone && (name.EndsWith("neck") || name.EndsWith("neck1") || name.Contains("bip01 neck")
                || name.Contains("bip02 neck")))
                _neckSlot.bone = bone;
            else if (!_spineSlot.bone && (name.Contains("spine1") || name.EndsWith("spine")))
                (_spineSlot.bone, _spineBaseLocalScale) = (bone, bone.LocalScale);
            else if (name.Contains("tail") && tails.Count < MostTails) tails.Add(new() { bone = bone });
            else if ((name.Contains("wing") || name.Contains("mane") || name.Contains("hair")) && wings.Count < MostWings)
                wings.Add(new() { bone = bone });
            DiscoverMotionBones(bone, tails, wings);
        }
    }

    /// <summary>
    /// Eases by a share that depends on time, not on the number of frames: at rate 7, 0.1 seconds
    /// cover about half the way, in one step or in two.
    /// </summary>
    static float Towards(float from, float to, float rate, float seconds) => from + (to - from) * (1 - MathF.Exp(-rate * seconds));

    protected override void LateTick()
    {
        float dt = Clock.Delta;
        if (!_initialized || dt <= 0.0001f) return;
        var here = Node.Position;
        float yaw = Node.WorldAngles.Y, speed = Vector3.Distance(here, _prevPosWS) / dt;
        if (speed > TooFast) speed = 0;   // it was set elsewhere
        _smoothTurnRate = Towards(_smoothTurnRate, Math.Clamp(Angles.Difference(_prevYawDeg, yaw) / dt, -220, 220), 7, dt);
        (_prevPosWS, _prevYawDeg) = (here, yaw);
        _still += dt;
        // Returning here leaves _still growing, so the next stir makes up for the frames left out.
        if (_clips && !_clips.HasNewPose || !_isUniqueBoss && IsFarAway(here)) return;
        // Pets and others without a monster AI always stir. The dead and the frozen don't, yet
        // their time is dropped below, so they don't leap ahead when they wake.
        if (!_mobAi || !_mobAi.IsDead && _mobAi.ActiveStatusEffect is not ("freeze" or "stone")) Stir(speed);
        _still = 0;
    }

    void Stir(float speed)
    {
        bool isEngaged = _mobAi && _mobAi.IsEngaged;
        if (_spineSlot.bone) Breathe(isEngaged, speed);
        if (_headSlot.bone) Look(isEngaged);
        Sway(speed);
    }

    static bool IsFarAway(Vector3 here)
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        return camera && FlatWay.Distance(camera.Node.Position, here) > SeenWithin;
    }

    void Breathe(bool isEngaged, float speed)
    {
        // Radians per second: an ordinary creature takes a breath in about 2.7 seconds at rest and
        // 1.7 in a fight.
        _breathWave += _still * (isEngaged ? _isUniqueBoss ? 3.2 : 3.7 : _isUniqueBoss ? 1.85 : 2.35);
        float breath = (isEngaged ? 0.03f : 0.02f) * (float)Math.Sin(_breathWave + _breathPhase);
        _spineSlot.bone!.LocalScale = _spineBaseLocalScale * new Vector3(1 + breath, 1 + 0.45f * breath, 1 + breath);
        // Called with 0 as well, to take off the last lean where no clip does. Turning at 100
        // degrees per second leans 5.5; the limit is met at about 136.
        _spineSlot.Turn(0, 0, speed > 3 && MathF.Abs(_smoothTurnRate) > 8 ? Math.Clamp(-0.055f * _smoothTurnRate, -7.5f, 7.5f) : 0);
    }

    /// <summary>At the player while it fights, else at this and that.</summary>
    void Look(bool isEngaged)
    {
        float yaw = 0, pitch = 0;
        var world = QelWorldManager.Instance;
        if (isEngaged && world && world.PlayerCtrl)
        {
            var way = world.PlayerCtrl.Node.Position + new Vector3(0, 10, 0) - _headSlot.bone!.Position;
            if (way.Length() is > 4 and < 240)
            {
                way = Node.DirectionToLocal(Vector3.Normalize(way));
                // Without its sign, Z treats a player behind like one in front, so the head never
                // tries to turn right round. The 0.15 keeps the angle calm when Z is near zero.
                yaw = Math.Clamp(MathF.Atan2(way.X, MathF.Abs(way.Z) + 0.15f) * Angles.ToDegrees * 0.55f, -20, 20);
                pitch = Math.Clamp(-18 * way.Y, -12, 12);
            }
        }
        else
        {
            double now = Clock.Now;
            yaw = (float)(8.5 * Math.Sin(0.72 * now + _idleLookSeed) + 3 * Math.Sin(1.48 * now + 2.1 * _idleLookSeed));
            pitch = (float)(3.5 * Math.Sin(0.55 * now + 1.7 * _idleLookSeed));
        }
        (_headYawCur, _headPitchCur) = (Towards(_headYawCur, yaw, 5.5f, _still), Towards(_headPitchCur, pitch, 5.5f, _still));
        // Head and neck share the yaw: 20 degrees become 13 and 7.
        _headSlot.Turn(_headPitchCur, 0.65f * _headYawCur, 0);
        _neckSlot.Turn(0.45f * _headPitchCur, 0.35f * _headYawCur, 0);
    }

    void Sway(float speed)
    {
        float wider = Math.Clamp(0.18f * speed, 0, 8.5f);
        _tailWave += _still * (2.6f + Math.Clamp(0.08f * speed, 0, 3.5f));
        _wingWave += _still * (2.2f + Math.Clamp(0.06f * speed, 0, 2.5f));
        for (int i = 0; i < _tailSlots.Length; i++)
        {
            // Each further bone swings wider and 0.75 radians later, so the wave runs down the
            // tail. The first swings 2.7 degrees at rest, the sixth up to 18.4 at speed.
            float angle = (0.65f + 0.16f * i) * (wider + 4.2f) * (float)Math.Sin(_tailWave + _breathPhase - 0.75 * i);
            _tailSlots[i].Turn(0, angle, 0.25f * angle);
        }
        for (int i = 0; i < _wingSlots.Length; i++)
        {
            float angle = 3.2f * (float)Math.Sin(_wingWave + _breathPhase + 0.55 * i);
            _wingSlots[i].Turn(0.5f * angle, 0, angle);
        }
    }
}
