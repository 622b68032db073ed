using ZV.UI;

namespace ZV.Logic;

// Travelling by teleport scroll.
public static partial class Map
{
    private const int TeleportScroll = (int)_ID_Item.Consume_Scroll_Teleport_1;

    public static bool HasTeleportScroll => Holdings.CountOf(TeleportScroll) > 0;

    /// <summary>
    /// Whether the player has done the quest that opens the map: a side quest for the abyss and the outlaw field.
    /// </summary>
    public static bool IsOpenedByQuest(Data_Map map)
    {
        var quest = Realms.OpeningQuestOf(map);
        if (quest <= 0)
            return true;

        var id = (_ID_Map)map.ID;
        var isSideQuest = IsAbyssMap(id) || GetFieldGameModeTypeByMapID(id) == GameMode.Type.OutLawField;
        return Quest.Exists(quest)
            && (isSideQuest ? Quest.IsCompletedSubQuest(quest) : Quest.IsCompletedMainQuest(quest));
    }

    /// <summary>Has the hero read a scroll, which takes it to the map once it is read.</summary>
    public static void TeleportTo(int map, bool leavesParty = false, Action? scrollUsed = null)
    {
        // The use itself would be refused without a word, and after the hero has left its party.
        if (Holdings.Bag.GetItemByZParam(TeleportScroll)?.GetRemainCoolTime() > 0)
        {
            Prompts.Tell(T_REFUSED_WAIT);
            return;
        }

        Me.ReserveMoveMapID = map;
        MyHero?.getCurrentSkill()?.forceFinish();
        if (!leavesParty)
        {
            ReadScroll();
            return;
        }

        Party.RequestFromPartyCallback(result =>
        {
            if (result == 0)
                ReadScroll();
        });

        void ReadScroll() =>
            Holdings.Bag.UseSkillItem(MyHeroRef, MyHeroRef, TeleportScroll, false, _ => scrollUsed?.Invoke());
    }
}
