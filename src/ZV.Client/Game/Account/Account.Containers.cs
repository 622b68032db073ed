/*
 * Owns the account's data containers and takes them through a cycle: prepareContainers makes them,
 * resetContainers empties some in place, and removeContainers clears and lets go of most. The flag
 * _prepared_containers links the three, so a reset or removal without a preparation before it does
 * nothing. The reconnection argument decides what survives, so a removal and the preparation after
 * it should be given the same value.
 */
namespace ZV;

// The containers exist from entering the world until leaving it; outside the world they are null.
public sealed partial class Account
{
    /// <summary>
    /// True from the end of a preparation to the end of a removal. The guards need it because the
    /// containers are used there without null checks.
    /// </summary>
    private bool _prepared_containers;

    /// <summary>
    /// The null! hides the empty state from the compiler, here and below, so nothing warns a caller
    /// who reads a container too early or after a removal.
    /// </summary>
    public ItemContainer WareHouseContainer { get; private set; } = null!;
    public ShopContainer ShopDataContainer { get; private set; } = null!;
    public ItemContainer ItemContainer { get; private set; } = null!;
    public CurrencyContainer CurrencyContainer { get; private set; } = null!;
    public PartyDataContainer PartyDataContainer { get; private set; } = null!;
    public AchievementContainer AchievementContainer { get; private set; } = null!;
    public RankContainer RankContainer { get; private set; } = null!;
    public FriendContainer FriendContainer { get; private set; } = null!;
    public WingContainer WingContainer { get; private set; } = null!;
    public DungeonManager DungeonManager { get; private set; } = null!;
    public QuestContainer QuestContainer { get; private set; } = null!;
    public MailContainer MailContainer { get; private set; } = null!;
    public CostumeContainer CostumeContainer { get; private set; } = null!;
    public GuildContainer GuildContainer { get; private set; } = null!;
    public EventContainer EventContainer { get; private set; } = null!;
    public TitleContainer TitleContainer { get; private set; } = null!;
    public MultiMatchContainer MultiMatchContainer { get; private set; } = null!;
    public FairyContainer FairyContainer { get; private set; } = null!;
    public ArenaContainer ArenaContainer { get; private set; } = null!;
    public OpenEventContainer OpenEventContainer { get; private set; } = null!;
    public CollaboEventContainer CollaboEventContainer { get; private set; } = null!;
    public BossEventContainer BossEventContainer { get; private set; } = null!;
    public RideContainer RideContainer { get; private set; } = null!;
    public PassiveContainer PassiveContainer { get; private set; } = null!;
    public TutorialContainer TutorialContainer { get; private set; } = null!;
    public TimeContainer TimeContainer { get; private set; } = null!;
    public GuildWarContainer GuildWarContainer { get; private set; } = null!;
    public GuildTerritoryContainer GuildTerritoryContainer { get; private set; } = null!;
    public GuildDungeonContainer GuildDungeonContainer { get; private set; } = null!;
    public SocialActionContainer SocialActionContainer { get; private set; } = null!;
    public ContentsNaviContainer ContentsNaviContainer { get; private set; } = null!;
    public CollectionContainer CollectionContainer { get; private set; } = null!;
    public TalismanContainer TalismanContainer { get; private set; } = null!;

    /// <summary>
    /// Makes every container anew; a reconnection keeps the boss events, the mounts and the passives.
    /// </summary>
    public void prepareContainers(bool reconnectionProcess)
    {
        // Old containers are replaced here, not cleared. A reference kept from before still points
        // at the former object.
        WareHouseContainer = new(ItemContainer.ContainerType.WareHouse);
        ShopDataContainer = new();
        // The bag and the warehouse are two instances of one class, told apart by the type passed
        // in.
        ItemContainer = new(ItemContainer.ContainerType.Bag);
        CurrencyContainer = new();
        PartyDataContainer = new();
        AchievementContainer = new();
        RankContainer = new();
        FriendContainer = new();
        WingContainer = new();
        DungeonManager = new();
        QuestContainer = new();
        MailContainer = new();
        CostumeContainer = new();
        GuildContainer = new();
        EventContainer = new();
        TitleContainer = new();
        MultiMatchContainer = new();
        FairyContainer = new();
        ArenaContainer = new();
        OpenEventContainer = new();
        CollaboEventContainer = new();
        // With true, these three keep whatever they held. On a first preparation, or after a
        // removal with false, that is null, and resetContainers would then fail on
        // BossEventContainer.
        if (!reconnectionProcess)
        {
            BossEventContainer = new();
            RideContainer = new();
            PassiveContainer = new();
        }
        TutorialContainer = new();
        TimeContainer = new();
        GuildWarContainer = new();
        GuildTerritoryContainer = new();
        GuildDungeonContainer = new();
        SocialActionContainer = new();
        ContentsNaviContainer = new();
        CollectionContainer = new();
        TalismanContainer = new();
        // Set last: if a constructor throws, the flag keeps its earlier value.
        _prepared_containers = true;
    }

    /// <summary>Empties what the server sends again after a map change.</summary>
    public void resetContainers()
    {
        if (!_prepared_containers)
            return;

        // The objects stay the same through a reset, so references to them remain good.
        PartyDataContainer.Clear();
        // Ranks, times, the territory and events get Reset here but Clear on removal. These are
        // separate methods, so do not swap them unchecked.
        RankContainer.Reset();
        QuestContainer.Clear();
        OpenEventContainer.Clear();
        // Boss events outlast a reconnection, but not this reset.
        BossEventContainer.Clear();
        TimeContainer.Reset();
        GuildTerritoryContainer.Reset();
        EventContainer.Reset();
    }

    /// <summary>
    /// Drops the containers; fairies, arena, guild dungeon, collection and talismans stay until they are replaced.
    /// </summary>
    public void removeContainers(bool reconnectionProcess)
    {
        // A second removal would otherwise take Clear from a null container and throw.
        if (!_prepared_containers)
            return;

        // Clear is taken from the present object and run, and only then does null replace the
        // property. If Clear throws, the property keeps its object and the rest of the removal is
        // skipped.
        WareHouseContainer = Drop<ItemContainer>(WareHouseContainer.Clear);
        ShopDataContainer = Drop<ShopContainer>(ShopDataContainer.Clear);
        ItemContainer = Drop<ItemContainer>(ItemContainer.Clear);
        CurrencyContainer = Drop<CurrencyContainer>(CurrencyContainer.Clear);
        PartyDataContainer = Drop<PartyDataContainer>(PartyDataContainer.Clear);
        AchievementContainer = Drop<AchievementContainer>(AchievementContainer.Clear);
        RankContainer = Drop<RankContainer>(RankContainer.Clear);
        FriendContainer = Drop<FriendContainer>(FriendContainer.Clear);
        WingContainer = Drop<WingContainer>(WingContainer.Clear);
        // Let go without a Clear call, unlike its neighbours.
        DungeonManager = null!;
        QuestContainer = Drop<QuestContainer>(QuestContainer.Clear);
        MailContainer = Drop<MailContainer>(MailContainer.Clear);
        CostumeContainer = Drop<CostumeContainer>(CostumeContainer.Clear);
        GuildContainer = Drop<GuildContainer>(GuildContainer.Clear);
        EventContainer = Drop<EventContainer>(EventContainer.Clear);
        TitleContainer = Drop<TitleContainer>(TitleContainer.Clear);
        MultiMatchContainer = Drop<MultiMatchContainer>(MultiMatchContainer.Clear);
        OpenEventContainer = Drop<OpenEventContainer>(OpenEventContainer.Clear);
        CollaboEventContainer = Drop<CollaboEventContainer>(CollaboEventContainer.Clear);
        // A removal and a preparation that both get true leave boss events, mounts and passives
        // with the same objects and content.
        if (!reconnectionProcess)
        {
            BossEventContainer = Drop<BossEventContainer>(BossEventContainer.Clear);
            RideContainer = Drop<RideContainer>(RideContainer.Clear);
            PassiveContainer = Drop<PassiveContainer>(PassiveContainer.Clear);
            // Spared on a reconnection too, but prepareContainers replaces it either way, so its
            // old data lasts only until then.
            GuildWarContainer = Drop<GuildWarContainer>(GuildWarContainer.Clear);
        }
        TutorialContainer = Drop<TutorialContainer>(TutorialContainer.Clear);
        TimeContainer = Drop<TimeContainer>(TimeContainer.Clear);
        GuildTerritoryContainer = Drop<GuildTerritoryContainer>(GuildTerritoryContainer.Clear);
        SocialActionContainer = Drop<SocialActionContainer>(SocialActionContainer.Clear);
        ContentsNaviContainer = Drop<ContentsNaviContainer>(ContentsNaviContainer.Clear);
        // From here on resetContainers does nothing, even for the containers that were not
        // dropped.
        _prepared_containers = false;
    }

    /// <summary>
    /// Returns null typed as T, so that clearing and letting go fit in one assignment. T appears
    /// only in the result, so the compiler cannot infer it and each call must name it.
    /// </summary>
    private static T Drop<T>(Action clear)
        where T : class
    {
        clear();
        return null!;
    }
}
