/*
 * Compares the art names held in the item, skill, monster, townsperson, character and weapon glow
 * records with the sets in Art. Pictures walks the catalogs one after another and hands each
 * result to must, as a condition and a message that names the record. Its local helpers treat an
 * empty name as "has none", while icons go straight to Art and get no such exemption.
 */
namespace GameData;

// Every picture, effect, model and sound that a record names must have been made.
public static partial class CatalogCheck
{
    static void Pictures(Action<bool, string> must, Art art, Ground ground)
    {
        void Effect(string record, params string[] names)
        {
            foreach (var n in names) must(n == "" || art.HasEffect(n), $"{record}: no effect {n}");
        }
        void Sound(string record, params string[] names)
        {
            // HasSound drops folder and extension before it looks, so a record may hold a whole
            // path.
            foreach (var n in names) must(n == "" || art.HasSound(n), $"{record}: no sound {n}");
        }
        void Model(string record, string name) => must(name == "" || art.HasModel(name), $"{record}: no model {name}");

        foreach (var i in Items.All)
        {
            must(art.HasIcon(i.icon), $"{i.code}: no icon {i.icon}");
            Model(i.code, i.bsr);
        }
        // One row stands for all that share base code and projectile mesh; the mesh is in the key
        // so that a row throwing another model is still looked at.
        foreach (var s in SkillBook.All.DistinctBy(s => (s.baseCode, s.projMesh)))
        {
            must(art.HasIcon(s.icon), $"{s.baseCode}: no icon {s.icon}");
            Effect(s.baseCode, [
                s.castEfp, s.handEfp, s.projEfp, s.projForceEfp, s.hitEfp, s.buffEfp, s.defenseEfp, s.damageEfp,
                .. s.effectEvents.SelectMany(e => new[] { e.efpPath, e.obj2Efp })
            ]);
            Sound(s.baseCode, [
                s.sfxCast, s.sfxHit, s.sfxDefense, .. s.effectEvents.Select(e => e.sndBegin), .. s.shotSteps.Select(e => e.swingSfx)
            ]);
            // "WEAPON" is a marker in this field, not the name of a model, so looking it up would
            // report a false gap.
            if (s.projMesh != "WEAPON") Model(s.baseCode, s.projMesh);
        }
        foreach (var m in SkillBook.Masteries)
        {
            must(art.HasIcon(m.Row.icon) && art.HasIcon(m.Row.focusIcon), $"mastery {m.Id}: no icon");
            foreach (var g in m.Groups) must(art.HasIcon(g.icon), $"mastery {m.Id}: no icon {g.icon}");
        }
        foreach (var m in Monsters.All)
        {
            Model(m.code, m.bsr);
            foreach (var s in m.skills)
            {
                Effect(s.code, s.castEfp, s.projEfp, s.hitEfp);
                Sound(s.code, s.sfxCast, s.sfxHit);
            }
        }
        foreach (var p in People.All(ground)) Model(p.code, p.bsr);
        foreach (var c in FrontEnd.Chars) Model(c.code, c.bsr);
        // Reads the first effect by index, so a glow must have at least one.
        foreach (var g in Weapons.Glows) Effect(g.code, g.effects[0].efp);
    }
}
