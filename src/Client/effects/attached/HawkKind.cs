namespace Client;

/// <summary>The four hawks that bow skills call: white, black, blue and one of lightning.</summary>
readonly record struct HawkKind(string Model, string Skin, Color Tint, bool IsBlack = false, bool IsLightning = false)
{
    /// <summary>Any hawk, for when the right one is missing: it gets the skin of the right one.</summary>
    public static readonly string[] StandIns = ["res/npc/animal/hawk.bsr", "res/nature/china/hawk.bsr"];

    public static HawkKind Of(string skillCode)
    {
        bool Calls(string which) => skillCode.Has(which);
        return Calls("CALL_A") ? new("res/npc/animal/whitehawk.bsr", "whitehawk", Color.White)
            : Calls("CALL_B") ? new("res/npc/animal/blackhawk.bsr", "blackhawk", new(0.75f, 0.78f, 0.85f), IsBlack: true)
            : Calls("CALL_C") ? new("res/npc/animal/bluehawk.bsr", "bluehawk", new(0.45f, 0.8f, 1))
            : new("res/npc/animal/lighthawk.bsr", "hawk", Calls("CALL_D") ? new(0.32f, 0.88f, 1) : Color.White, IsLightning: Calls("CALL_D"));
    }

    /// <summary>Puts this hawk's own pictures on a body that is another hawk's.</summary>
    public void Dress(Node body)
    {
        Texture? first = Resources.Load<Texture>($"QEL/Hawks/{Skin}01"), second = Resources.Load<Texture>($"QEL/Hawks/{Skin}02");
        List<Renderer> parts = [];
        body.Collect(parts, alsoInactive: true);
        foreach (var part in parts)
        {
            part.Materials = Array.ConvertAll(part.Materials, material =>
            {
                if (!material) return material;
                bool isSecond = part.Name.Contains("02", StringComparison.Ordinal) || material.Name.Contains("02", StringComparison.Ordinal);
                var picture = isSecond ? second : first;
                return new(material) { MainTexture = picture ? picture : isSecond ? first : second, Color = Color.White };
            });
        }
    }
}
