/*
 * Fades tints of graphics: Start lists a fade, and State's Step moves the listed ones on in each
 * LateTick until they are over or their graphic is gone.
 */
namespace Engine;

/// <summary>Colours that change over a moment. Only what is changing costs anything.</summary>
static class TintFades
{
    struct Fade
    {
        public Graphic Graphic;
        public Color From, To;
        public double Start, Length;
    }

    sealed class State
    {
        public readonly List<Fade> Running = [];

        public State() => Loop.On(Phase.LateTick, Step);

        void Step()
        {
            for (int i = Running.Count - 1; i >= 0; i--)
            {
                var fade = Running[i];
                float share = (float)((Clock.UnscaledNow - fade.Start) / fade.Length);
                if (fade.Graphic) fade.Graphic.Tint = Color.Lerp(fade.From, fade.To, share);
                if (share < 1 && fade.Graphic) continue;
                // The last entry fills the gap. Going backwards, it has had its step already.
                Running[i] = Running[^1];
                Running.RemoveAt(Running.Count - 1);
            }
        }
    }

    public static void Start(Graphic graphic, Color to, double seconds)
    {
        var running = HostState<State>.Value.Running;
        // An older fade would write the same tint; the new one starts from wherever that had come.
        for (int i = running.Count - 1; i >= 0; i--) if (ReferenceEquals(running[i].Graphic, graphic)) running.RemoveAt(i);
        // This also keeps a zero Length out of the division in Step.
        if (seconds <= 0) graphic.Tint = to;
        else if (graphic.Tint != to)
            running.Add(new() { Graphic = graphic, From = graphic.Tint, To = to, Start = Clock.UnscaledNow, Length = seconds });
    }
}
