namespace Client;

/// <summary>
/// A soft round shadow under everybody near the eye (blob shadow), where the quality chosen has none of the sun: without one they seem to float.
/// </summary>
public sealed class FootShadows : Component
{
    const float SeenTo = 420;
    const float LessNear = 2.4f;   // than other effects: it lies over uneven ground, but not over legs and bellies
    const int SunShadowsFrom = 2;   // level of quality

    static readonly Vector2 OfPerson = new(13), OfPet = new(10, 18), OfHorse = new(15, 30);   // across and along
    static readonly Vector2 OfFallen = new(1.2f, 1.5f);   // times that of who stands

    readonly List<GroundCloth> _shades = [];
    Material? _shade;
    int _used;

    public static bool IsNeeded => Quality.Current.Level < SunShadowsFrom
        && QelGameFlowManager.Instance is var flow && flow && flow.SunLight.Shadow != ShadowKind.None;

    protected override void LateTick()
    {
        _used = 0;
        if (IsNeeded && QelWorldManager.Instance is var world && world && world.IsWorldActive && Camera.Main)
            ShadeAll(world, Camera.Main.Node.Position);
        for (int i = _used; i < _shades.Count; i++) _shades[i].Node.SetActive(false);
    }

    protected override void Destroyed()
    {
        foreach (var shade in _shades) shade.Forget();
    }

    void ShadeAll(QelWorldManager world, Vector3 eye)
    {
        var pets = world.CompanionCtrl;
        if (QelWorldWindowsUI.OptShowOwnShadow && pets)   // who is still on the way into the world has none yet
        {
            Shade(world.PlayerGo, pets.IsMounted ? OfHorse : OfPerson, eye);
            foreach (var pet in pets.Models) Shade(pet, pet == pets.Carrier ? OfHorse : OfPet, eye);
        }
        foreach (var npc in world.ActiveNpcs) if (npc && !npc.IsTeleportGate) Shade(npc.Node, OfPerson, eye);
        foreach (var monster in world.ActiveMobs)
        {
            if (!monster || monster.IsDead && !monster.IsLyingDead) continue;
            var size = OfPerson * MathF.Min(monster.Stature, 1) + new Vector2(monster.Spread * 2);
            Shade(monster.Node, monster.IsDead ? size * OfFallen : size, eye);
        }
        if (world.RemotePlayers.Figures is var others && others) foreach (var other in others.Children) Shade(other, OfPerson, eye);
    }

    void Shade(Node? who, Vector2 size, Vector3 eye)
    {
        if (!who || !who.IsActive || Vector3.DistanceSquared(who.Position, eye) > SeenTo * SeenTo) return;
        if (_used == _shades.Count)
        {
            if (!_shade)
            {
                _shade = QelEfpRuntime.MakeEfpMaterial(QelVfxPlayer.GetShadeTexture(), new(0, 0, 0, 0.55f), additive: false);
                _shade.Set(QelEfpRuntime.GroundFade, new Vector4(0, 0, LessNear, 0));
            }
            _shades.Add(new("FootShadow", Node, _shade));
        }
        _shades[_used++].Lay(who.Position, who.Rotation, size);
    }
}
