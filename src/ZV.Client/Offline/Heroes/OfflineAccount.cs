using SharedWeb;
using ZV.UI;

namespace ZV.Network;

/// <summary>What the offline servers remember while the game runs. Nothing is written to disk.</summary>
internal static class OfflineAccount
{
    private const short ReadyLevel = 50;

    private static readonly List<HeroData> _heroes = [];
    private static readonly Dictionary<long, OfflineProgress> _progress = [];
    private static readonly Dictionary<long, HeroJournal> _journals = [];
    private static readonly HashSet<long> _readyHeroes = [];
    private static long _heroIDX;
    private static bool _readyHeroesMade;
    private static AccountJournal? _accountJournal;

    /// <summary>The server group that the player last logged in to; 0 before the first time.</summary>
    public static short LastServer { get; set; }

    /// <summary>What the connected hero had when it last left the world; null on its first visit.</summary>
    public static OfflineProgress? Progress => _progress.GetValueOrDefault(Me.ConnectedHeroIdx);

    public static AccountJournal AccountJournal => _accountJournal ??= new(grown: Main.AllHeroReady);

    /// <summary>The battle power of all the heroes together.</summary>
    public static int CombinedPower =>
        _heroes.Sum(hero =>
            hero.HIDX == Me.ConnectedHeroIdx && MainHero.Power is > 0 and var power ? power : hero.BattlePower
        );

    /// <summary>The connected hero's.</summary>
    public static HeroJournal Journal
    {
        get
        {
            var hero = Me.ConnectedHeroIdx;
            if (!_journals.TryGetValue(hero, out var journal))
                _journals[hero] = journal = new(Me.CurrentAlliance, IsReadyHero);
            return journal;
        }
    }

    /// <summary>The connected hero was made ready, and so owns more than it could have earned.</summary>
    public static bool IsReadyHero => _readyHeroes.Contains(Me.ConnectedHeroIdx);

    public static bool HasHeroes => _heroes.Count > 0;

    public static List<HeroData> ReadyHeroes => _heroes.FindAll(hero => _readyHeroes.Contains(hero.HIDX));

    /// <summary>The connected hero as it left the world, or else as it first enters it.</summary>
    /// <param name="hero">As the list shows it, where it may have been given a new name and a new look.</param>
    public static Shared.HeroData Enter(Shared.HeroData hero)
    {
        Me.AwakenData = AccountJournal.Awakening;
        if (Progress is { } kept)
        {
            (kept.Hero.HeroName, kept.Hero.HeroShapeData) = (hero.HeroName, hero.HeroShapeData);
            if (Find(hero.HIDX) is { } listed)
                (kept.Hero.IsChangeHeroShapDataAble, kept.Hero.IsChangeHeroNameAble) = (
                    listed.IsOwnerShapeDataChange,
                    listed.IsOwnerHeroNameChange
                );
            return kept.Hero;
        }

        BadgeManager.DeleteFilesOf(hero.HIDX);
        if (!IsReadyHero)
            _progress[hero.HIDX] = FirstBelongings.Of(hero);
        return hero;
    }

    public static List<HeroData> ListHeroes()
    {
        if (Main.AllHeroReady && !_readyHeroesMade)
            CreateReadyHeroes();
        return [.. _heroes];
    }

    public static HeroData Create(int heroID, string name, AllianceType realm, HeroShapeData shape)
    {
        HeroData hero = new()
        {
            HIDX = ++_heroIDX,
            ZParamID = heroID,
            HeroName = name,
            AllianceType = (byte)realm,
            Level = 1,
            LastZoneZParamID = (int)realm.Home,
            BattlePower = FirstBelongings.PowerOf(heroID, level: 1, isReady: false),
            EquippedWingData = new(),
            HeroShapeData = shape,
        };
        _heroes.Add(hero);
        return hero;
    }

    public static bool IsNameTaken(string name) =>
        _heroes.Exists(hero => hero.HeroName.Equals(name, StringComparison.OrdinalIgnoreCase));

    public static bool IsOwn(long heroIdx) => Find(heroIdx) is not null;

    public static HeroData? Find(long heroIdx) => _heroes.Find(hero => hero.HIDX == heroIdx);

    /// <summary>
    /// Gives experience to a hero that is not being played. The list shows it, and the hero has it when it comes.
    /// </summary>
    public static void GiveExp(long heroIdx, int exp)
    {
        if (Find(heroIdx) is not { } hero)
            return;

        hero.EXP += exp;
        while (hero.Level < Logic.Heroes.TopOrdinaryLevel && hero.EXP >= Logic.Heroes.GetHeroExp(hero.Level))
            hero.Level++;
        AccountJournal.HallOfHeroExp[heroIdx] = AccountJournal.HallOfHeroExp.GetValueOrDefault(heroIdx) + exp;
    }

    /// <summary>Uses up the change that a ticket has allowed.</summary>
    public static Error_ContetntsServer ChangeLook(long heroIdx, HeroShapeData shape)
    {
        if (Find(heroIdx) is not { IsOwnerShapeDataChange: 1 } hero)
            return Error_ContetntsServer.FAILED_ETC;

        (hero.HeroShapeData, hero.IsOwnerShapeDataChange) = (shape, 0);
        return Error_ContetntsServer.SUCCESS;
    }

    /// <inheritdoc cref="ChangeLook"/>
    public static Error_ContetntsServer Rename(long heroIdx, string name)
    {
        if (Find(heroIdx) is not { IsOwnerHeroNameChange: 1 } hero)
            return Error_ContetntsServer.FAILED_ETC;
        if (IsNameTaken(name))
            return Error_ContetntsServer.FAILED_DUPLICATE_NAME;

        (hero.HeroName, hero.IsOwnerHeroNameChange) = (name, 0);
        return Error_ContetntsServer.SUCCESS;
    }

    public static void Delete(long heroIdx)
    {
        _heroes.RemoveAll(hero => hero.HIDX == heroIdx);
        _progress.Remove(heroIdx);
        _journals.Remove(heroIdx);
        AccountJournal.WithdrawFromGuilds(heroIdx);
    }

    /// <summary>Called as the world is left, while the containers still stand.</summary>
    public static void KeepHeroInPlay()
    {
        // A visit that broke off while loading has only part of what the hero owns.
        if (
            Me is not { CurrentHeroData: { } record, ItemContainer: not null, CurrencyContainer.IsReady: true } account
            || record.HIDX != account.ConnectedHeroIdx
            || !account.HasInitialServerData
        )
            return;

        _progress[record.HIDX] = OfflineProgress.Of(account, Progress);
        AccountJournal.Keep(account);
        Journal.Guild.Player?.UnixTime = Utility.UnixNow;
        if (Find(record.HIDX) is not { } listed)
            return;

        (listed.Level, listed.EXP) = (record.Level, record.Exp);
        (listed.BeyondLevel, listed.BeyondEXP) = ((short)record.BeyondLevel, record.BeyondExp);
        listed.SecondClassID = record.SecondClassID;
        listed.BattlePower = MyHero is null ? listed.BattlePower : MainHero.Power;
        if (
            ModeType == GameMode.Type.Field
            && Logic.Map.IsOurAllianceMap()
            && AreaManager.Instance.getStartPoint(account.CurrentAlliance) is not null
        )
            listed.LastZoneZParamID = record.LastZoneZParamID = CurrentMapID;
        var wing = account.WingContainer.GetEquippedWing()?.GetSharedWingData() ?? new();
        listed.EquippedWingData = new()
        {
            WingUID = wing.WingIdx,
            ZParamID =
                wing.ZParamID != 0 && account.WingContainer.DISPLAY_WING_ID is not 0 and var look
                    ? (int)look
                    : wing.ZParamID,
            AccEther = wing.AccEther,
        };
        listed.EquippedItemList = record.EquippedItemList.ConvertAll(item => new ItemData
        {
            ItemUID = item.ItemIdx,
            ZParamID = item.ZParamID,
            IsEquipped = true,
            EnchantLevel = item.EnchantLevel,
            ItemStack = item.ItemStack,
            ItemState = (byte)item.ItemState,
            BreakCount = item.BreakCount,
        });
        listed.EquippedCostumeList = account
            .CostumeContainer.GetEquippedCostumeData()
            .ConvertAll(costume => new CostumeData
            {
                CostumeUID = costume.CostumeIdx,
                ZParamID = costume.ZParamID,
                EnchantLevel = costume.EnchantLevel,
                IsEquipped = true,
            });
    }

    private static void CreateReadyHeroes()
    {
        _readyHeroesMade = true;
        foreach (var heroClass in Logic.HeroClass.IDs)
        {
            var hero = Create((int)heroClass, "", AllianceType.Verere, new());
            _readyHeroes.Add(hero.HIDX);
            hero.BattlePower = FirstBelongings.PowerOf(hero.ZParamID, ReadyLevel, isReady: true);
            (hero.HeroName, hero.Level, hero.HeroShapeData.HIDX) = ($"히어로_{hero.HIDX}", ReadyLevel, hero.HIDX);
            var look = CustomizingDNAValueConverter.FirstLookOf((_ID_Hero)hero.ZParamID);
            CustomizingDNAValueConverter.DescriptionToHeroShapeData(look, hero.HeroShapeData);
            var wing = FirstBelongings.ReadyWing;
            hero.EquippedWingData = new() { WingUID = wing.WingIdx, ZParamID = wing.ZParamID };
        }
    }
}
