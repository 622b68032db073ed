/*
 * Label attached to a unit, updated one LabelType at a time. Owner may be null, so check it before
 * reading the unit.
 */
namespace ZV.UI;

public class UnitLabel : Behaviour
{
    public void ShowLabel() => NotBuilt.Call();

    public void HideLabel() => NotBuilt.Call();

    public UnitRef? Owner { get; set; }

    public void UpdateLabel(LabelType type, string text) => NotBuilt.Call();

    public void UpdateGuildWarPointRankingPart(Shared.GuildSimpleData? guildData) => NotBuilt.Call();
}
