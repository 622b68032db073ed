namespace ZV;

/// <summary>What the player reads for the rows of the design tables, by their ids; empty for a row that is missing.</summary>
public static class Names
{
    public static string Item(int id) => StringTable.GetString(TextInfo.Item.Type, TextInfo.Item.Field.Name, id);

    public static string Currency(CurrencyType type) => Read(CurrencyContainer.GetCostTypeInfo(type)?.Name);

    public static string CurrencyDescription(CurrencyType type) => Read(CurrencyContainer.GetCostTypeInfo(type)?.Desc);

    public static string Monster(int id) =>
        StringTable.GetString(TextInfo.Monster.Type, TextInfo.Monster.Field.Name, id);

    public static string Npc(int id) => StringTable.GetString(TextInfo.Npc.Type, TextInfo.Npc.Field.Name, id);

    public static string NpcTitle(int id) => StringTable.GetString(TextInfo.Npc.Type, TextInfo.Npc.Field.Title, id);

    public static string HeroClass(int id) => StringTable.GetString(TextInfo.Hero.Type, TextInfo.Hero.Field.Name, id);

    public static string ItemDescription(int id) =>
        StringTable.GetString(TextInfo.Item.Type, TextInfo.Item.Field.Desc, id);

    public static string Skill(int id) => StringTable.GetString(TextInfo.Skill.Type, TextInfo.Skill.Field.Name, id);

    public static string SkillDescription(int id) =>
        StringTable.GetString(TextInfo.Skill.Type, TextInfo.Skill.Field.Desc, id);

    public static string Map(int id) => StringTable.GetString(TextInfo.Map.Type, TextInfo.Map.Field.Name, id);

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

    public static string Title(int id) =>
        StringTable.GetString(TextInfo.TitleData.Type, TextInfo.TitleData.Field.TitleName, id);

    /// <summary>A quest of the story of the player's realm; null for a row that is missing.</summary>
    public static (string Number, string Title)? MainQuest(int id) =>
        Realms.MainQuest(id) is { } quest
            ? (
                quest.QuestNum,
                StringTable.GetString(
                    Realms.Own(TextInfo.QuestMain_Verere.Type, TextInfo.QuestMain_Zedezure.Type),
                    TextInfo.QuestMain_Verere.Field.Title,
                    id
                )
            )
            : null;

    public static string ShopMission(int index) =>
        StringTable.GetString(TextInfo.PrimiumShopMissionList.Type, TextInfo.PrimiumShopMissionList.Field.Title, index);

    public static string Shop(int id) =>
        StringTable.GetString(TextInfo.ShopBase.Type, TextInfo.ShopBase.Field.ShopName, id);

    public static string ShopTab(int id) =>
        StringTable.GetString(TextInfo.ShopTab.Type, TextInfo.ShopTab.Field.Name, id);

    public static string ExchangeTab(int index) => Read(Design.GetData_ItemExchangeTabBase(index)?.Name);

    public static string Event(int index) =>
        StringTable.GetString(TextInfo.EventCollabo.Type, TextInfo.EventCollabo.Field.EventTitle, index);

    public static string EventGoods(int index) =>
        StringTable.GetString(TextInfo.EventShopGoods.Type, TextInfo.EventShopGoods.Field.Name, index);

    public static string EventGoodsDescription(int index) =>
        StringTable.GetString(TextInfo.EventShopGoods.Type, TextInfo.EventShopGoods.Field.Desc, index);

    public static string Wing(int id) =>
        StringTable.GetString(TextInfo.WingInfo.Type, TextInfo.WingInfo.Field.Name, id);

    public static string Ride(int id) => Read(Design.GetData_RideInfo(id)?.Name);

    public static string Costume(int id) =>
        StringTable.GetString(TextInfo.CostumeInfo.Type, TextInfo.CostumeInfo.Field.Name, id);

    public static string Fairy(int id) => StringTable.GetString(TextInfo.Fairy.Type, TextInfo.Fairy.Field.Name, id);

    public static string SpellPattern(int id) =>
        StringTable.GetString(TextInfo.SpellPattern.Type, TextInfo.SpellPattern.Field.Name, id);

    public static string Passive(int id) => Read(Design.GetData_Passive(id)?.PassiveSlotName);

    public static string PassiveCard(int index) =>
        StringTable.GetString(TextInfo.PassiveCardInfo.Type, TextInfo.PassiveCardInfo.Field.CardName, index);

    public static string SecondClass(int id) =>
        StringTable.GetString(TextInfo.SecondClass.Type, TextInfo.SecondClass.Field.Name, id);

    /// <summary>A rank within the realm.</summary>
    public static string RealmClass(int id) =>
        StringTable.GetString(TextInfo.AllianceClasses.Type, TextInfo.AllianceClasses.Field.Name, id);

    public static string Achievement(int id) =>
        StringTable.GetString(TextInfo.Achievement.Type, TextInfo.Achievement.Field.Name, id);

    public static string AchievementDescription(int id) =>
        StringTable.GetString(TextInfo.Achievement.Type, TextInfo.Achievement.Field.Desc, id);

    public static string NpcJob(int id) => StringTable.GetString(TextInfo.NpcJob.Type, TextInfo.NpcJob.Field.Name, id);

    public static string Server(int index) =>
        StringTable.GetString(TextInfo.ServerListInfo.Type, TextInfo.ServerListInfo.Field.Name, index);

    private static string Read(int? text) => text is { } id ? StringTable.GetString(id) : "";
}
