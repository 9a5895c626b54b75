using Atlas;
using Engine;
using Studio;
using World;
using Material = Engine.Material;
using Prop = Engine.Prop;
using Mesh = Engine.Mesh;

namespace Content;

/// <summary>The land of a region: three finenesses, five soils by a painted map, and the whole of it solid, also below water.</summary>
static class MapGround
{
    const float FinestTo = 300, MiddleTo = 1600;

    static readonly Prop TintMap = Prop.Named("_TintMap"), Soils = Prop.Named("_Soils"), Field = Prop.Named("_Field");

    /// <summary>The pictures of a skin, and a material that shows them.</summary>
    public static (Material Material, BundleFile[] Pictures) Paint(string name, GroundSkin skin)
    {
        string tints = $"{name}_tints.png", soils = $"{name}_soils.png";
        var material = new Material("QEL/Terrain") { Name = name };
        material.Set(TintMap, new Texture(tints, 1, 1));
        material.Set(Soils, new Texture(soils, 1, 1));
        SetGrain(material, skin);
        var grounds = MapPictures.Soils;
        for (int i = 0; i < grounds.Length; i++)
        {
            material.Set(Prop.Named($"_Ground{i}"), grounds[i]);
            material.Set(Prop.Named($"_Soil{i}"), new Vector4(skin.Soils[i].Linear(), 1));
        }
        return (material, [MapPictures.File(tints, skin.Hues, ends: true), MapPictures.File(soils, skin.Shares, ends: true)]);
    }

    public static void SetGrain(Material material, GroundSkin skin) =>
        material.Set(Field, new Vector4(skin.Grain, skin.Field.Z, 1 / (skin.Field.Z * skin.Grain * 4.3f), 0));

    /// <param name="low">The corner from which the mesh is measured, where the map itself lies.</param>
    public static Mesh Surface(string name, Studio.Mesh land, Vector3 low, GroundSkin skin, MapLamps? lamps)
    {
        var corners = land.Vertices;
        var mesh = new Mesh(name)
        {
            Positions = [.. corners.Select(v => v.Position)], Normals = [.. corners.Select(v => v.Normal)], Indices = [.. land.Indices],
            Uvs = [.. corners.Select(
                v => new Vector2((v.Position.X + low.X - skin.Field.X) * skin.Field.Z, (v.Position.Z + low.Z - skin.Field.Y) * skin.Field.W))],
        };
        if (lamps != null) mesh.NightLight = [.. corners.Select(v => lamps.OnGround(low, v))];
        mesh.Apply();
        return mesh;
    }

    public static (float From, Mesh Mesh)[] Forms(string name, Region region, MapLamps lamps) =>
        [.. region.Land.Zip([0, FinestTo, MiddleTo], (land, from) => (from, Surface(name, land, region.Low, region.Skin, lamps)))];

    public static Mesh Solid(Map map, Region region) =>
        Colliders.Of(map.Land.Tiles[region.Z * map.Land.Wide + region.X]).Alone("land_solid");
}
