using Engine;
using Studio;
using World;
using Mesh = Engine.Mesh;

namespace Content;

/// <summary>Turns the kit's meshes into the game's.</summary>
static class MapMeshes
{
    /// <summary>Lamp light and own light of a corner: two bytes.</summary>
    public delegate ushort NightOf(Stuff stuff, in Vertex corner);

    /// <param name="order">One part of the mesh for each, so that all forms of a thing share one list of materials.</param>
    public static Mesh Make(string name, IReadOnlyDictionary<Stuff, Studio.Mesh> pieces, IReadOnlyList<Stuff> order, NightOf? night = null)
    {
        int corners = 0, indices = 0;
        foreach (var stuff in order)
        {
            if (!pieces.TryGetValue(stuff, out var piece)) continue;
            corners += piece.Vertices.Count;
            indices += piece.Indices.Count;
        }
        var mesh = new Mesh(name)
        {
            Positions = new Vector3[corners], Normals = new Vector3[corners], Uvs = new Vector2[corners], Colors = new uint[corners],
            NightLight = night == null ? [] : new ushort[corners], Indices = new int[indices], SubMeshes = new SubMesh[order.Count],
            ColorScale = Surfaces.Brightest(order.Where(pieces.ContainsKey).Select(s => pieces[s])),
        };
        int corner = 0, index = 0;
        for (int part = 0; part < order.Count; part++)
        {
            int firstCorner = corner, firstIndex = index;
            if (pieces.TryGetValue(order[part], out var piece))
            {
                var look = World.Material.Of(order[part]).Look;
                foreach (var v in piece.Vertices)
                {
                    mesh.Positions[corner] = v.Position;
                    mesh.Normals[corner] = v.Normal;
                    mesh.Uvs[corner] = v.Uv;
                    mesh.Colors[corner] = Surfaces.Pack(v.Colour, look, mesh.ColorScale);
                    if (night != null) mesh.NightLight[corner] = night(order[part], v);
                    corner++;
                }
                foreach (int i in piece.Indices) mesh.Indices[index++] = firstCorner + i;
            }
            mesh.SubMeshes[part] = new(firstIndex, index - firstIndex);
        }
        mesh.Apply();
        return mesh;
    }

    /// <summary>Something that is made of no stuff.</summary>
    public static Mesh Plain(string name, Studio.Mesh piece, Look look)
    {
        float scale = Surfaces.Brightest([piece]);
        var mesh = new Mesh(name)
        {
            Positions = [.. piece.Vertices.Select(v => v.Position)], Normals = [.. piece.Vertices.Select(v => v.Normal)],
            Uvs = [.. piece.Vertices.Select(v => v.Uv)], Colors = [.. piece.Vertices.Select(v => Surfaces.Pack(v.Colour, look, scale))],
            ColorScale = scale, Indices = [.. piece.Indices],
        };
        mesh.Apply();
        return mesh;
    }
}
