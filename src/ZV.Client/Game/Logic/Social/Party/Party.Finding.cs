using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

// What the party finder shows: recommendations, searches and the party's settings.
public static partial class Party
{
    private const float RecommendLockSeconds = 5;

    private static Action? _callbackRecommandHeroListRecvDone;
    private static Action? _callbackRecommandPartyListRecvDone;

    public static void RequestGetRecommendPartyHero(Action? recvDoneCallback) =>
        PacketChecker.Instance.SendUnlessLocked(
            PacketCheckType.Party_Recommend_Hero,
            () =>
            {
                _callbackRecommandHeroListRecvDone = recvDoneCallback;
                Prompts.BeginWait();
                Server.ReqGetRecommendPartyHero();
            },
            instead: recvDoneCallback,
            RecommendLockSeconds
        );

    public static void RequestGetRecommendParty(Action? recvDoneCallback) =>
        PacketChecker.Instance.SendUnlessLocked(
            PacketCheckType.Party_Recommend_Party,
            () =>
            {
                _callbackRecommandPartyListRecvDone = recvDoneCallback;
                Prompts.BeginWait();
                Server.ReqGetRecommendParty();
            },
            instead: recvDoneCallback,
            RecommendLockSeconds
        );

    public static void ReceiveGetRecommendPartyHero(Error_Party error_result, List<PartyHeroRecommendData> heroes)
    {
        Prompts.EndWait();
        Me.PartyDataContainer.ClearRecommandHeroList();
        if (error_result == Error_Party.Sucess)
            heroes
                .ConvertAll(EntryOf)
                .FindAll(hero => hero.heroName != "" && Design.GetData_Hero(hero.heroType) is not null)
                .ForEach(Me.PartyDataContainer.AddRecommandHeroListData);
        _callbackRecommandHeroListRecvDone?.Invoke();
    }

    public static void ReceiveGetRecommendParty(Error_Party error_result, List<PartyInfoData> parties)
    {
        Prompts.EndWait();
        Me.PartyDataContainer.ClearRecommandPartyList();
        if (error_result == Error_Party.Sucess)
            parties.ConvertAll(EntryOf).ForEach(Me.PartyDataContainer.AddRecommandPartyListData);
        _callbackRecommandPartyListRecvDone?.Invoke();
    }

    public static void RequestFindPartyHeroByName(string target_hero_name)
    {
        Prompts.BeginWait();
        Server.ReqFindPartyHeroByName(target_hero_name);
    }

    public static void RequestFindPartyByComment(string find_comment)
    {
        Prompts.BeginWait();
        Server.ReqGetRecommendPartyByComment(find_comment);
    }

    public static void ReceiveFindPartyHeroByName(Error_Party error_result, List<PartyHeroRecommendData> heroes) =>
        ShowFound(error_result, heroes.ConvertAll(EntryOf), (finder, found) => finder.DisplayFindRecommandHero(found));

    public static void ReceiveFindPartyByComment(Error_Party error_result, List<PartyInfoData> parties) =>
        ShowFound(
            error_result,
            parties.ConvertAll(EntryOf),
            (finder, found) => finder.DisplayFindRecommandParty(found)
        );

    public static void RequestPartySetting(PartyInfoBase partyInfo)
    {
        if (MyPartyEntry is not { } me)
            return;

        Prompts.BeginWait();
        Server.ReqPartySetting(me.partyIDX, partyInfo);
    }

    public static void ReceivePartySetting(Error_Party error_result)
    {
        Prompts.EndWait();
        CheckAnswer(error_result);
    }

    public static void SendPartySettingData(PartyInfoBase partyInfoBase)
    {
        AdoptSettings(partyInfoBase);
        Finder?.RefreshPartySettingInfo();
    }

    private static void AdoptSettings(PartyInfoBase settings)
    {
        var own = Me.PartyDataContainer.GetPartyInfoBase();
        (own.PartyComment, own.AcceptableLevel) = (settings.PartyComment, settings.AcceptableLevel);
        (own.EnableApply, own.MapType) = (settings.EnableApply, settings.MapType);
    }

    private static void ReofferRecommendations()
    {
        Me.PartyDataContainer.RequestingReadyRecommandPartyList();
        Me.PartyDataContainer.RequestingReadyRecommandHeroList();
    }

    private static void ShowFound(
        Error_Party result,
        List<PartyData> found,
        Action<WinPartyFind, List<PartyData>> display
    )
    {
        Prompts.EndWait();
        if (!CheckAnswer(result))
        {
            Finder?.SetSearchButton(false);
            Finder?.Refresh();
            return;
        }

        Me.PartyDataContainer.ClearFindList();
        found.ForEach(Me.PartyDataContainer.AddFindList);
        if (Finder is { } finder)
            display(finder, found);
    }

    private static PartyData EntryOf(PartyHeroRecommendData hero)
    {
        var entry = _HeroZoneDataToPartyData(hero.HeroZoneData);
        entry.battlePower = hero.BattlePower;
        return entry;
    }

    private static PartyData EntryOf(PartyInfoData party) =>
        new()
        {
            partyIDX = party.PartyIdx,
            partyInfo = party,
            remainMilliSecTime = REMAIN_TIME_MILLISEC,
        };
}
