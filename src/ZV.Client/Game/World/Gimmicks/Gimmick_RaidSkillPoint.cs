using ZV.UI;

namespace ZV;

/// <summary>Using it sets off a skill.</summary>
public sealed class Gimmick_RaidSkillPoint : Gimmick_Raid
{
    protected override WigRaidInterationButton.State Offer => WigRaidInterationButton.State.SkillPoint;
}
