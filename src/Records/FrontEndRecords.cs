namespace Records;

public record QelCharCatalogJson
{
    public QelCharDef[] chars = [];
    public QelItemDef[] items = [];
    public float[] height_scale_table = [];
}

/// <summary>A body that a new character can have.</summary>
public record QelCharDef
{
    public int id;   // saved with the character
    public string code = "";
    public int country;   // QelRace
    public int gender;
    public string bsr = "";

    /// <summary>Whatever its gender field says, a name tells a woman's body.</summary>
    public bool IsNamedWoman =>
        code.Has("_WOMAN_") || bsr.Has("woman");
}

/// <summary>Something that a new character can wear.</summary>
public record QelItemDef
{
    public int id;
    public string code = "";
    public int[] tid = [];
    public int country;
    public int req_gender;
    public string bsr = "", bsr_offhand = "", bsr_female = "";
    public string icon_png = "";

    /// <summary>6 weapon, 4 shield, 1 to 3 armour of China, 9 to 11 armour of Europe.</summary>
    public int TypeId3 => tid.Length >= 3 ? tid[2] : 0;

    /// <summary>Of armour: 3 chest, 4 legs, 6 feet.</summary>
    public int TypeId4 => tid.Length >= 4 ? tid[3] : 0;
}

public record QelUiTextsJson
{
    public QelUiTextEntry[] entries = [];
}

public record QelUiTextEntry
{
    public string key = "", text = "";
}

public record QelUiRectsJson
{
    public QelUiControlDef[] controls = [];
}

/// <summary>Where a control of a front-end screen stands.</summary>
public record QelUiControlDef
{
    public string file = "", section = "", parent = "", name = "";
    public int id;
    public int[] rect = [];
    public string ddj = "", style = "", text = "", class_name = "";
}

public record QelDivisionJson
{
    public string[] strings = [];
}
