using Shared;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private const int SecondsToDecline = 4;

    public override void ReqGetPartyInfo()
    {
        Journal.Party ??= OfflineAccount.IsReadyHero ? _CreateDummyPartyMember() : [];
        // The player's own hero may have risen since it joined, or been renamed.
        if (Journal.Party.Find(member => IsMyHero(member.HeroZoneData.HIDX))?.HeroZoneData is { } own)
            (own.HeroName, own.Level) = (MainHero.Display.HeroName, MainHero.Display.HeroLevel);
        _receiver.ResGetPartyInfo(
            Error_Party.Sucess,
            [.. Journal.Party],
            0,
            Journal.PartySettings ?? Me.PartyDataContainer.GetPartyInfoBase()
        );
    }

    public override void ReqInviteToParty(long target_hero_idx)
    {
        _receiver.ResInviteToParty(Error_Party.Sucess, 0);
        Journal.Pending.Add(SecondsToDecline, () => _receiver.Send_RefuseToParty(false, 0, NameOf(target_hero_idx)));
    }

    public override void ReqJoinToParty(int party_idx)
    {
        _receiver.ResJoinToParty(Error_Party.Sucess);
        Journal.Pending.Add(SecondsToDecline, () => _receiver.Send_RefuseToParty(true, 0, NameOf(party_idx)));
    }

    public override void ReqRefuseToParty(bool join, long target_hero_idx, byte receiveType) =>
        _receiver.ResRefuseToParty(Error_Party.Sucess, join, receiveType);

    public override void ReqAcceptToParty(bool join, long target_hero_idx)
    {
        Journal.Party = _CreateDummyPartyMember();
        _receiver.ResAcceptToParty(Error_Party.Sucess, join, false);
        _receiver.Send_UpdatePartyMemberDatas(PartyUpdateType.Join, [.. Journal.Party], 0);
    }

    public override void ReqLeaveFromParty(int partyUIDX) =>
        NextFrame(() =>
        {
            (Journal.Party, Journal.PartySettings) = ([], null);
            _receiver.ResLeaveFromParty(Error_Party.Sucess);
            var members = Me.PartyDataContainer.GetMemberDataList().ConvertAll(Logic.Party.PartyDataToPartyMemberData);
            _receiver.Send_UpdatePartyMemberDatas(PartyUpdateType.Leave, members, partyUIDX);
            // A raid is the party's.
            if (ModeType == GameMode.Type.MultiRaid)
                _receiver.SendModeReturnToZone();
        });

    public override void ReqTurnOverPartyOwner(int partyUIDX, long target_hero_idx)
    {
        List<PartyMemberData> members = [.. Journal.Party ?? []];
        members.ForEach(member => member.IsOwner = member.HeroZoneData.HIDX == target_hero_idx);
        _receiver.ResTurnOverPartyOwner(Error_Party.Sucess);
        _receiver.Send_UpdatePartyMemberDatas(PartyUpdateType.TurnOverOwner, members, partyUIDX);
    }

    public override void ReqExpelFromParty(int partyUIDX, long target_hero_idx)
    {
        Journal.Party?.RemoveAll(member => member.HeroZoneData.HIDX == target_hero_idx);
        _receiver.ResExpelFromParty(Error_Party.Sucess);
        _receiver.Send_UpdatePartyMemberDatas(PartyUpdateType.Expel, [.. Journal.Party ?? []], partyUIDX);
    }

    public override void ReqGetRecommendPartyHero() => _receiver.ResGetRecommendPartyHero(Error_Party.Sucess, []);

    public override void ReqFindPartyHeroByName(string target_hero_name) =>
        _receiver.ResFindPartyHeroByName(Error_Party.Sucess, []);

    public override void ReqGetRecommendParty() => _receiver.ResGetRecommendParty(Error_Party.Sucess, []);

    public override void ReqGetRecommendPartyByComment(string find_comment) =>
        NextFrame(() => _receiver.ResGetRecommendPartyByComment(Error_Party.RecommendPartySearchNotFound, []));

    public override void ReqPartySetting(int partyUIDX, PartyInfoBase Party_Info_Base) =>
        NextFrame(() =>
        {
            Journal.PartySettings = Party_Info_Base;
            _receiver.ResPartySetting(Error_Party.Sucess);
            _receiver.Send_PartySettingData(Party_Info_Base);
        });

    private static List<PartyMemberData> _CreateDummyPartyMember() =>
        [
            PartyMember(MainHero.Display, 10000, leads: true),
            PartyMember(Strangers.OfRealm(Me.CurrentAlliance, 41), 10000),
            PartyMember(Strangers.OfRealm(Me.CurrentAlliance, 42), 15000),
            PartyMember(Strangers.OfRealm(Me.CurrentAlliance, 43), 20000),
        ];

    /// <param name="leads">The player's own hero. The others are out on the moor.</param>
    private static PartyMemberData PartyMember(HeroDisplayData hero, int health, bool leads = false) =>
        new()
        {
            IsOwner = leads,
            CurHP = health,
            MaxHP = 50000,
            BattlePower = OfflineAccount.Find(hero.HIDX)?.BattlePower ?? Strangers.PowerOf(hero),
            HeroZoneData = new()
            {
                HIDX = hero.HIDX,
                HeroZParamID = hero.HeroZParamID,
                Level = hero.HeroLevel,
                HeroName = hero.HeroName,
                ZoneZParamID = (int)(leads ? Me.CurrentAlliance.Home : _ID_Map.WM_Wilds),
            },
        };

    private static string NameOf(long hero) => Known(hero).HeroName;
}
