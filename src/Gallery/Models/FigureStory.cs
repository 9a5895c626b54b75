/*
 * Plays a fixed scene with one man as a routine that can be started over. Furnish dresses and arms
 * him before Tell starts Story, which walks him in through Walk and then goes through the blows to
 * his death. Play begins the clips and notes each in _act, which the checks read to see how far
 * the story has come.
 */
using Client;

namespace Gallery;

/// <summary>One swordsman from his first step to his last: every clip fades into the next, and the last one stays.</summary>
sealed class FigureStory : ModelStage
{
    /// <summary>
    /// He starts 22 to the side and covers 17 a second, so the walk takes about 1.3 seconds.
    /// </summary>
    const float Reach = 22, Pace = 17;

    Node _man = null!;
    ClipPlayer _player = null!;
    Handle? _story;
    /// <summary>
    /// The last clip begun through Play. CrossFadeQueued goes past it, so a blow stays noted while
    /// he is back in his stance.
    /// </summary>
    string _act = "";

    protected override void Furnish()
    {
        _man = Stand("res/char/china/man_wanderer.bsr", default, 0);
        _player = _man.Need<ClipPlayer>();
        // The loop has no body: it only runs Wear through to its end, and what it yields is not
        // needed.
        foreach (var _ in Wear(_man, "res/item/china/man_item/heavy", "04")) { }
        Hold("res/item/china/weapon/sword_04.bsr");
        Look(new(-2, 8, 0), 52, 9);
        Tell();
        Step("from the start", Tell);
        Check("he strikes", () => _act == "attack01");
        Check("he dies", () => _act == "die");
        // _act says die as soon as the clip begins; this waits until it has ended and the head is
        // down.
        Check("he lies still", () => !_player.IsPlaying && _man.FindDeep("Bip01 Head")!.Position.Y < 4);
    }

    /// <summary>A weapon lies in its socket as it would in the outstretched hand.</summary>
    void Hold(string weapon)
    {
        var model = _man.Need<QelModelMetadata>();
        int socket = Array.FindIndex(model.skeletonBones, b => b.Name == "Bip01 R HandMid");
        var template = Find(weapon);
        // Bones and bind poses share an index. The rotation in the bind pose undoes that of the
        // bone at rest, so the weapon keeps its own direction. If the model is not found, the hand
        // stays empty.
        if (template) template.Instantiate(model.skeletonBones[socket]).LocalRotation = Quaternion.CreateFromRotationMatrix(model.bindposes[socket]);
    }

    void Tell()
    {
        // Without this, two stories would move the same man and fight over his clips.
        _story?.Stop();
        _story = Routines.Start(_player, Story());
    }

    IEnumerator<Wait> Story()
    {
        _man.Position = new(-Reach, 0, 0);
        yield return Wait.For(Walk());
        Play("standbattle", 0.2f);
        _man.LocalAngles = new(0, 20, 0);
        yield return Wait.Seconds(0.6f);
        foreach (string blow in new[] { "attack01", "attack02", "hit" })
        {
            Play(blow, 0.08f);
            // The stance waits for the blow to end, and the pause is half a second longer than the
            // blow, so he is seen in it before the next one.
            _player.CrossFadeQueued("standbattle", 0.2f);
            yield return Wait.Seconds(_player.State(blow)!.Length + 0.5f);
        }
        Play("die", 0.12f);
    }

    IEnumerator<Wait> Walk()
    {
        Play("walk", 0.2f);
        _man.Rotation = Angles.LookRotation(-Vector3.UnitX);
        while (_man.Position.X < 0)
        {
            _man.Position += new Vector3(Pace * Clock.Delta, 0, 0);
            yield return Wait.Frame;
        }
    }

    void Play(string clip, float fade)
    {
        _act = clip;
        // Blows and death must not loop: the queued stance waits for an end, and the last check
        // needs the player to stop. A name without a clip throws here.
        _player.State(clip)!.Loops = clip is "walk" or "standbattle";
        _player.CrossFade(clip, fade);
    }
}
