using ZV.UI;

namespace ZV;

/// <summary>Whether a content is offered by this edition and open to the hero, and what it still needs.</summary>
public static class ContentsGate
{
    public static bool IsOffered(ContentName content) => ContentsHideInfo.Instance?.GetContentHideInfo(content) == true;

    /// <summary>How many of a content's dungeons this edition offers.</summary>
    public static int DungeonsOffered(ContentName content) =>
        ContentsHideInfo.Instance.GetContentHideInfoCustomValue1(content) is > 0 and var limit ? limit : int.MaxValue;

    /// <param name="withPopup">Tells the player what is missing.</param>
    public static bool IsOpen(ContentsType type, bool withPopup = false) =>
        ContentsVersionController.Instance?.IsOpenContents(type, withPopup) == true;

    public static ContentsInfo? InfoOf(ContentsType type) =>
        ContentsVersionController.Instance?.contentsInfos?.GetValueOrDefault(type);

    public static string NameOf(ContentsType type) =>
        StringTable.GetString(
            type == ContentsType.MT_DeathMatch
                ? (int)T_MODE_TITLE_DEATHMATCH
                : InfoOf(type)?.dataContentsControll.ContentsName ?? 0
        );

    /// <summary>Tells the player of the level or the quest that a content still needs.</summary>
    public static void ExplainLock(ContentsInfo content, _ID_TextTable levelMessage = T_REQUIRE_LEVEL)
    {
        if (content.RequireOpenLevel != 0 && !content.IsCheckLevel)
            Prompts.Tell(
                levelMessage,
                content.RequireOpenLevel,
                StringTable.GetString(content.dataContentsControll.ContentsName)
            );
        else if (content.RequireQuestID != 0 && !content.IsCheckQuest)
            Logic.Quest.ShowUncompletedQuestMessage(content.RequireQuestID);
    }
}
