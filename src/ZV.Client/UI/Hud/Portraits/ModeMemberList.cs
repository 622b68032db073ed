/*
 * Finds a member's portrait by hero index and turns health and connection news into portrait
 * states. Unknown heroes are ignored.
 */
namespace ZV.UI;

/// <summary>The portraits of a mode's own team, which follow its members' health and connections.</summary>
public abstract class ModeMemberList : PortraitList
{
    private const double PARTY_MEMBER_HP_WARNING = 0.15;

    public bool IsPartyMember(long heroIdx) => GetMemberPortrait(heroIdx) is not null;

    public void RefreshPlayerState(long heroIdx, long curHp, long maxHp, bool subHero = false)
    {
        if (IsMyHero(heroIdx) || GetMemberPortrait(heroIdx) is not { } portrait)
            return;

        // Set before the state, because the Die state reads this colour when it tints the face.
        portrait.SetPortraitDieColor(subHero ? Color.Gray : Color.Red);
        // Below 1 is dead, and up to 15 percent is a warning: of 1000, 149 warns and 151 does not.
        portrait.ChangeState(
            curHp < 1 ? PartyMemberPortrait.State.Die
            : curHp <= maxHp * PARTY_MEMBER_HP_WARNING ? PartyMemberPortrait.State.HPWarning
            : PartyMemberPortrait.State.SameChannel
        );
        portrait.SetHP(curHp, maxHp);
        if (subHero)
            portrait.ActiveReviveObject(curHp < 1);
    }

    public void DisConnect(long heroIdx) => GetMemberPortrait(heroIdx)?.ChangeState(PartyMemberPortrait.State.StandBy);

    public void Logout(long heroIdx)
    {
        if (GetMemberPortrait(heroIdx) is not { } portrait)
            return;

        // The name is read from the portrait, so this comes before its removal.
        Prompts.Tell(T_SYSTEM_MESSAGE_LEAVE_BATTLEFIELD, portrait.GetHeroName());
        RemovePortrait(portrait);
    }
}
