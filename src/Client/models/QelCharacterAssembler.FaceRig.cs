namespace Client;

// Finds eyes and mouth in the mesh of a face, which looks along −z. The driver moves them.
public sealed partial class QelCharacterAssembler
{
    /// <summary>The part of the picture that some corners of the mesh lie on.</summary>
    struct Band
    {
        public int Count;
        public Vector2 Min, Max;
        public float Low, High;

        public void Include(Vector2 uv, float y)
        {
            if (Count++ == 0) (Min, Max, Low, High) = (uv, uv, y, y);
            (Min, Max) = (Vector2.Min(Min, uv), Vector2.Max(Max, uv));
            (Low, High) = (MathF.Min(Low, y), MathF.Max(High, y));
        }
    }

    const float NoLips = float.MinValue;

    /// <summary>Where upper and lower lip meet in the mesh.</summary>
    float _lipsY = NoLips;

    void SetupFaceExpressionRig(bool isOracle)
    {
        if (!_faceSmr || !_faceSmr.Mesh || !_faceMat) return;
        var mesh = _faceSmr.Mesh;
        if (mesh.Uvs.Length != mesh.Positions.Length || FindNose(mesh) is not { } nose) return;

        Band eyes = default, mouth = default;
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            var (at, across) = (mesh.Positions[i], MathF.Abs(mesh.Positions[i].X));
            if (at.Z >= -0.2f) continue;
            float up = at.Y - nose.Y;
            if (up is >= 0.14f and <= 0.46f && across is >= 0.08f and <= 0.48f) eyes.Include(mesh.Uvs[i], at.Y);
            if (up is >= -0.36f and <= -0.1f && across <= 0.22f) mouth.Include(mesh.Uvs[i], at.Y);
        }
        if (mouth.Count > 0) _lipsY = (mouth.Low + mouth.High) / 2;
        _faceMat.Set(PropFaceEyeRect, EyeRect(eyes, nose.U, isOracle));
        _faceMat.Set(PropFaceMouthRect, MouthRect(mouth, nose.U));
        ShowExpression();
    }

    /// <summary>The foremost point of the middle: its height, and where it lies in the picture.</summary>
    static (float Y, float U)? FindNose(Mesh mesh)
    {
        int nose = -1;
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            var at = mesh.Positions[i];
            if (at.Z < -0.2f && MathF.Abs(at.X) < 0.08f && (nose < 0 || at.Z < mesh.Positions[nose].Z)) nose = i;
        }
        return nose < 0 ? null : (mesh.Positions[nose].Y, mesh.Uvs[nose].X);
    }

    /// <summary>Left, right, bottom and top in the picture. The band stays on its side of the nose when the picture shows one eye only.</summary>
    static Vector4 EyeRect(in Band eyes, float middle, bool isOracle)
    {
        if (eyes.Count == 0) return new(0.56f, 0.71f, 0.728f, 0.778f);
        float left = eyes.Min.X - 0.01f, right = eyes.Max.X + 0.008f, height = (eyes.Min.Y + eyes.Max.Y) / 2;
        if (eyes.Min.X >= middle - 0.005f) left = MathF.Max(left, middle + 0.007f);
        else if (eyes.Max.X <= middle + 0.005f) right = MathF.Min(right, middle - 0.007f);
        return new(left, right, height - 0.025f, height + (isOracle ? 0.025f : 0.026f));
    }

    static Vector4 MouthRect(in Band mouth, float middle)
    {
        if (mouth.Count == 0) return new(middle - 0.024f, middle + 0.024f, 0.562f, 0.606f);
        float half = Math.Clamp(1.15f * MathF.Max(MathF.Abs(mouth.Max.X - middle), MathF.Abs(middle - mouth.Min.X)), 0.018f, 0.032f);
        float height = Math.Clamp((mouth.Min.Y + mouth.Max.Y) / 2, 0.556f, 0.604f);
        return new(middle - half, middle + half, height - 0.022f, height + 0.022f);
    }
}
