/*
 * Runs the preview of the item mall and the start clothes of a saved character on real content.
 * The first test turns an item before the studio camera, places the corners of its meshes by hand
 * as skinning would, and keeps the lowest and highest viewport point. The second reads the chest
 * slot of a figure built from a saved character.
 */
namespace Client.Tests;

/// <summary>Pictures of what is worn, and of what the item mall has to offer.</summary>
public sealed class FittingRoomTests : IDisposable
{
    const float BelowButtons = 0.91f;

    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("AVATAR_W_ANGEL_WING", "")]
    [InlineData("AVATAR_M_ANGEL_WING", "")]
    [InlineData("COS_P_WOLF", "attack")]
    public void WhatMovesAndTurnsStaysInThePicture(string code, string action)
    {
        // Real content has to be in use before the database is first asked for its items.
        RealContent.Use();
        QelModelMetadata.AddToNewModels();
        var stage = new Node("Stage").Add<QelEquipmentPreviewStage>();
        stage.ConfigureViewportSize(416, 444);
        stage.SetVisible(true);
        var item = QelWorldDatabase.Instance.Items.First(one => one.code.Contains(code));
        bool isPet = item.slot == "pet";
        // A pet goes in as an item of its own with an empty costume, anything else as the first
        // piece of the costume.
        stage.SyncItemMallPreview(new(), new(isPet ? 0 : item.id, 0, 0, 0, 0), isPet ? item : null, action, force: false, avatarWingFastFlap: true);
        // The stage has just built its studio as a scene root of its own, so the studio is the
        // last one now.
        var studio = Scene.Roots[^1];
        var camera = studio.GetInChildren<Camera>()!;
        List<SkinnedRenderer> parts = [];
        studio.Collect(parts);
        _host.Seconds(0.5);   // taking off
        // Both start at the opposite edge, so that the first corner seen moves them.
        var (low, high) = (new Vector2(1), Vector2.Zero);
        // 60 frames of 0.04 seconds make 2.4 seconds of movement and turning.
        for (int i = 0; i < 60; i++)
        {
            stage.NudgeYaw(20);
            _host.Frame(0.04);
            foreach (var part in parts)
                for (int corner = 0; corner < part.Mesh!.Weights.Length; corner++)
                {
                    int bone = part.Mesh.Weights[corner].A;
                    // The bind pose takes the corner into the space of its bone, then the bone's
                    // matrix takes it into the world. Only the first bone of a corner is used.
                    var place = Vector3.Transform(part.Mesh.Positions[corner], part.Mesh.BindPoses[bone] * part.Bones[bone].WorldMatrix);
                    var seen = camera.WorldToViewport(place);
                    (low, high) = (Vector2.Min(low, new(seen.X, seen.Y)), Vector2.Max(high, new(seen.X, seen.Y)));
                }
        }
        Assert.True(low is { X: > 0, Y: > 0 } && high is { X: < 1, Y: < BelowButtons }, $"{low} {high}");
        // Without a least height, a camera far away would pass as well.
        Assert.InRange(high.Y - low.Y, 0.5f, 1);
    }

    [Theory, InlineData(false, true), InlineData(true, false)]
    public void OnlyWhoWearsNothingAtAllIsShownInTheClothesOfHisStart(bool hasBoots, bool isDressed)
    {
        RealContent.Use();
        QelModelMetadata.AddToNewModels();
        var figure = new Node("Figure").Add<QelCharacterAssembler>();
        int boots = QelWorldDatabase.Instance.Items.First(item => item.slot == "feet").id;
        // Boots alone are enough to count as dressed by choice, so no chest piece is added then.
        figure.ApplyCharacterFromSaved(new() { armorIndex = 3, feetItemId = hasBoots ? boots : 0 });
        Assert.Equal(isDressed, figure.Node.Children[0].Find("__Armor_BA")!.IsActive);
    }
}
