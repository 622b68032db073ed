/*
 * Fills a grid with member portraits that pass through two states. AddPartyMember leaves a new one
 * in StandBy, and LoadComplete moves it to SameChannel once that hero has loaded.
 */
namespace ZV.UI;

/// <summary>The own team in the arena, the party in an elite dungeon, or the sub heroes.</summary>
public sealed class WigSimplePartyMemeberList : ModeMemberList
{
    private Grid _memberListGrid = null!;

    public PartyMemberPortrait AddPartyMember(
        long heroIdx,
        _ID_Hero heroID,
        int secondClassID,
        int level,
        string heroName
    )
    {
        var portrait = AddPortrait(_memberListGrid);
        portrait.SetHeroInfo(heroIdx, heroID, level, heroName, secondClassID);
        portrait.ChangeState(PartyMemberPortrait.State.StandBy);
        return portrait;
    }

    public void LoadComplete(long heroIdx)
    {
        // A hero without a portrait here is passed over, so no join message appears either.
        if (GetMemberPortrait(heroIdx) is not { } portrait)
            return;

        Prompts.Tell(T_SYSTEM_MESSAGE_JOIN_BATTLEFIELD, portrait.GetHeroName());
        portrait.ChangeState(PartyMemberPortrait.State.SameChannel);
    }
}
