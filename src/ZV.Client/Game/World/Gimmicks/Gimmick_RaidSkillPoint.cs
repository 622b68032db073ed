namespace ZV;

/// <summary>Using it sets off a skill.</summary>
public sealed class Gimmick_RaidSkillPoint : Gimmick_Raid
{
    protected override UI.WigRaidInterationButton.State Offer => UI.WigRaidInterationButton.State.SkillPoint;
}
