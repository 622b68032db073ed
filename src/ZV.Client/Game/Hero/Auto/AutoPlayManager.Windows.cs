using ZV.UI;
using static ZV.QuestTargetType;
using ContentsOpenType = ZParam3.ZParamData_Ziv.ContentsOpenType;

namespace ZV;

// The windows in which a quest is carried out, or through which its dungeon or match is entered.
public sealed partial class AutoPlayManager
{
    private bool _isOpenUIbyAutoPlay;

    /// <summary>Goes on with auto battle after a window that a quest has opened.</summary>
    public void CheckWhenMenuClose()
    {
        if (!_isOpenUIbyAutoPlay || !IsActiveBattleButton)
            return;

        _isOpenUIbyAutoPlay = false;
        EnableBattle();
    }

    public void _OpenDungeonModeUI(QuestBase quest, int dungeonId)
    {
        var dungeon = Design.GetData_DungeonInfo(dungeonId);
        var type = (DungeonType)(dungeon?.Type ?? 0);
        var isEvent = dungeon?.ContentsOpenType == (int)ContentsOpenType.COT_Event;
        var link =
            isEvent && type is (DungeonType.Story or DungeonType.Elite) ? DungeonLink.Event : DungeonLink.To(type);
        Enter(link, dungeonId, quest, type);
    }

    public void _OpenFieldModeUI(QuestBase quest, int mapId)
    {
        var type = (DesignMapType)(Design.GetData_Map(mapId)?.Type ?? 0);
        Enter(DungeonLink.To(type), 0, quest, type);
    }

    private static void Enter(DungeonLink? link, int dungeon, QuestBase quest, Enum type)
    {
        if (link is null)
            Logger.error(
                "모드퀘스트에서 준비되지 않은 컨텐츠 오픈시도, {0}/{1}:{2}",
                quest.GetQuestZParamID(),
                type.GetType().Name,
                type
            );
        else if (ContentsGate.IsOpen(link.Contents, withPopup: true))
            link.Open(dungeon);
    }

    private static bool RefusesElsewhere(int mapID)
    {
        if (!IsHere(mapID))
            Prompts.Tell(T_AUTOPLAY_QUEST_NOT_HERE);
        return !IsHere(mapID);
    }

    private static void OpenBag()
    {
        var bag = WorldScreen.Window(WinID.Bag);
        if (Lacks(bag, "AutoPlayManager, bagWindow null"))
            return;

        bag.addCallbacks(Logic.Items.OnOpenBagWindowForWeapon, null);
        bag.Open();
    }

    private static void OpenSmithy(WinItemWork.eTabCategory tab)
    {
        if (!Lacks(WorldScreen.Window(WinID.ItemWork), $"AutoPlayManager, WinItemWork.{tab} null"))
            Logic.Items.OpenSmithy(tab);
    }

    /// <summary>Deals with a quest in progress that no walking and fighting on this map will advance.</summary>
    private bool TryDivert(QuestBase quest)
    {
        var target = quest.GetTargetZParamID();
        switch (quest.GetTargetType())
        {
            case MonsterKill
            or MonsterKillCollect
            or GimmickTouch when quest.GetTargetMoveType() == QuestMoveType.Dungeon:
                if (!InField)
                    return RefusesElsewhere(quest.GetTargetOptionID());

                _OpenDungeonModeUI(quest, quest.GetTargetOptionID());
                break;
            case ItemDecompose or ItemSell:
                OpenBag();
                break;
            case ItemEnchant:
                OpenSmithy(WinItemWork.eTabCategory.Enchant);
                break;
            case ItemBreakLimit:
                OpenSmithy(WinItemWork.eTabCategory.BreakLimit);
                break;
            case ItemPromotion:
                OpenSmithy(WinItemWork.eTabCategory.Promotion);
                break;
            case ModeClear or ModeEnter when !InField:
                return RefusesElsewhere(target);
            case ModeClear or ModeEnter when Design.GetData_DungeonInfo(target) is null:
                _OpenFieldModeUI(quest, target);
                break;

            // The main story walks to its dungeon's gate.
            case ModeClear
            or ModeEnter when quest.GetQuestType() != QuestType.Main:
                _OpenDungeonModeUI(quest, target);
                break;
            case ItemUse when target == (int)_ID_Item.Material_2ndClassBook_01:
                WorldScreen.Open(WinID.ClassChange);
                break;
            case SkillUse or ItemUse:
                WorldScreen.CloseWindows();
                Prompts.Tell(
                    Design.GetData_Item(target) is { Middle: IC_Middle_Potion }
                        ? T_AUTOPLAY_QUEST_DRINK
                        : T_AUTOPLAY_QUEST_BY_HAND
                );
                return true;
            default:
                return false;
        }

        _isOpenUIbyAutoPlay = true;
        return true;
    }
}
