namespace ZV.UI;

/// <summary>What a boss gives, and the caption that says what for.</summary>
internal sealed record RaidPrize(int Param, _ID_TextTable Title = 0, int Amount = 1, CostType Type = CostType.CT_Item);
