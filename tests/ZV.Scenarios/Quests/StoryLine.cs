using ZV.UI;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// A new hero plays the story's first nine quests with the pointer, led by the quest card: there is nothing else to
/// begin with.
/// </summary>
public class StoryLine(_ID_Hero heroClass, AllianceType realm) : Scenario
{
    public StoryLine()
        : this(_ID_Hero.H_Warrior, AllianceType.Verere) { }

    private static QuestBase? Current => Me.QuestContainer.FindCurrentMainQuest();

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(heroClass, realm);
        player.Shot("village");
        PlayUpTo(player, "QM_Wolves");
    }

    protected static void PlayUpTo(Player player, string lastQuest)
    {
        while (StateOf(lastQuest) != QuestState.Completed)
            Advance(player);
    }

    private static void Advance(Player player)
    {
        if (Current is not { } quest)
        {
            // A map is loading.
            player.Wait(1);
            return;
        }

        switch (quest.GetState())
        {
            // A new chapter shows its title first.
            case QuestState.None:
                player.WaitUntil(() => quest.GetState() != QuestState.None);
                break;
            case QuestState.MainRegister:
                Grow(player, quest.GetOpenLevel());
                break;
            case QuestState.Ready:
                Answer(player, quest, "BtnProgress");
                break;
            case QuestState.Achieve:
                Answer(player, quest, "BtnComplete");
                WearWhatIsOffered(player, quest);
                break;
            default:
                Pursue(player, quest);
                break;
        }
    }

    /// <summary>
    /// Lets the hero walk to whoever has a word for it, hears them out and presses the window's button.
    /// </summary>
    private static void Answer(Player player, QuestBase quest, string button)
    {
        var state = quest.GetState();
        player.Wait(1);
        if (
            !AutoPlay!.IsEnabledQuest()
            && !TalkBoxManager.Instance.IsBoxOpenExceptBubbleType()
            && !player.CanClick(button)
        )
            ClickCard(player, quest);
        player.WaitUntil(
            () => player.CanClick("btnNextTalk") || player.CanClick(button),
            seconds: 90,
            quest.GetTitle()
        );

        // A daily quest that the same fights have done may have its window up first.
        for (var shot = 0; Now(quest) == state; player.Wait(1))
        {
            if (player.CanClick(button))
            {
                player.Picture($"{quest.GetQuestNum()}-{state}{(shot++ == 0 ? "" : $"-{shot}")}");
                player.Click(button);
            }
            else if (player.CanClick("btnNextTalk"))
            {
                player.Click("btnNextTalk");
            }
        }
    }

    private static void WearWhatIsOffered(Player player, QuestBase quest)
    {
        for (player.Wait(1.5f); player.CanClick("ButtonEquip"); player.Wait(1))
        {
            player.Shot($"{quest.GetQuestNum()}-gear");
            player.Click("ButtonEquip");
        }
    }

    private static void ClickCard(Player player, QuestBase quest) => player.ClickText($"{quest.GetTitle()} (Main)");

    /// <summary>The card leads the way; what a window or a button is for is done there.</summary>
    private static void Pursue(Player player, QuestBase quest)
    {
        if (quest.GetTargetType() != QuestTargetType.Tutorial)
            ClickCard(player, quest);
        switch (quest.GetTargetType())
        {
            case QuestTargetType.Tutorial:
                player.FollowHands("Circle", "Ractangle_01");
                break;
            case QuestTargetType.ItemUse:
                player.Click("slotButtonList0");
                break;
            case QuestTargetType.ItemEnchant:
                EnchantWeapon(player);
                break;
            case QuestTargetType.MoveToGimmick when quest.GetQuestZParamID() == Player.IdOf("QM_Lookout"):
                player.WaitForText("Dust, to the north", seconds: 60);
                player.Shot("view");
                break;
            case QuestTargetType.DungeonBossKill:
            case QuestTargetType.MonsterKill when quest.GetTargetMoveType() == QuestMoveType.Dungeon:
                ClearDungeon(player, quest.GetTargetZParamID() == Player.IdOf("Grass_0101_Nightmare") ? "Hard" : null);
                break;
        }
        player.WaitUntil(() => Now(quest) == QuestState.Achieve, seconds: 240, quest.GetTitle());
    }

    /// <summary>Each map makes the quests anew.</summary>
    private static QuestState? Now(QuestBase quest) => Me.QuestContainer.Find(quest.GetSimpleInfo())?.GetState();

    private static void ClearDungeon(Player player, string? difficulty)
    {
        player.WaitUntil(() => player.CanClick("enterButton"), seconds: 120);
        player.Wait(1);
        if (difficulty is not null)
            player.ClickText(difficulty);
        player.Shot("dungeon");
        player.EnterWithOneTicket();
        player.WaitForResult(seconds: 400);
        player.Shot("result");
        player.LeaveResult();
        player.Wait(2);
    }

    private static void EnchantWeapon(Player player)
    {
        var weapon = Holdings.Bag.refEquipItemList.First(item => item.MiddleCategory == IC_Middle_Weapon);
        player.Wait(1);
        player.Register(weapon);
        player.Work("smithy", "gobjBtnEnchant", "btnOK");
        player.GoBack();
    }

    private static void Grow(Player player, int level)
    {
        player.WalkTo("Sporelings1", within: 3);
        player.Click("autoBattleButton");
        player.WaitUntil(() => MyHeroData.Level >= level, seconds: 300);
        player.Tap("autoBattleButton");
    }

    public sealed class InTheSecondRealm() : StoryLine(_ID_Hero.H_Mage, AllianceType.Zivaradi);

    /// <summary>
    /// Takes a grown hero from the first dungeon to the hound: a mount, the mine, the moor, a fairy and the cave.
    /// </summary>
    public sealed class AfterTheHill : StoryLine
    {
        protected override void Play(Player player)
        {
            player.StartAsNewcomer(level: 30);
            player.SkipStoryTo("QM_Golem");
            PlayUpTo(player, "QM_Hound");
        }
    }
}
