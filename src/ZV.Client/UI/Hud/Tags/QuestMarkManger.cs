/*
 * Creates a mark per townsperson and derives what it shows from the player's quest with that
 * person. Create must come first, as SelectAndSetQuestMark does nothing for an id without a mark.
 * Refresh then recomputes the marks of the townspeople in the world and passes important ones on
 * to the minimap. Hiding works through a shared flag that QuestMarkItem.IsWanted reads at its next
 * update.
 */
namespace ZV.UI;

/// <summary>Keeps the quest marks, by the townspeople's design ids.</summary>
public sealed class QuestMarkManger() : OverlayManager<QuestMarkItem>("Component/UIPrefab_QuestMarkItem")
{
    public bool IsHideAll { get; private set; }

    public void Create(NpcRef? npc)
    {
        if (npc.InWorld() is not { } owner)
            return;
        // The design id is the key, so a second townsperson with the same id gets no mark, just a
        // log entry. The tag index serves to place the mark.
        if (_overlays.ContainsKey((int)owner.GetZParamID()))
            Logger.error("어째서 퀘스트 npc를 중복으로 만들었는가? zparamID:{0}", owner.GetZParamID());
        else
            AddOverlay((int)owner.GetZParamID()).Init(owner.UnitTagIdx);
    }

    public QuestMarkItem? GetQuestMarkItem(int npcId) => _overlays.GetValueOrDefault(npcId);

    public void SelectAndSetQuestMark(int npcId) => GetQuestMarkItem(npcId)?.SetQuestMark(GetQuestMarkType(npcId));

    public QuestMarkType GetQuestMarkType(int npcId)
    {
        var quest = Me.QuestContainer.FindNpcQuestOne((_ID_Npc)npcId, false);
        // Without a quest both values are null and the last arm gives Hide. The Main and Sub arms
        // must stand before the catch-all of the same state.
        return (quest?.GetState(), quest?.GetQuestType()) switch
        {
            (QuestState.Ready, QuestType.Main) => QuestMarkType.YellowExclamation,
            (QuestState.Ready, QuestType.Sub) => QuestMarkType.GreenExclamation,
            (QuestState.Ready, _) => QuestMarkType.BlueExclamation,
            (QuestState.Progress, _) => QuestMarkType.GrayQuestion,
            (QuestState.Achieve, QuestType.Main) => QuestMarkType.YellowQuestion,
            (QuestState.Achieve, QuestType.Sub) => QuestMarkType.GreenQuestion,
            (QuestState.Achieve, _) => QuestMarkType.BlueQuestion,
            _ => QuestMarkType.Hide,
        };
    }

    public void Refresh()
    {
        foreach (var npc in NpcManager.Instance.GetNpcList().Select(npc => npc.InWorld()).OfType<Npc>())
        {
            SelectAndSetQuestMark((int)npc.GetZParamID());
            if (npc.IsImportantNpc())
                WorldScreen.Minimap?.NpcObjectUpdate(
                    $"{npc.UnitIdx}",
                    GetQuestMarkType((int)npc.GetZParamID()),
                    MiniMap_Npc.FirstJobOf(npc)
                );
        }
    }

    public void HideAll() => IsHideAll = true;

    public void ShowAll() => IsHideAll = false;

    public void Clear() => RemoveOverlays();
}
