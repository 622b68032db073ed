namespace ZV;

/// <summary>The tally of one armour set among a hero's equipped items.</summary>
public sealed class CompleteSetItemInfo
{
    /// <summary>0 while no set has claimed the tally.</summary>
    public int CompleteOptionGroup;
    public int CompleteCount;
    public int TotalGrade;
    public List<int> CompleteItemIDList = [];
    public List<int> optionGroupIndexList = [];

    public float AverageGrade => CompleteCount == 0 ? 0 : (float)TotalGrade / CompleteCount;

    /// <summary>Counts the item unless the tally belongs to another set.</summary>
    public bool CheckAndPush(Item item)
    {
        if (CompleteOptionGroup == 0)
            (CompleteOptionGroup, CompleteCount, TotalGrade, CompleteItemIDList) = (item.Data.SetOptionGroup, 0, 0, []);
        else if (CompleteOptionGroup != item.Data.SetOptionGroup)
            return false;

        CompleteCount++;
        TotalGrade += item.Data.Grade;
        CompleteItemIDList.Add(item.ZParamID);
        if (CompleteCount > 1 && TierOf(CompleteCount) is { } tier)
            optionGroupIndexList.Add(tier.Index);
        return true;
    }

    /// <summary>Every tier from two pieces up, valued at the set's average grade rounded down.</summary>
    public IEnumerable<ItemStatInfo> Bonuses()
    {
        for (var pieces = 2; pieces <= CompleteCount; pieces++)
        {
            if (TierOf(pieces) is { BonusStatType: not 0 } tier)
                yield return new(tier.BonusStatType, BonusAt(tier, (int)AverageGrade));
        }
    }

    public static int BonusAt(Data_ItemSetOptionInfo tier, int grade) =>
        grade <= 0 ? 0 : tier.BonusStatValue_Stars[Math.Min(grade, tier.BonusStatValue_Stars.Length) - 1];

    internal Data_ItemSetOptionInfo? TierOf(int pieces) =>
        Design
            .GetAllData_ItemSetOptionInfo()
            .Values.FirstOrDefault(row => row.SetOptionGroup == CompleteOptionGroup && row.SetItemCount == pieces);
}
