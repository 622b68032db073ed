/*
 * Holds the state of the signed-in player in one shared instance, filled from outside through
 * plain setters as the login and the world deliver their data. The faction and level properties
 * are computed from CurrentHeroData on each read, so they follow a change of hero without being
 * refreshed. Currency reads and the time step are passed on to containers that may not exist yet.
 * clearAll undoes a sign-in, while the flag methods keep DBFlag in step with the server.
 */
using Shared;
using ZV.Network;

namespace ZV;

/// <summary>The player of one sign-in: accounts, heroes, the hero in play and that hero's content containers.</summary>
/// <remarks>
/// Records and lists that arrive with the login or the world are null until then, and again after
/// <see cref="clearAll"/>.
/// </remarks>
public sealed partial class Account : Singleton<Account>
{
    /// <summary>
    /// One bit per DBFlagPerAccount value; readFlag and writeFlagAndSendPacket do the masking.
    /// </summary>
    public byte DBFlag { get; set; }
    public long AccountIDX { get; set; }
    public SharedWeb.AccountData CurrentAccountData { get; set; } = null!;
    public List<SharedWeb.AccountData> AccountDataList { get; set; } = null!;
    public Dictionary<long, List<HeroSimpleData2>> AccountHeroDictionary { get; set; } = [];
    public HollOfHerosData AwakenData { get; set; } = null!;
    public int LoginKey { get; set; }
    public AllianceType CurrentAlliance { get; set; }
    public long RepresentationAccountIDX { get; set; }
    public int RepresentationServerGroupID { get; set; }
    public Guid Mode_GUID { get; set; }

    public List<HeroSimpleData2> CurrentHeroList { get; set; } = null!;
    public HeroData CurrentHeroData { get; set; } = null!;
    public int CurrentUnitIdx { get; set; }
    public _ID_Hero CurrentHeroID { get; set; }
    public AllianceData CurrentHeroAllianceData { get; set; } = null!;
    public List<SpellPatternData> CurrentHeroSpellPatternData { get; set; } = [];
    public bool UseMagicStone { get; set; }
    public List<PassiveCard> PassiveCardList { get; set; } = [];
    public List<RestoreBeyondExpData> CurrentHeroRestoreBeyondExpDataList { get; set; } = [];
    public List<AdvertiseData> RestoreBeyondExpAdvertiseDataList { get; set; } = [];

    public bool WqLogined { get; set; }
    public int ChatBanEndTimestamp { get; set; }
    public long ConnectedHeroIdx { get; set; }
    public int LastZoneZParamID { get; set; }
    public bool FirstEnterWorld { get; set; } = true;
    public bool FromCharacterToWorld { get; set; }
    public int ReserveMoveMapID { get; set; }
    public bool IsPreOpenCustomize { get; set; }
    public int SelectInfinityTowerFloor { get; set; }
    public int CurrentInfinityTowerFloor { get; set; }
    public int TotalCharacterBattlePower { get; set; }
    public bool IsWaitEnterMultiMatch { get; set; }
    public Data_LoginServerRegion? CurrentRegionData { get; set; }

    /// <summary>
    /// Needs a hero in play: with CurrentHeroData null this throws, and so do IsTeamA and
    /// CurrentHeroTotalLevel.
    /// </summary>
    public FactionGroupType CurrentFactionType => (FactionGroupType)CurrentHeroData.FactionGroupType;
    public bool IsTeamA => CurrentFactionType == FactionGroupType.FGT_PC_1;

    /// <summary>The level of the hero in play, with the levels gained beyond the cap.</summary>
    public int CurrentHeroTotalLevel => CurrentHeroData.Level + CurrentHeroData.BeyondLevel;

    /// <summary>
    /// Gives 0 while there is no container, so a zero does not prove that the balance was loaded.
    /// </summary>
    public int getCurrency(CurrencyType type) => CurrencyContainer?.GetCurrency(type) ?? 0;

    public void update(float deltaTime) => DungeonManager?.update(deltaTime);

    /// <summary>
    /// Resets only the members listed here; CurrentRegionData, for one, is not among them. A new
    /// per-sign-in member has to be added by hand.
    /// </summary>
    public void clearAll()
    {
        UseMagicStone = false;
        ConnectedHeroIdx = 0;
        LastZoneZParamID = 0;
        AccountIDX = 0;
        LoginKey = 0;
        CurrentAccountData = null!;
        AccountDataList = null!;
        AwakenData = null!;
        CurrentAlliance = AllianceType.None;
        CurrentHeroList = null!;
        CurrentHeroData = null!;
        CurrentUnitIdx = 0;
        CurrentHeroID = 0;
        CurrentHeroAllianceData = null!;
        CurrentHeroRestoreBeyondExpDataList = [];
        RestoreBeyondExpAdvertiseDataList = [];
        removeContainers(false);
        // Empty arrays count as not arrived in AllArrived, so HasInitialServerData stays false
        // until the flags are prepared again.
        _initialServerDataFlag = [];
        _resettableServerDataFlag = [];
    }

    /// <summary>
    /// With DBFlag 5 (binary 101), flag 4 reads true and flag 2 reads false.
    /// </summary>
    public bool readFlag(DBFlagPerAccount flag_type) => (DBFlag & (int)flag_type) != 0;

    public void writeFlagAndSendPacket(DBFlagPerAccount flag_type, bool flag)
    {
        // From 5, setting flag 2 gives 7 and clearing flag 4 gives 1; the other bits stay. The
        // cast is needed because the bit operators yield int.
        DBFlag = (byte)(flag ? DBFlag | (int)flag_type : DBFlag & ~(int)flag_type);
        // Without player info, or for a Dev player, the change stays local.
        if (ZaltMain.PlayerInfo is not { Dev: false } player)
            return;

        // The whole byte is sent, not just the changed bit, and the reply is ignored.
        Interface
            .sender<ILoginSender>()
            .ReqWriteAccountFlag(player.playerToken, ZaltMain.AppID, player.did, player.playerId, DBFlag, _ => { });
    }
}
