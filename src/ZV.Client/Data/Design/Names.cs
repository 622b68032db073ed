namespace ZV;

/// <summary>
/// What the player reads for the rows of the design tables, by their ids; empty for a row that is missing.
/// </summary>
public static class Names
{
    public static string Item(int id) => TextInfo.Item.Name.Of(id);

    public static string Currency(CurrencyType type) => Read(CurrencyContainer.GetCostTypeInfo(type)?.Name);

    public static string CurrencyDescription(CurrencyType type) => Read(CurrencyContainer.GetCostTypeInfo(type)?.Desc);

    public static string Monster(int id) => TextInfo.Monster.Name.Of(id);

    public static string Npc(int id) => TextInfo.Npc.Name.Of(id);

    public static string NpcTitle(int id) => TextInfo.Npc.Title.Of(id);

    public static string HeroClass(int id) => TextInfo.Hero.Name.Of(id);

    public static string ItemDescription(int id) => TextInfo.Item.Desc.Of(id);

    public static string Skill(int id) => TextInfo.Skill.Name.Of(id);

    public static string SkillDescription(int id) => TextInfo.Skill.Desc.Of(id);

    public static string Map(int id) => TextInfo.Map.Name.Of(id);

    /// <summary>Without its difficulty: "Gold Mine".</summary>
    public static string Dungeon(int id) => Read(Design.GetData_DungeonInfo(id)?.Name);

    public static string DungeonDescription(int id) => Read(Design.GetData_DungeonInfo(id)?.Desc);

    /// <summary>Empty for a dungeon that has only one.</summary>
    public static string DungeonDifficulty(int id) => Read(Design.GetData_DungeonInfo(id)?.DifficultyText);

    /// <summary>"Gold Mine [Hard]", or "Gold Mine" if it has only one difficulty.</summary>
    public static string DungeonWithDifficulty(int id) =>
        DungeonDifficulty(id) is { Length: > 0 } difficulty ? $"{Dungeon(id)} [{difficulty}]" : Dungeon(id);

    /// <summary>As <see cref="DungeonWithDifficulty"/>, for a heading: "Gold Mine : Hard".</summary>
    public static string DungeonHeading(int id) =>
        DungeonDifficulty(id) is { Length: > 0 } difficulty ? $"{Dungeon(id)} : {difficulty}" : Dungeon(id);

    /// <summary>A chapter of the story dungeons.</summary>
    public static string StoryChapter(int index) => Read(Design.GetData_StoryDungeonList(index)?.Name);

    /// <summary>Empty where there is no stat.</summary>
    public static string Stat(_ID_StatInfo stat) => stat is 0 or STAT_None ? "" : ZParam.GetStatName(stat);

    public static string Stat(int? stat) => Stat((_ID_StatInfo)(stat ?? 0));

    public static string Title(int id) => TextInfo.TitleData.TitleName.Of(id);

    /// <summary>A quest of the story of the player's realm; null for a row that is missing.</summary>
    public static (string Number, string Title)? MainQuest(int id) =>
        Realms.MainQuest(id) is { } quest
            ? (quest.QuestNum, Realms.Own(TextInfo.QuestMain_Verere.Title, TextInfo.QuestMain_Zedezure.Title).Of(id))
            : null;

    public static string ShopMission(int index) => TextInfo.PrimiumShopMissionList.Title.Of(index);

    public static string Shop(int id) => TextInfo.ShopBase.ShopName.Of(id);

    public static string ShopTab(int id) => TextInfo.ShopTab.Name.Of(id);

    public static string ExchangeTab(int index) => Read(Design.GetData_ItemExchangeTabBase(index)?.Name);

    public static string Event(int index) => TextInfo.EventCollabo.EventTitle.Of(index);

    public static string EventGoods(int index) => TextInfo.EventShopGoods.Name.Of(index);

    public static string EventGoodsDescription(int index) => TextInfo.EventShopGoods.Desc.Of(index);

    public static string Wing(int id) => TextInfo.WingInfo.Name.Of(id);

    public static string Ride(int id) => Read(Design.GetData_RideInfo(id)?.Name);

    public static string Costume(int id) => TextInfo.CostumeInfo.Name.Of(id);

    public static string Fairy(int id) => TextInfo.Fairy.Name.Of(id);

    public static string SpellPattern(int id) => TextInfo.SpellPattern.Name.Of(id);

    public static string Passive(int id) => Read(Design.GetData_Passive(id)?.PassiveSlotName);

    public static string PassiveCard(int index) => TextInfo.PassiveCardInfo.CardName.Of(index);

    public static string SecondClass(int id) => TextInfo.SecondClass.Name.Of(id);

    /// <summary>A rank within the realm.</summary>
    public static string RealmClass(int id) => TextInfo.AllianceClasses.Name.Of(id);

    public static string Achievement(int id) => TextInfo.Achievement.Name.Of(id);

    public static string AchievementDescription(int id) => TextInfo.Achievement.Desc.Of(id);

    public static string NpcJob(int id) => TextInfo.NpcJob.Name.Of(id);

    public static string Server(int index) => TextInfo.ServerListInfo.Name.Of(index);

    private static string Read(int? text) => text is { } id ? StringTable.GetString(id) : "";
}
