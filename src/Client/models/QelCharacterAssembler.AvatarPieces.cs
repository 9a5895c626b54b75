namespace Client;

// Putting costumes on the body and taking away what is under them.
public sealed partial class QelCharacterAssembler
{
    static readonly Surface Costume = new(0.66f, 0.5f, 0.26f, 0.08f, 0.12f, 0.18f, 0.94f);
    const float OffTheSkin = 0.05f, OffTheCollar = 0.09f;   // or shoulders would come through sleeves that reach across the chest
    static readonly Prop PropBoost = Prop.Named("_Boost");

    static void DisableAvatarSlot(SkinnedRenderer? slot)
    {
        if (!slot) return;
        slot.Node.SetActive(false);
        foreach (var further in slot.Node.Children) further.SetActive(false);
    }

    /// <summary>Puts a costume on the body's bones. False when it has no model.</summary>
    /// <param name="wings">The colour of the light that a spirit has for wings.</param>
    bool BindAvatarBsr(SkinnedRenderer? slot, string bsrPath, Color? wings = null)
    {
        DisableAvatarSlot(slot);
        if (!slot) return false;
        var template = Catalog.GetModelPrefab(bsrPath);
        if (!template) return false;
        int worn = 0;
        foreach (var node in template.Nodes)
        {
            if (IsHairOfOthers(node)) continue;
            foreach (var part in node.Parts)
            {
                if (part is not SkinPart piece) continue;
                var skin = worn == 0 ? slot : SkinBelow(slot.Node, $"__AvSub_{worn}");
                TieToBody(skin);
                skin.Mesh = template.Meshes[piece.Mesh];
                var materials = Array.ConvertAll(piece.Materials, m => (Material?)template.Materials[m]);
                bool isHair = node.Name.StartsWith(Tresses, StringComparison.Ordinal);
                bool isWing = wings != null && (node.Name.Has("zuzazo02") || node.Name.Has("zuzazo03"));
                Dress(skin, materials, isHair ? Hair : Costume);
                if (isWing) Lighten(skin.Materials, wings!.Value);
                float push = isHair ? OffTheCollar : isWing ? 0 : OffTheSkin;
                foreach (var material in skin.Materials) if (material) material.Set(PropNormalPush, push);
                skin.CastsShadow = !isWing;
                skin.ShowBothSides();
                skin.Node.SetActive(true);
                worn++;
            }
        }
        return worn > 0;
    }

    static void Lighten(Material?[] materials, Color color)
    {
        foreach (var material in materials)
        {
            if (!material) continue;
            material.Color = color;
            material.Set(PropBoost, 2.1f);
        }
    }

    /// <summary>A costume for the whole body: armour and the body under it go, face and hands stay.</summary>
    void HideCombatBodyForFullAvatar(bool hideArmsAndHands, bool hideHair)
    {
        HideArmor();
        foreach (var (part, _, _) in _bodyRenderers)
        {
            if (!part) continue;
            var area = AvatarItems.AreaOf(part.Name);
            if ((area & (BodyArea.Trunk | BodyArea.Legs)) != 0) part.Node.SetActive(false);
            else if ((area & BodyArea.Arms) != 0) part.Node.SetActive(!hideArmsAndHands);
            else if (area == BodyArea.Hair) part.Node.SetActive(!hideHair);
        }
    }

    void HideArmor()
    {
        SkinnedRenderer?[] slots = [_headSlotSmr, _shoulderSlotSmr, _chestSlotSmr, _legsSlotSmr, _handsSlotSmr, _feetSlotSmr];
        foreach (var slot in slots) if (slot) slot.Node.SetActive(false);
    }
}
