/*
 * Checks which looping effect layers a list of active buffs asks for, and how a new orbit is
 * turned away from those already there. WantedBy is handed buffs and nothing else, so the world
 * with its small JSON catalogs must be set up before the call and stay until the layers are read.
 * The buff lists run from oldest to newest, and the layers come back newest first.
 */
namespace Client.Tests;

public class BuffLayerTests
{
    static CatalogWorld World(string skills, params string[] effects)
    {
        var defs = effects.Select(path => $$"""{"path":"{{path}}","emitters":[{"emitCount":1,"life":1}]}""");
        return new(("skills_catalog", $$"""{"skills":[{{skills}}]}"""), ("skill_efp_catalog", $$"""{"efps":[{{string.Join(',', defs)}}]}"""));
    }

    static List<QelActiveBuff> Buffs(params int[] ids) => [.. ids.Select(id => new QelActiveBuff { skillId = id, remainingSec = 9 })];

    [Fact]
    public void TheNewestSixBuffsShow()
    {
        using var world = World(string.Join(',', Enumerable.Range(1, 9).Select(id =>
            $$"""{"id":{{id}},"baseCode":"S{{id}}","buffEfp":"{{(id == 8 ? "e7" : "e" + id)}}","subKind":"{{(id == 9 ? "Trap" : "")}}"}""")),
            [.. Enumerable.Range(1, 7).Select(id => "e" + id)]);
        var layers = LoopBuffLayerSpec.WantedBy(Buffs(1, 2, 3, 4, 5, 6, 7, 8, 9));   // 8 looks like 7, a trap lies on the ground
        // The trap, 9, is passed over without using up a place, so the six are 8 down to 3. Of
        // these 7 holds a place but gives no layer, as 8 already shows e7: six buffs, five layers.
        Assert.Equal(["BuffLayer_S8", "BuffLayer_S6", "BuffLayer_S5", "BuffLayer_S4", "BuffLayer_S3"], layers.Select(layer => layer.Name));
    }

    [Fact]
    public void ASkillsLastingEffectsComeBeforeItsBuffEffect()
    {
        using var world = World("""
            {"id":1,"baseCode":"W","buffEfp":"b","effectEvents":[
              {"phase":"SHOT","efpPath":"a"},{"phase":"act_l","efpPath":"sword_shield_keep","startBone":"Bip01 L Hand","offY":2,"fadeOutMs":300},
              {"phase":"ACT_OL","efpPath":"missing"}]},
            {"id":2,"baseCode":"V","buffEfp":"b","effectEvents":[{"phase":"ACT_L","efpPath":"missing"}]}
            """, "a", "b", "sword_shield_keep");
        var layers = LoopBuffLayerSpec.WantedBy(Buffs(2, 1, 77));
        // Skill 77 is in no catalog and is skipped. W has a lasting effect that exists, matched in
        // spite of its lower-case phase, so its own b is left out; V's is missing, so b steps in.
        Assert.Equal(["BuffLayer_W_1", "BuffLayer_V"], layers.Select(layer => layer.Name));
        Assert.Equal(("Bip01 L Hand", 0.84f, 1.75f, 300, new Vector3(0, 2, 0)),
            (layers[0].Bone, layers[0].Scale, layers[0].Radius, layers[0].FadeOutMs, layers[0].Offset));
    }

    /// <summary>
    /// The yaw is taken off the angle: -90 turned by 90 lies at -180, opposite the taken 0. Added
    /// instead, it would land on 0 itself.
    /// </summary>
    [Theory]
    [InlineData(-90, 180)]       // the other side of the player
    [InlineData(0, 90)]
    public void ANewCircleKeepsAwayFromTheOld(float taken, float yaw) => Assert.Equal(yaw, OrbitYaw.WidestGap([taken], [-90]));
}
