namespace Client;

/// <summary>How a great boss calls for help (adds), with every fifth of its health: how many come, and from where.</summary>
/// <param name="Cry">Said with it, in the chat.</param>
/// <param name="Count">So many.</param>
/// <param name="Grade">Of each.</param>
/// <param name="Around">The boss, or whom it fights.</param>
/// <param name="Away">From there.</param>
/// <param name="Turn">Radians from the way that leads from the boss to its foe.</param>
/// <param name="Apart">Radians from one to the next.</param>
/// <param name="Stature">As large as this part of its rank: nobody is greater than his master.</param>
/// <param name="Health">The same of its health.</param>
sealed record BossCall(string Cry, int Count, int Grade, Warned Around, float Away, float Turn, float Apart, float Stature = 1, float Health = 1)
{
    const int Calls = 4;   // in a whole fight

    /// <summary>Of bosses that don't fight by moves of their own: at most so many, and two at a time.</summary>
    static readonly BossCall Usual = new("", 4, QelMonsterGrade.Elite, Warned.Boss, 34, 0, MathF.Tau / 4, Stature: 0.65f);

    static readonly Dictionary<BossMove[], BossCall> OfMoves = new()
    {
        [BossMoves.TigerWoman] = new("Hổ Tinh Nữ Chúa huýt sáo: hổ con nhảy ra sau lưng bạn!", 2, QelMonsterGrade.Elite, Warned.Target, 52, 0, 0.9f),
        [BossMoves.Kerberos] = new("Ba cái đầu cùng tru: mỗi đầu gọi một con sư tử!", 3, QelMonsterGrade.Elite, Warned.Boss, 40, 0, MathF.Tau / 3),
        [BossMoves.Ivy] = new("Thuyền Trưởng Ivy thổi còi: cả thủy thủ đoàn tràn lên từ mạn tàu!", 6, QelMonsterGrade.Champion, Warned.Boss, 76,
            MathF.PI / 2, 0.3f),
        [BossMoves.Uruchi] = new("Ô Lỗ Tề rút một thanh kiếm: cái bóng của nó đứng dậy!", 1, QelMonsterGrade.Giant, Warned.Boss, 44, 0, 0,
            Stature: 0.6f, Health: 0.25f),
        [BossMoves.BoneLord] = new("Cát trào lên: cốt bộc của Yarkan vây kín quanh bạn!", 5, QelMonsterGrade.Elite, Warned.Target, 46, 0, MathF.Tau / 5),
        [BossMoves.Isyutaru] = new("Băng Chúa Nhi khẽ gọi: tỳ nữ, thương vệ và cáo tuyết đứng chắn trước nàng!", 3, QelMonsterGrade.Elite, Warned.Boss,
            42, 0, 0.75f),
        [BossMoves.Tahomet] = new("Sa Y Thần thổi tro: bầy ngựa lửa lao tới từ xa!", 4, QelMonsterGrade.Elite, Warned.Boss, 150, MathF.PI, 0.25f),
    };

    public static BossCall Of(string code) => BossMoves.Of(code) is { } moves ? OfMoves[moves] : Usual;

    /// <summary>
    /// Who comes is worth as much of the boss's experience as it has of his health; all who come in a fight together no more than he himself.
    /// </summary>
    /// <param name="kind">As it lives elsewhere.</param>
    /// <param name="boss">Who calls it.</param>
    /// <param name="bossHealth">His.</param>
    /// <param name="count">So many come at once.</param>
    public QelMobDef Enlist(QelMobDef kind, QelMobDef boss, int bossHealth, int count)
    {
        float health = Health * kind.maxHp;
        double share = Math.Min(QelMonsterGrade.PowerOf(Grade).Hp * health / bossHealth, 1.0 / (Calls * count));
        return kind with
        {
            maxHp = (int)health, scale = Stature * kind.scale, exp = Math.Max(kind.exp, (int)(share * boss.exp / KillGrade.Of(kind, Grade).Exp)),
        };
    }

    /// <param name="number">Whose place it is, of those who come.</param>
    /// <param name="all">So many come.</param>
    /// <param name="boss">Where it stands.</param>
    /// <param name="foe">Where its foe stands.</param>
    public Vector3 PlaceOf(int number, int all, Vector3 boss, Vector3 foe)
    {
        var ahead = FlatWay.Between(boss, foe);
        float turn = MathF.Atan2(ahead.Z, ahead.X) + Turn + (number - (all - 1) / 2f) * Apart;
        return (Around == Warned.Boss ? boss : foe) + FlatWay.At(turn) * Away;
    }
}
