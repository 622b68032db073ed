using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// The player's party. The server decides every change; membership follows its member updates, never the answers.
/// </summary>
public static partial class Party
{
    private static Action? _callbackInviteAndJoinListModified;

    // Whom the last request was about, which its answer does not say.
    private static long _requestedHeroIdx;
    private static int _requestedPartyId;

    public static Action<PartyUpdateType>? CallbackPartyMemberChanged { get; set; }
    public static Action? MemberRefreshCallback { get; set; }

    private static List<PartyData> Members => Me.PartyDataContainer.GetMemberDataList();
    private static PartyData? MyPartyEntry => Me.PartyDataContainer.GetMemberData(MyHeroData.HIDX);
    private static WinPartyFind? Finder => WorldScreen.IfOpen<WinPartyFind>();
    private static WinPartyFind? FinderOnTop => WorldScreen.TopWindow as WinPartyFind;

    public static void prepare()
    {
        _recvUpdatedMemberDataList = [];
        foreach (var inbox in new[] { _invitations, _joinRequests })
        {
            // A lost connection empties the lists first, and somebody may have asked since.
            inbox.Forget(kept: inbox.Entries.Count);
            inbox.DeleteCard();
        }
        (_callbackRefuse, _callbackLeaveParty, _leaveParty) = (null, null, false);
    }

    public static void SetCallbackListModified(Action? callback) => _callbackInviteAndJoinListModified = callback;

    public static void InviteAndJoinListModified() => _callbackInviteAndJoinListModified?.Invoke();

    /// <summary>Whether the whole party can enter a matching; says why not.</summary>
    public static bool CheckNOAdmission()
    {
        var obstacle =
            Members.Exists(member => member.zoneZParamID == 0) ? Error_Party.CanNotMatchMemberIsNotOnline
            : Members.Exists(member => member.heroCurrHP < 1) ? Error_Party.CanNotMatchMemberIsDead
            : Members.Exists(member => !IsMyHero(member.heroIdx) && IsDungeon(member.zoneZParamID))
                ? Error_Party.CanNotMatchMemberIsInEliteDungeon
            : Error_Party.Sucess;
        _showMessageBox(obstacle);
        return obstacle == Error_Party.Sucess;
    }

    public static bool CheckDungeonWithParty() =>
        MyPartyEntry is { } me && Members.Find(member => member.isLeader)?.zoneZParamID == me.zoneZParamID;

    public static void ErrorHandle_NotFound_Member() =>
        Prompts.Notice(T_PARTY_SYSTEM_MESSAGE_33)?.OnDismissed(() => FinderOnTop?.Refresh());

    public static void _partySysMsgToString(Error_Party partySysMsg, out string title, out string desc, out int msgId)
    {
        title = T_MESSAGE_BOX_PARTY_NOTICE_TITLE.Text();
        var isKnown = Enum.TryParse<_ID_TextTable>($"T_PARTY_SYSTEM_MESSAGE_{(int)partySysMsg}", out var text);
        (msgId, desc) = isKnown ? ((int)text, text.Text()) : (0, "");
    }

    public static PartyMemberData PartyDataToPartyMemberData(PartyData destData) =>
        new()
        {
            CurHP = destData.heroCurrHP,
            MaxHP = destData.heroMaxHP,
            IsOwner = destData.isLeader,
            HeroZoneData = new()
            {
                HIDX = destData.heroIdx,
                HeroName = destData.heroName,
                Level = (short)destData.heroLv,
                HeroZParamID = destData.heroType,
                ZoneZParamID = destData.zoneZParamID,
            },
        };

    private static void _showMessageBox(Error_Party errorResult)
    {
        if (errorResult != Error_Party.Sucess)
            PacketResult.ShowErrorResult(errorResult);
    }

    /// <summary>Shows an answer's error.</summary>
    private static bool CheckAnswer(Error_Party result)
    {
        _showMessageBox(result);
        return result == Error_Party.Sucess;
    }

    private static bool IsDungeon(int zone) =>
        Design.GetData_Map(zone) is null && Design.GetData_DungeonInfo(zone) is not null;

    private static PartyData _HeroZoneDataToPartyData(HeroZoneData destData) =>
        new()
        {
            heroIdx = destData.HIDX,
            heroName = destData.HeroName,
            heroLv = destData.Level,
            heroType = destData.HeroZParamID,
            zoneZParamID = destData.ZoneZParamID,
            position = new(destData.fPosX, destData.fPosY, destData.fPosZ),
            partyInfo = new() { OwnerHeroSecondClassID = destData.SecondClassID },
            remainMilliSecTime = REMAIN_TIME_MILLISEC,
        };

    private static PartyData _PartyMemberDataToPartyData(PartyMemberData destData, int partyUIDX)
    {
        var member = _HeroZoneDataToPartyData(destData.HeroZoneData);
        (member.partyIDX, member.battlePower) = (partyUIDX, destData.BattlePower);
        Adopt(member, destData);
        return member;
    }

    private static void Adopt(PartyData member, PartyMemberData record)
    {
        var hero = record.HeroZoneData;
        (member.heroCurrHP, member.heroMaxHP, member.isLeader) = (record.CurHP, record.MaxHP, record.IsOwner);
        (member.heroLv, member.zoneZParamID) = (hero.Level, hero.ZoneZParamID);
        member.position = new(hero.fPosX, hero.fPosY, hero.fPosZ);
    }
}
