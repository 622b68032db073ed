/*
 * Copies one quest's row of design data into plain fields when it is constructed. The quest type
 * and the realm of the player choose a table, and Load then reads the row's columns by name
 * through reflection. Columns that differ between kinds of quest are brought into the same fields
 * at the end, so callers need not know which table was used. When no table or row is found, the
 * object still exists, with every field but QuestType at its default.
 */
namespace ZV;

/// <summary>What the design data says of a quest, taken from the table of its type and the hero's realm.</summary>
public sealed class QuestInfo
{
    private const string MissingMainRow = "메인퀘스트 zparamData가 없다, questZParamId:{0}";
    private const string MissingDailyRow = "일일퀘스트 zparamData가 없다, questZParamId:{0}";

    public QuestType QuestType;
    public int QuestZParamID;
    public int PrevMainQuestZParamID;
    public int NextQuestZParamID;
    public ZParamData_Ziv.QuestGroupType GroupType;
    public int Index;
    public int GroupID;
    public int OpenLevel;
    public int OpenLevelMax;
    public int RecommandLv;
    public string Title = "";
    public string Desc = "";
    public string QuestNum = "";
    public int StartMapID;
    public _ID_Npc StartNpcID;
    public QuestAcceptType AcceptType;
    public _ID_Talk StartTalkID;
    public int TargetMapID;
    public int TargetDungeonID;
    public QuestTargetType TargetType;
    public int TargetZParamID;
    public int TargetValue;
    public int TargetPercent;

    /// <summary>A format of the count reached and the count needed.</summary>
    public string TargetDesc = "";
    public QuestMoveType TargetMoveType;
    public int TargetOptionID;
    public int CompleteMapID;
    public _ID_Npc CompleteNpcID;
    public _ID_Talk CompleteTalkID;
    public int RewardIndex;
    public bool IsOpenBackCover;
    public bool ShowAutoAcceptBox;
    public bool ShowAutoCount;

    public QuestInfo(QuestType questType, int questZParamId)
    {
        // Set before Load, which reads it to choose the error message and the columns.
        QuestType = questType;
        // Without a table nothing is loaded. The error is only for None and undefined values;
        // DungeonAuto, or a realm quest while the player has no realm, passes silently with
        // default fields.
        if (TableOf(questType, Me.CurrentAlliance) is { } table)
            Load(table, questZParamId);
        else if (questType is QuestType.None || !Enum.IsDefined(questType))
            Logger.error(
                "알수 퀘스트 타입으로 퀘스트 정보생성, questType:{0}/questZParamId:{1}",
                questType,
                questZParamId
            );
    }

    /// <summary>
    /// Event quests share one table, whatever the realm. The other kinds need one of the two
    /// realms, and main and side quests share a table, as do daily and repeated ones.
    /// </summary>
    private static string? TableOf(QuestType type, AllianceType realm) =>
        (type, realm) switch
        {
            (QuestType.Event, _) => "QuestEvent",
            (QuestType.Main or QuestType.Sub, AllianceType.Verere) => "QuestMain_Verere",
            (QuestType.Main or QuestType.Sub, AllianceType.Zivaradi) => "QuestMain_Zedezure",
            (QuestType.Daily or QuestType.Repeat, AllianceType.Verere) => "QuestDaily_Verere",
            (QuestType.Daily or QuestType.Repeat, AllianceType.Zivaradi) => "QuestDaily_Zedezure",
            (QuestType.Guild, AllianceType.Verere) => "GuildQuest_Verere",
            (QuestType.Guild, AllianceType.Zivaradi) => "GuildQuest_Zedezure",
            _ => null,
        };

    // The four kinds of quest tables share most column names but no row type, so the cells are read by name.
    private void Load(string table, int id)
    {
        // A missing row leaves QuestZParamID at 0, even though an ID was asked for. Guild quests
        // skip the error; main, side and event quests share one message.
        if (Design.GetRow(table, id) is not { } row)
        {
            if (QuestType != QuestType.Guild)
                Logger.error(QuestType is QuestType.Daily or QuestType.Repeat ? MissingDailyRow : MissingMainRow, id);
            return;
        }

        // Finds only public fields of the row's class, by exact name. An absent column gives null
        // instead of an exception, which lets one list of names serve all the tables.
        object? Field(string column) => row.GetType().GetField(column)?.GetValue(row);
        // An absent column, or one whose value is not an int, reads as 0. A misspelt or renamed
        // column therefore raises no error and shows up only as a zero.
        int Cell(string column) => Field(column) as int? ?? 0;
        // The cell only shows whether there is a text at all. The text itself comes from the
        // string table, found by table, column and row ID.
        string Text(string column) =>
            Field(column) is null
                ? ""
                : StringTable.GetString(
                    StringTable.m_FindTableIndex(table),
                    StringTable.m_FindColumnIndex(table, column),
                    id
                );

        QuestZParamID = id;
        NextQuestZParamID = Cell("NextID");
        GroupType = (ZParamData_Ziv.QuestGroupType)Cell("GroupType");
        GroupID = Cell("GroupID");
        RecommandLv = Cell("RecommandLv");
        Title = Text("Title");
        Desc = Text("Desc");
        QuestNum = Field("QuestNum") as string ?? "";
        // For a guild quest the start map is its target map, so both fields hold the same ID.
        StartMapID = Cell(QuestType == QuestType.Guild ? "TargetMapID" : "StartMapID");
        StartNpcID = (_ID_Npc)Cell("StartNpcID");
        AcceptType = (QuestAcceptType)Cell("AcceptType");
        StartTalkID = (_ID_Talk)Cell("StartTalkID");
        TargetMapID = Cell("TargetMapID");
        TargetType = (QuestTargetType)Cell("TargetType");
        TargetZParamID = Cell("TargetZParamID");
        TargetValue = Cell("TargetValue");
        TargetPercent = Cell("TargetPercent");
        TargetDesc = Text("TargetDesc");
        TargetMoveType = (QuestMoveType)Cell("TargetMoveType");
        TargetOptionID = Cell("TargetOption1");
        CompleteMapID = Cell("CompleteMapID");
        CompleteNpcID = (_ID_Npc)Cell("CompleteNpcID");
        CompleteTalkID = (_ID_Talk)Cell("CompleteTalkID");
        RewardIndex = Cell("RewardID");
        IsOpenBackCover = Cell("OpenBackCover") == 1;
        ShowAutoAcceptBox = Cell("AutoAcceptBox") == 1;
        ShowAutoCount = Cell("ShowAutoCount") == 1;
        (PrevMainQuestZParamID, Index, OpenLevel, OpenLevelMax) = QuestType switch
        {
            QuestType.Guild => (0, id, Cell("DemandGuildLevel"), 0),
            QuestType.Daily or QuestType.Repeat => (Cell("PrevMainID"), 0, Cell("OpenLevelMin"), Cell("OpenLevelMax")),
            QuestType.Event => (
                Cell("PrevMainID"),
                Cell("EventID"),
                Cell("OpenLevel"),
                Logic.Account.GetHeroMaxLevel()
            ),
            _ => (Cell("PrevID"), Cell("Index"), Cell("OpenLevel"), Logic.Account.GetHeroMaxLevel()),
        };
    }
}
