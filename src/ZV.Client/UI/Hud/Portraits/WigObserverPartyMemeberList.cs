/*
 * Sorts watched heroes into one grid per alliance, and inherits the lookup, health updates and
 * removal that work across both.
 */
namespace ZV.UI;

/// <summary>Both teams of a match that is being watched.</summary>
public sealed class WigObserverPartyMemeberList : ModeMemberList
{
    private Grid _verereMemberListGrid = null!;
    private Grid _zivaradiMemberListGrid = null!;

    public PartyMemberPortrait AddPartyMember(
        long heroIdx,
        _ID_Hero heroZParamID,
        int secondClassID,
        int heroLevel,
        string heroName,
        AllianceType heroAllianceType
    )
    {
        // The Zivaradi side has a layout of its own; any other alliance value lands in the Verere
        // grid with the standard layout.
        var portrait =
            heroAllianceType == AllianceType.Zivaradi
                ? AddPortrait(_zivaradiMemberListGrid, "Component/UIPrefab_ObserverZivaradiPartyMemberPortrait")
                : AddPortrait(_verereMemberListGrid);
        portrait.SetHeroInfo(heroIdx, heroZParamID, heroLevel, heroName, secondClassID);
        portrait.ChangeState(PartyMemberPortrait.State.SameChannel);
        return portrait;
    }
}
