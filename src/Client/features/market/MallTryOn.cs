namespace Client;

/// <summary>What the mall shows: the hero in clothes that he tries on, or a companion in his place.</summary>
sealed class MallTryOn
{
    public int ItemId;   // of what was looked at last
    public string PetMovement = "stand";
    public bool FliesFast;

    public int PetId { get; private set; }
    public QelEquipmentPreviewStage.Outfit Clothes { get; private set; }

    public bool Shows(QelGameItemDef item) => item.id == PetId || (MallGoods.IsWorn(item) ? Clothes.Has(item.id) : item.id == ItemId);

    /// <summary>Tries it on, or takes it off again.</summary>
    public void Toggle(QelGameItemDef item)
    {
        ItemId = item.id;
        if (item.slot == "pet")
        {
            if (PetId == item.id) (PetId, ItemId) = (0, 0);
            else (PetId, PetMovement) = (item.id, "stand");
            return;
        }
        PetId = 0;
        Clothes = item.slot switch
        {
            "avatar_dress" => Clothes with { Dress = Other(Clothes.Dress) },
            "avatar_hat" => Clothes with { Hat = Other(Clothes.Hat) },
            "avatar_attach" => Clothes with { Attach = Other(Clothes.Attach) },
            "avatar_spirit" => Clothes with { Spirit = Other(Clothes.Spirit) },
            "avatar_flag" => Clothes with { Flag = Other(Clothes.Flag) },
            _ => Clothes,
        };

        int Other(int worn) => worn == item.id ? 0 : item.id;
    }

    /// <summary>0 = a man's, 1 = a woman's clothes, which are shown on a model of that gender; null when nothing is made for the other one.</summary>
    public int? OtherGender(int own)
    {
        foreach (int id in (ReadOnlySpan<int>)[Clothes.Dress, Clothes.Spirit, Clothes.Hat, Clothes.Attach])
            if (QelWorldDatabase.Instance.GetItem(id) is { } item && MallGoods.GenderOf(item) is { } made && made != own) return made;
        return null;
    }
}
