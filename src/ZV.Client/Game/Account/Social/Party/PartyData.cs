using Shared;
using ZV.UI;

namespace ZV;

/// <summary>A party member, an invitation, a request to join, or a hero or party offered by the party finder.</summary>
public sealed class PartyData
{
    public enum PartyContentsType
    {
        Party,
        Guild,
    }

    public enum QuickMsgType
    {
        None,
        Invite,
        Join,
    }

    public bool isLeader;
    public int partyIDX;
    public long heroIdx;
    public int heroType;
    public int heroLv;
    public string heroName = "";
    public int heroCurrHP;
    public int heroMaxHP;

    /// <summary>Seconds, despite the name, left to answer an invitation or a request to join.</summary>
    public float remainMilliSecTime;
    public int zoneZParamID;
    public Vector3 position;
    public int memberCount;
    public PartyContentsType partyContentsType;
    public QuickMsgType quickMessageType;

    /// <summary>The player has already acted on this entry.</summary>
    public bool inviteOrJoinRequested;
    public int battlePower;
    public PartyInfoData? partyInfo;
    public PartyMemberPortrait.State state;
}
