/*
 * Supplies the models and materials of things that fly. AddBody chooses by the skill's mesh path:
 * weapons and arrows go through AddGlowingModel, other models through AddModel alone. Both return
 * null when no model is found, and the caller then decides what to show instead. AddBall is such a
 * substitute and needs no model from the catalog.
 */
namespace Client;

// The solid things that fly: arrows, spears, the player's own weapon.
public static partial class QelEfpRuntime
{
    const string PlainSpear = "res/item/china/weapon/spear_01.bsr";
    internal const string PlainArrow = "res/item/china/weapon/cha_arrow_normal.bsr";

    static readonly Quaternion HalfTurn = Angles.Yaw(180);

    /// <summary>What the skill throws. Null when that has no model, or is drawn by the effect.</summary>
    static Node? AddBody(Node shot, QelSkillDef sk, Color col)
    {
        string mesh = sk.projMesh;
        bool isPart = mesh.Has("fx_bms"), isWeapon = mesh.Is("WEAPON"), isArrow = mesh.Has("arrow");
        // An fx_bms mesh gives way to the skill's effect, if it names one; without an effect it is
        // shown here.
        if (mesh.Length == 0 || (isPart && sk.projEfp.Length > 0)) return null;
        if (isWeapon || isArrow)
        {
            // A plain shot is held to 0.22 so that it hardly shines, while an imbued arrow gets
            // 1.15.
            float glow = isWeapon ? 1.35f : IsPlainShot(sk, col) ? 0.22f : 1.15f;
            return AddGlowingModel(shot, isWeapon ? HeldWeapon : mesh, isWeapon ? PlainSpear : mesh, col * glow);
        }
        var body = AddModel(shot, mesh);
        if (body && isPart) ApplyEfpMaterialRecursive(body, ShotMaterial(sk, col), castShadows: false);
        return body;
    }

    /// <summary>The first attack of bow and crossbow, without an imbue.</summary>
    static bool IsPlainShot(QelSkillDef sk, Color col) => sk.code is "SKILL_CH_BOW_BASE_01" or "SKILL_EU_CROSSBOW_BASE_01"
        && MathF.Abs(col.R - 1) < 0.05f && MathF.Abs(col.G - 1) < 0.05f && MathF.Abs(col.B - 1) < 0.05f;

    static string HeldWeapon
    {
        get
        {
            var world = QelWorldManager.Instance;
            // Without a world, stats or character data the id is 0. An item that is not found, or
            // has no model path, leads to the plain spear.
            int id = world && world.Stats ? world.Stats.CharData?.weaponId ?? 0 : 0;
            return QelWorldDatabase.Instance.GetItem(id) is { bsr.Length: > 0 } weapon ? weapon.bsr : PlainSpear;
        }
    }

    static Node? AddModel(Node owner, string path)
    {
        var template = QelDatabase.Instance.Catalog.GetModelPrefab(path);
        if (!template) return null;
        var body = template.Instantiate(owner);
        StripColliders(body);
        // The scale for whatever comes from here. A caller that wants another must set it
        // afterwards, as the sword builder does.
        body.LocalScale = new(1.15f);
        return body;
    }

    /// <summary>Weapons and arrows: turned to fly with their points ahead, and shining.</summary>
    static Node? AddGlowingModel(Node owner, string path, string standIn, Color light)
    {
        var body = AddModel(owner, path);
        if (!body && path != standIn) body = AddModel(owner, standIn);
        if (!body) return null;
        body.LocalRotation = HalfTurn;
        foreach (var part in All<Renderer>(body))
        {
            part.CastsShadow = false;
            if (!part.Material) continue;
            // Each renderer gets its own copy, so that the glow set below does not spread to
            // others using the same material.
            part.Material = new(part.Material);
            part.Material.Switch("_EMISSION", true);
            // For a white weapon this comes to 1 * 1.35 * 0.4 = 0.54 in each channel.
            part.Material.Set(Emission, (light * 0.4f).WithAlpha(0));   // with alpha it would shine at night only
        }
        return body;
    }

    static readonly Prop Emission = Prop.Named("_EmissionColor");

    static Material ShotMaterial(QelSkillDef sk, Color col)
    {
        // The hit texture comes first, the cast texture when that one cannot be found.
        var texture = ResolveVfxTexture(sk.hitTex);
        return MakeEfpMaterial(texture ? texture : ResolveVfxTexture(sk.castTex), col, additive: true);
    }

    static void AddBall(Node shot, QelSkillDef sk, Color col, bool isMeteor)
    {
        var ball = new Node("Ball", shot) { LocalScale = new(isMeteor ? 5.2f : 2.1f) }.Add<MeshRenderer>();
        ball.Mesh = Primitives.Sphere;
        ball.Material = ShotMaterial(sk, col);
        ball.CastsShadow = false;
    }
}
