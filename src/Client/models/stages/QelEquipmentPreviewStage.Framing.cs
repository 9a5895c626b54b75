namespace Client;

// The picture in the mall: whatever is shown stays whole in it, turned any way, at every moment of its movement.
public sealed partial class QelEquipmentPreviewStage
{
    const float MallView = 33, Nearest = 14;
    const float UnderButtons = 0.1f;   // of the picture's height
    const float Filled = 0.92f;   // of the rest: who flies still rises a little
    const int Moments = 12;

    Node? _framed;
    Vector2 _view, _wantedView;   // how high the eye is, and how far away

    void Frame(Node model)
    {
        float below = Filled * MathF.Tan(MallView / 2 * Angles.ToRadians), above = below * (1 - 2 * UnderButtons), aside = below * _cam.Aspect;
        float high = float.MinValue, deep = float.MinValue, wide = 0;
        var axis = _turntableRoot.Position;
        List<ClipPlayer> players = [];
        List<SkinnedRenderer> bodies = [];
        model.Collect(players);
        model.Collect(bodies);
        for (int i = 0; i < Moments; i++)
        {
            foreach (var player in players) player.SampleAt((float)i / Moments);
            foreach (var body in bodies) if (body.Mesh) Measure(body, body.Mesh);
        }
        foreach (var player in players) player.SampleNow();
        if (wide == 0) return;
        float away = MathF.Max(MathF.Max((high + deep) / (above + below), wide * MathF.Sqrt(1 + 1 / (aside * aside))), Nearest);
        _wantedView = new((high - deep + (below - above) * away) / 2, away);
        if (_framed != model) LookFrom(_wantedView);
        _framed = model;

        void Measure(SkinnedRenderer body, Mesh mesh)
        {
            var bones = new Matrix4x4[mesh.BindPoses.Length];
            for (int i = 0; i < bones.Length; i++) bones[i] = mesh.BindPoses[i] * body.Bones[i].WorldMatrix;
            for (int i = 0; i < mesh.Weights.Length; i++)
            {
                var place = Vector3.Transform(mesh.Positions[i], bones[mesh.Weights[i].A]) - axis;
                float reach = MathF.Sqrt(place.X * place.X + place.Z * place.Z);   // so much nearer to the eye it comes when it turns
                high = MathF.Max(high, place.Y + above * reach);
                deep = MathF.Max(deep, below * reach - place.Y);
                wide = MathF.Max(wide, reach);
            }
        }
    }

    void LookFrom(Vector2 view)
    {
        _view = view;
        LookFrom(new(0, view.X, -view.Y), new(0, view.X, 0), MallView);
    }
}
