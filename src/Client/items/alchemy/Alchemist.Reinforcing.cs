/*
 * Tries to raise a piece by one plus. Reinforce checks the piece, lets ReinforceStep find the
 * elixir, booster and chance, uses up the materials and rolls once. Strengthen handles success;
 * Weaken chooses among FallBack, SaveByStones and SaveByCharm. These change the piece and return
 * the text for the player, and an empty text means that nothing saved it, whereupon Weaken removes
 * it from the bag.
 */
namespace Client;

// One step of reinforcement, at the risk of losing the piece. Stones that were set into it can save it.
sealed partial class Alchemist
{
    const int Announced = 7;

    public AlchemyOutcome Reinforce(QelInvItemEntry? piece, bool usesPowder = false, bool usesCatalyst = false)
    {
        if (!Holds(piece)) return Refuse("Chưa chọn trang bị để cường hóa!");
        // Fashion is refused with the exception of spirits, since && binds more tightly than ||.
        if (GearOf(piece) is not { } item || item.IsFashion() && !AlchemyItems.IsSpirit(item))
            return Refuse("Vật phẩm này không thể cường hóa Giả kim!");
        int most = ReinforceStep.MostLevel(item);
        if (piece.optLevel >= most) return Refuse($"Trang bị đã đạt cấp cường hóa tối đa (+{most})!");
        var step = new ReinforceStep(hero, piece, item, usesPowder, usesCatalyst);
        if (step.Elixir == null) return Refuse(step.MissingElixir);

        if (onlyAsks) return Possible;
        var materials = new BagDeal(hero);
        materials.Take(step.Elixir);
        if (step.Booster != null) materials.Take(step.Booster);
        // Closed before the roll, so elixir and booster are gone whatever the result.
        materials.Close();
        return Rng.Value <= step.Chance ? Strengthen(piece, item) : Weaken(piece, item, step);
    }

    AlchemyOutcome Strengthen(QelInvItemEntry piece, QelGameItemDef item)
    {
        // Done while the old plus still stands. The seed that NumbersOf uses for a piece's stats
        // contains the plus, so raising it changes that seed.
        QelItemVarianceUtil.Settle(piece);
        piece.optLevel++;
        // News stays empty below +7, so the step from +6 to +7 is the first to be announced.
        return Succeed($"CƯỜNG HÓA THÀNH CÔNG! {item.name} đã lên (+{piece.optLevel})!", new(new(1, 0.85f, 0.28f), 9)) with
        {
            News = piece.optLevel < Announced ? ""
                : $"[{PlayerText.Name(hero.characterName)}] đã cường hóa thành công cấp [+{piece.optLevel}] của [{item.name}].",
        };
    }

    AlchemyOutcome Weaken(QelInvItemEntry piece, QelGameItemDef item, ReinforceStep step)
    {
        int old = piece.optLevel;
        // Spirits, and ordinary pieces up to SafeLevel, only fall back and can't be lost here.
        // High steps turn to a charm at any plus, other pieces above SafeLevel to the stones set
        // into them.
        string told = AlchemyItems.IsSpirit(item) || !step.IsHigh && old <= ReinforceStep.SafeLevel ? FallBack(piece, item)
            : step.IsHigh ? SaveByCharm(piece, item, step.Degree) : SaveByStones(piece, item);
        if (told.Length > 0)
            return Fail(told);
        hero.inventory.Remove(piece);
        return new(true, $"CƯỜNG HÓA THẤT BẠI! {item.name} (+{old}) "
            + (step.IsHigh ? $"đã bị PHÁ HỦY do không có Đá Bảo Hộ Cấp {step.Degree}!" : "đã bị PHÁ HỦY do không có Đá Bất Diệt!"))
        {
            Destroyed = true, Sound = audio => audio.PlayAlchemyDestroy(),
        };
    }

    /// <summary>
    /// The plus is lost in any case; the "solid" stone only spares the durability. Without it the
    /// wear is taken off the durability, if there is any to take.
    /// </summary>
    static string FallBack(QelInvItemEntry piece, QelGameItemDef item)
    {
        int old = piece.optLevel;
        piece.optLevel = 0;
        string what = "";
        if (piece.magicOpts.Spend("solid")) what = " (Đá Kiên Cố bảo vệ nguyên vẹn Độ bền)";
        else if (ReinforceStep.WearOfMishap(piece) is > 0 and var wear)
        {
            piece.whiteStats[StoneOdds.Durability] -= wear;
            what = " (Độ bền tối đa bị giảm nhẹ)";
        }
        return $"Cường hóa thất bại! {item.name} từ (+{old}) trở về (+0){what}.";
    }

    /// <summary>Empty when nothing saves it.</summary>
    static string SaveByStones(QelInvItemEntry piece, QelGameItemDef item)
    {
        // The pair has to be tried before "immortal" alone, which would otherwise be spent first
        // and leave the piece at +0 instead of one above SafeLevel.
        if (piece.magicOpts.Spend("immortal", "astral"))
        {
            piece.optLevel = ReinforceStep.SafeLevel + 1;
            return $"Cường hóa thất bại! Tinh Thạch & Đá Bất Diệt bảo toàn {item.name} ở mức (+4)!";
        }
        if (!piece.magicOpts.Spend("immortal")) return "";
        piece.optLevel = 0;
        return $"Cường hóa thất bại! Đá Bất Diệt (99%) cứu {item.name} không bị vỡ (trở về +0)!";
    }

    /// <summary>
    /// A charm in the bag is used up and limits the loss to one level, so +8 becomes +7. It is
    /// looked for first, so it is spent even at a plus where the piece could not break.
    /// </summary>
    string SaveByCharm(QelInvItemEntry piece, QelGameItemDef item, int degree)
    {
        int old = piece.optLevel;
        if (AlchemySupplies.FindCharm(hero, degree, item.sealTier, out int place, out var charm))
        {
            QelWorldManager.Consume(hero, hero.inventory[place]);
            piece.optLevel = Math.Max(old - 1, 0);
            return $"Cường hóa thất bại! [{charm!.name}] đã bảo vệ {item.name} không bị vỡ (giảm xuống +{piece.optLevel})!";
        }
        // Without a charm, a piece above SafeLevel gets the empty answer and is destroyed, while
        // one at or below it drops to +0.
        if (old > ReinforceStep.SafeLevel) return "";
        piece.optLevel = 0;
        return $"Cường hóa Cấp {degree} thất bại! {item.name} từ (+{old}) trở về (+0).";
    }
}
