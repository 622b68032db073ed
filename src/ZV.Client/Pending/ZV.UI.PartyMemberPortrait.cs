/*
 * Portrait of one party member, set from hero ID and second class.
 */
namespace ZV.UI;

public sealed class PartyMemberPortrait : Behaviour
{
    /// <summary>
    /// SameChannel is 0, so an unset State reads as SameChannel.
    /// </summary>
    public enum State
    {
        SameChannel,
        NotSameChannel,
        StandBy,
        Die,
        Dungeon,
        HPWarning,
    }

    public Action<long>? actionTouchMember { get; set; }

    public void SetPortrait(_ID_Hero heroID, int secondClassID) => NotBuilt.Call();
}
