/*
 * Turns file names into sounds at the player's effects level. Sfx looks a name up, Play sets the
 * channel's pitch and starts the clip, and TryPlayRandomInTiers draws one of several names before
 * it hands over to Play. PlaySfx goes its own way and leaves the pitch as it is. The named methods
 * further down only fix file, volume and pitch for one occasion.
 */
namespace Client;

// Short sounds: how one is played or chosen, and those with a name of their own.
public sealed partial class QelAudioManager
{
    /// <summary>
    /// Compared with the effects level alone, before the volume of the single sound is multiplied
    /// in.
    /// </summary>
    const float Inaudible = 0.001f;

    static AudioClip? Sfx(string? name) => QelDatabase.Instance.Catalog.GetSfx(name);

    /// <summary>At the pitch that the last sound left behind. A name that is empty or unknown is silent.</summary>
    public void PlaySfx(string wavFilename, float volumeScale)
    {
        if (Effects > Inaudible && Sfx(wavFilename) is { } sound) _sfxSource.PlayOnce(sound, Effects * volumeScale);
    }

    public void PlaySfxPitch(string wavFilename, float volumeScale, float pitchMin, float pitchMax) =>
        Play(_sfxSource, Sfx(wavFilename), volumeScale, pitchMin, pitchMax);

    /// <summary>
    /// True only if the clip was started. A refused sound leaves the channel's pitch untouched.
    /// </summary>
    bool Play(AudioSource channel, AudioClip? sound, float volumeScale, float pitchMin, float pitchMax)
    {
        if (sound == null || Effects <= Inaudible || (channel == _voiceSource && !VoiceEnabled)) return false;
        // Without a real range the pitch is 1, not pitchMin: bounds of 1.2 and 1.2 also play at 1.
        channel.Pitch = pitchMin < pitchMax ? Rng.Range(pitchMin, pitchMax) : 1;
        channel.PlayOnce(sound, Effects * volumeScale);
        return true;
    }

    /// <summary>One of the sounds that exist, each as likely. Later tiers count only where nothing of the earlier ones exists.</summary>
    bool TryPlayRandomInTiers(AudioSource channel, float volumeScale, float pitchMin, float pitchMax, params ReadOnlySpan<string[]> tiers)
    {
        foreach (string[] tier in tiers)
        {
            int count = 0;
            AudioClip? chosen = null;
            // Draws evenly in one pass without a list of what exists. The first existing sound is
            // always taken, the second replaces it with a chance of 1/2, the third with 1/3, so of
            // three each ends up with 1/3. Missing names do not raise count.
            foreach (string name in tier) if (Sfx(name) is { } sound && Rng.Range(0, ++count) == 0) chosen = sound;
            // The first tier with an existing sound ends the search, even if Play then refuses
            // because effects are muted.
            if (chosen != null) return Play(channel, chosen, volumeScale, pitchMin, pitchMax);
        }
        return false;
    }

    /// <summary>
    /// Only the first name is checked; the substitute may be missing too, and is then silent.
    /// </summary>
    static string Existing(string name, string otherwise) => Sfx(name) != null ? name : otherwise;

    // Interface
    public void PlayUiClick() => PlaySfx("uibutton_a.wav", 0.9f);
    public void PlayUiHover() => PlaySfx("uibutton_b.wav", 0.55f);
    public void PlayUiOpen() => PlaySfx("uiwinopen.wav", 0.85f);
    public void PlayUiClose() => PlaySfx("uiwinclose.wav", 0.85f);
    public void PlayUiError() => PlaySfx("error.wav", 0.9f);
    public void PlayBiff() => PlaySfx("biff.wav", 0.85f);
    public void PlayQuestOpen() => PlaySfx("questopen.wav", 0.85f);
    public void PlayGateIn() => PlaySfx("gatein.wav", 0.85f);
    public void PlayStallOpen() => PlaySfx(Existing("obj_boxopen.wav", "uiwinopen.wav"), 0.82f);
    public void PlayAlarmSound() => PlaySfx(Existing("alarm_sound.wav", "biff.wav"), 0.92f);
    public void PlayCountdownTick() => PlaySfx(Existing("countstart.wav", "uibutton_a.wav"), 0.86f);

    public void PlayNoticeBanner(bool isUnique)
    {
        // Existing is not used here because the substitute has a volume of its own, 0.92 instead
        // of 0.9.
        if (!isUnique) PlaySfx("questopen.wav", 0.78f);
        else if (Sfx("alarm_sound.wav") != null) PlaySfx("alarm_sound.wav", 0.9f);
        else PlaySfx("biff.wav", 0.92f);
    }

    // Alchemy and sockets
    public void PlayAlchemyUse() => PlaySfx("elixir_use.wav", 0.65f);
    public void PlayAlchemySuccess() => PlaySfx("elixir_suc.wav", 1);
    public void PlayAlchemyFailure() => PlaySfx("elixir_fail.wav", 1);
    public void PlayAlchemyDestroy() => PlaySfx("elixir_des.wav", 1);
    public void PlaySocketPunch() => PlaySfx("socket_add.wav", 0.85f);
    public void PlaySocketInsert() => PlaySfx("socket_magic.wav", 0.92f);
    public void PlaySocketRemove() => PlaySfx("socket_destroy.wav", 0.9f);

    // The player's state
    public void PlayPotionDrink() => PlaySfxPitch("itpotiondrink.wav", 0.85f, 0.97f, 1.03f);
    /// <summary>
    /// The bounds 1 and 1 bring the shared channel back to normal pitch, which PlaySfx would leave
    /// at, say, 1.03 after a potion.
    /// </summary>
    public void PlayLevelUp() => PlaySfxPitch("itlevelup.wav", 0.95f, 1, 1);
    public void PlayRevive() => PlaySfxPitch("itrevive.wav", 0.92f, 1, 1);
    public void PlayBerserkReady() => PlaySfxPitch("hyanget.wav", 0.85f, 1, 1);
    public void PlayBerserkActivate() => PlaySfxPitch("hwanchange.wav", 0.95f, 1, 1);
    public void PlayBerserkEnd() => PlaySfxPitch("hwanreturn.wav", 0.85f, 1, 1);
    public void PlayBuffExpire() => PlaySfxPitch("buf_disappear.wav", 0.65f, 0.98f, 1.02f);
    /// <summary>
    /// Unlike PlayBuffExpire, this has a substitute file but does not set the pitch.
    /// </summary>
    public void PlayBuffDisappear() => PlaySfx(Existing("buf_disappear.wav", "uibutton_b.wav"), 0.72f);
}
