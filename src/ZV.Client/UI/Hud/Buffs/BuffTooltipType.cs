namespace ZV.UI;

/// <summary>Whose buff the tooltip describes.</summary>
public enum BuffTooltipType
{
    None,
    noraml,
    rankerBuff,
}
