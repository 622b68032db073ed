namespace ZV;

/// <summary>What differs between the two realms, and which of it is the player's.</summary>
public static class Realms
{
    /// <summary>The pictures of a realm's crest, as their names number them.</summary>
    public enum Crest
    {
        Card = 1,
        Plain = 2,
        Ranking = 3,
    }

    extension(AllianceType realm)
    {
        public bool IsRealm => realm is AllianceType.Verere or AllianceType.Zivaradi;

        public AllianceType Rival => realm.Choose(AllianceType.Zivaradi, AllianceType.Verere);

        public _ID_Map Home => realm.Choose(_ID_Map.WM_Grass_01, _ID_Map.WM_B_Grass_01);

        public string Name =>
            (
                realm.IsRealm
                    ? realm.Choose(T_COMMON_ALLIANCE_VEVOR, T_COMMON_ALLIANCE_DEDARA)
                    : T_COMMON_ALLIANCE_EMPTY
            ).Text();

        /// <summary>The long form of its name; empty for none.</summary>
        public string Title =>
            realm.IsRealm ? realm.Choose(T_COMMON_ALLIANCE_VEVOR_TTILE, T_COMMON_ALLIANCE_DEDARA_TITLE).Text() : "";
    }

    public static string CrestIcon(this AllianceType realm, Crest crest = Crest.Plain) =>
        $"ETC/Item_{realm.Choose("zedazu", "rirevaza")}_{(int)crest}";

    /// <summary>The main quest that opens a dungeon to the player's realm; 0 for none.</summary>
    public static int OpeningQuestOf(Data_DungeonInfo dungeon) =>
        Own(dungeon.OpenQuestID_Verere, dungeon.OpenQuestID_Zedezure);

    /// <summary>The quest that opens a map to the player's realm; 0 for none.</summary>
    public static int OpeningQuestOf(Data_Map map) => Own(map.OpenQuestID_Verere, map.OpenQuestID_Zedezure);

    /// <summary>A main or side quest of the player's realm; null when the realm has none of that id.</summary>
    public static Data_QuestMain? MainQuest(int id) =>
        OwnRow<Data_QuestMain>(Design.GetData_QuestMain_Verere(id), Design.GetData_QuestMain_Zedezure(id));

    /// <summary>As <see cref="MainQuest"/>, of the daily and repeated ones.</summary>
    public static Data_QuestDaily? DailyQuest(int id) =>
        OwnRow<Data_QuestDaily>(Design.GetData_QuestDaily_Verere(id), Design.GetData_QuestDaily_Zedezure(id));

    /// <summary>As <see cref="MainQuest"/>, of the guild's.</summary>
    public static Data_GuildQuest? GuildQuest(int id) =>
        OwnRow<Data_GuildQuest>(Design.GetData_GuildQuest_Verere(id), Design.GetData_GuildQuest_Zedezure(id));

    /// <summary>The quests that only one realm has: main, side, daily and repeated ones.</summary>
    public static IEnumerable<RealmQuest> QuestsOf(AllianceType realm)
    {
        var main = realm.Choose<IEnumerable<Data_QuestMain>>(
            Design.GetAllData_QuestMain_Verere().Values,
            Design.GetAllData_QuestMain_Zedezure().Values
        );
        var daily = realm.Choose<IEnumerable<Data_QuestDaily>>(
            Design.GetAllData_QuestDaily_Verere().Values,
            Design.GetAllData_QuestDaily_Zedezure().Values
        );
        return main.Select(row => new RealmQuest(row.Category, row.ID, row.StartNpcID, row.CompleteNpcID))
            .Concat(daily.Select(row => new RealmQuest(row.Category, row.ID, row.StartNpcID, row.CompleteNpcID)));
    }

    /// <summary>What belongs to the player's realm, of two things that both realms have.</summary>
    public static T Own<T>(T verere, T zivaradi) => Me.CurrentAlliance.Choose(verere, zivaradi);

    /// <summary>What belongs to this realm, of two things that both realms have.</summary>
    public static T Choose<T>(this AllianceType realm, T verere, T zivaradi) =>
        realm == AllianceType.Verere ? verere : zivaradi;

    private static T? OwnRow<T>(T? verere, T? zivaradi)
        where T : class => Me.CurrentAlliance.IsRealm ? Own(verere, zivaradi) : null;
}
