namespace ZV.UI;

public sealed class PartyMemberPortrait : Behaviour
{
    public enum State
    {
        SameChannel,
        NotSameChannel,
        StandBy,
        Die,
        Dungeon,
        HPWarning,
    }
}
