/*
 * Follows a small set of talismans through every kind of work. Each is known by its ItemIdx, and
 * each step uses up or moves some of them, so the steps must keep their order. Talisman 1 is
 * enchanted with 3, 4 passes a trait to 2, 2 is then locked, and 5 is sold. The last step brings
 * in a fresh set, 9 to 11, and a staged server that answers with failures.
 */
using Shared;

namespace ZV.Scenarios;

/// <summary>Talismans go onto the board and off it, and are enchanted, passed on, locked and sold.</summary>
public sealed class TalismanWork : Scenario
{
    /// <summary>
    /// Shape numbers, used as keys into the TalismanBase table.
    /// </summary>
    private const int Idol = 8;
    private const int Totem = 6;
    private const int Charm = 5;

    protected override void Play(Player player)
    {
        player.StartInField();
        Logic.Talisman.ReceiverTalisman([
            Make(1, Idol, 6, 7, 8, 9),
            Make(2, Totem, 6, 8),
            Make(3, Charm, 7),
            Make(4, Charm, 10),
            Make(5, 1, 1),
            Make(6, 11, 11, 12),
        ]);
        player.Receive("Jade Talisman Ink", 5);
        player.Receive("Jade Talisman Seal", 5);
        player.Receive("Lucky Clover");
        player.OpenFromMenu("buttonTalisman");
        Arrange(player);
        Enchant(player);
        PassOn(player);
        Sell(player);
        player.Confirm();
        player.Tap("button_close");
        Enlarge(player);
        HaveBadLuck(player);
    }

    /// <summary>
    /// Builds a talisman from the design row of its shape. Options are keys into TalismanStatBase
    /// and keep their order: Make(2, Totem, 6, 8) has 6 at index 0 and 8 at index 1, which later
    /// checks rely on. A shape or option without a row throws, no options give an empty list, and
    /// the enchant level is left at its default.
    /// </summary>
    internal static TalismanData Make(long idx, int shape, params int[] options)
    {
        var row = Design.GetData_TalismanBase(shape)!;
        return new()
        {
            ItemIdx = idx,
            ZParamID = row.TalismanItemID,
            TalismanIndex = shape,
            TalismanLvGroup = (byte)row.TalismanLvGroup,
            StackCount = 1,
            StorageType = TalismanStorageType.Inven,
            TalismanOptionDataList =
            [
                .. options.Select(option => new TalismanOptionData
                {
                    OptionIndex = option,
                    ZParamID = Design.GetData_TalismanStatBase(option)!.StatBase,
                }),
            ],
        };
    }

    /// <summary>
    /// The slot is looked up by the talisman's number, so it is found even after the bag has been
    /// sorted anew. The pause lets the drop take effect.
    /// </summary>
    private static void Place(Player player, long idx, int cell)
    {
        player.Drag(player.SlotOf("item_area", idx), player.PointOf($"list_slot{cell}"));
        player.Wait(1);
    }

    private static void Use(Player player, long idx, string button)
    {
        player.ClickAt(player.SlotOf("item_area", idx));
        player.Tap(button);
    }

    private static void Arrange(Player player)
    {
        // Remembered before anything is worn, so that the first talisman has to raise it.
        var power = MainHero.Power;
        // Cell 4 does not take this shape: the board must stay empty. Cell 6 does.
        Place(player, 1, 4);
        Assert.True(Me.TalismanContainer.GetEquipList() is []);
        Place(player, 1, 6);
        Assert.True(MainHero.Power > power);
        // Refused as well, so the list still holds one. The next try, at cell 8, is accepted.
        Place(player, 2, 7);
        Assert.True(Me.TalismanContainer.GetEquipList() is [_]);
        Place(player, 2, 8);
        Place(player, 6, 16);
        Assert.True(player.Sees("8/25"));
        player.Wait(4);
        player.Shot("board");
        // Dragging a talisman off the board takes it off. The count falls from 8 to 6, so this one
        // fills two cells.
        player.Drag(player.PointOf("list_slot8"), player.PointOf("multi_sell_btn"));
        player.Wait(1);
        Assert.True(player.Sees("6/25"));
        player.Tap("statInfoBtn", "totals");
        player.ClickAt(new(1000, 300));
        player.Tap("page_btn_list3");
        player.Confirm(text: "This page cannot be used yet.");
        player.Tap("page_btn_list2");
        player.Tap("board_slotCnt_charge_btn", "buy-cells");
        player.Confirm();
        player.Confirm();
        Assert.True(player.Sees("0/1"));
        // Back to the first page, because the next step taps list_slot6, where talisman 1 lies.
        player.Tap("page_btn_list1");
    }

    private static void Enchant(Player player)
    {
        player.Tap("list_slot6", "details");
        player.Tap("ButtonEnchant");
        Assert.True(!player.CanClick("gobjBtnEnchant"));
        // Starts without gold and earns it only after the material is in place, so the button has
        // to wake up when the money comes.
        player.SetFunds(CurrencyType.Gold, 0);
        Use(player, 3, "ButtonMaterialRegist");
        player.EarnGold(50_000);
        player.Shot("enchant");
        player.Click("gobjBtnEnchant");
        player.Wait(0.2f);
        // Earned while the enchantment is still running. From 50,000 the price is taken and 60,000
        // added, and the sum must end at 60,000, so the price is 50,000 and the late income is not
        // lost.
        player.EarnGold(60_000);
        player.Wait(4);
        Assert.Equal(60_000, Holdings.Gold);
        player.Shot("enchanted");
        player.Tap("EnchantResult/button");
        Assert.True(
            Me.TalismanContainer.GetTalismanDataByIdx(1)!.EnchantLevel == 1
                && Me.TalismanContainer.GetTalismanDataByIdx(3) is null
        );
    }

    private static void PassOn(Player player)
    {
        player.Tap("succession_btn");
        player.SetFunds(CurrencyType.Gold, 0);
        // Registers the giver, talisman 4 with option 10, and then the receiver, talisman 2 with
        // options 6 and 8.
        Use(player, 4, "ButtonMaterialRegist");
        Use(player, 2, "ButtonSuccessionRegist");
        player.Tap("subResourceBtn");
        player.Tap("toggle");
        player.Confirm("charm");
        player.EarnGold(60_000);
        Assert.True(player.Sees("90%"));
        player.Shot("succession");
        player.Tap("objRunButton", "check");
        player.Tap("btnOK_check");
        // Chooses the giver's only trait and the receiver's second one, so option 10 takes the
        // place of 8 at index 1.
        player.Tap("list_resource_statInfo0");
        player.Tap("list_target_statInfo1", "choose");
        // A double click, to see that a second press does no harm to the preview.
        player.DoubleClick("btnOK_select");
        player.Shot("preview");
        player.Tap("btnOK_result_intent", "passed-on");
        player.Tap("btnConfirmOK");
        Assert.Equal(10, Me.TalismanContainer.GetTalismanDataByIdx(2)!.TalismanOptionDataList[1].OptionIndex);
    }

    private static void Sell(Player player)
    {
        player.Tap("equip_btn");
        // Locked first, so that the sale has something to refuse.
        Use(player, 2, "btnLock");
        player.Tap("objButtonClose");
        player.Tap("multi_sell_btn");
        player.ClickAt(player.SlotOf("item_area", 2));
        player.WaitForText("Locked talismans cannot be selected.");
        player.ClickAt(player.SlotOf("item_area", 5));
        player.Picture("sell");
        player.Tap("buttonRun");
        player.Confirm("sell-question");
        Assert.True(
            Me.TalismanContainer.GetTalismanDataByIdx(5) is null
                && Me.TalismanContainer.GetTalismanDataByIdx(2) is not null
        );
        player.Confirm();
        player.Tap("button_close");

        // Two new talismans for the choice by grade. The count "2 / 30" takes in these two and
        // leaves out the locked one, which is then all that remains in the bag. Worn talismans are
        // not in this list.
        Logic.Talisman.ReceiverTalisman([Make(7, 1, 1), Make(8, 2, 1, 2)]);
        player.Tap("multi_decompose_btn");
        player.Tap("buttonGrade", "grades");
        player.Tap("objButtonYes");
        Assert.True(player.Sees("2 / 30"));
        player.Tap("buttonRun");
        player.Confirm();
        Assert.True(Me.TalismanContainer.GetInvenList() is [{ ItemIdx: 2 }]);
    }

    private static void Enlarge(Player player)
    {
        // Sets the size to 50 and keeps the same number, to compare with after the purchase.
        var room = Me.TalismanContainer.InvenSize = 50;
        player.Tap("inven_slotCnt_charge_btn");
        player.Confirm("more-room");
        player.Confirm();
        Assert.True(Me.TalismanContainer.InvenSize > room);
    }

    private static void HaveBadLuck(Player player)
    {
        // Talisman 9 starts at level 2 so that it has a level to lose. The material, 10, is at
        // level 5, and putting it in brings up a question that wants a word typed.
        var (target, precious) = (Make(9, Totem, 6, 8), Make(10, Charm, 7));
        (target.EnchantLevel, precious.EnchantLevel) = (2, 5);
        Logic.Talisman.ReceiverTalisman([target, precious, Make(11, Charm, 10)]);
        Me.EventContainer.UpdateEventProbData(new() { EventType = ProbControlType.ProbControlType_TalismanEnchant_1 });
        // Has to be in place before the first request, since BadLuck gives both answers this step
        // depends on.
        StagedServer.Take(new BadLuck());
        player.Tap("enchant_btn");
        Use(player, 9, "ButtonEnchantRegist");
        Use(player, 10, "ButtonMaterialRegist");
        player.Type(T_COMMON_MATERIAL_REGIST.Text());
        player.Confirm("typed");
        Assert.NotNull(player.Find("goEventUpNotice"));
        player.Shot("event");
        player.Tap("gobjBtnEnchant");
        player.Wait(4);
        player.Shot("level-lost");
        player.Tap("EnchantResult/button");
        // The level drops from 2 to 1, and the material is gone although the work failed.
        Assert.True(
            Me.TalismanContainer.GetTalismanDataByIdx(9)!.EnchantLevel == 1
                && Me.TalismanContainer.GetTalismanDataByIdx(10) is null
        );

        player.Tap("succession_btn");
        Use(player, 11, "ButtonMaterialRegist");
        Use(player, 9, "ButtonSuccessionRegist");
        player.Tap("objRunButton");
        player.Tap("btnOK_check");
        player.Tap("list_resource_statInfo0");
        player.Tap("list_target_statInfo1");
        player.Tap("btnOK_select");
        player.Tap("btnOK_result_intent", "not-passed-on");
        player.Tap("btnConfirmOK");
        Assert.True(Me.TalismanContainer.GetTalismanDataByIdx(11) is null);
        // The receiver keeps its option 8 at index 1, while talisman 11, the giver, is spent.
        Assert.Equal(8, Me.TalismanContainer.GetTalismanDataByIdx(9)!.TalismanOptionDataList[1].OptionIndex);

        player.Tap("equip_btn");
        Use(player, 9, "ButtonLink");
        player.Confirm();
        player.Shot("linked");
    }

    /// <summary>A server at which an enchantment costs a level, and a trait is not passed on.</summary>
    private sealed class BadLuck
    {
        /// <summary>
        /// Ignores what it is asked and speaks only of talismans 9 and 10, so it fits no other
        /// pair.
        /// </summary>
        public void Req_TalismanEnchant(
            long target,
            List<long> materials,
            int charm,
            Action<TalismanMessage, List<byte>, List<TalismanData>, List<ItemData>, List<CostData>> answer
        ) =>
            answer(
                TalismanMessage.TALISMAN_SUCCESS,
                [(byte)TalismanEnchantResult.TALISMAN_ENCAHNT_BIG_FAILED],
                Outcome(spent: 10),
                [],
                []
            );

        /// <summary>
        /// A default result stands for a trait that was not passed on. The material is still
        /// reported as spent.
        /// </summary>
        public void Req_TalismanSuccession(
            long target,
            long material,
            int charm,
            List<TalismanExchangeOptionData> traits,
            Action<
                TalismanMessage,
                List<TalismanSuccessionResult>,
                List<TalismanData>,
                List<ItemData>,
                List<CostData>
            > answer
        ) => answer(TalismanMessage.TALISMAN_SUCCESS, [new()], Outcome(spent: material), [], []);

        /// <summary>
        /// Gives the state after the work: talisman 9 at level 1 with its options 6 and 8
        /// unchanged, and the spent one with a stack of 0, which removes it from the bag. The level
        /// is fixed, not counted down, and is a loss only because the target starts at 2.
        /// </summary>
        private static List<TalismanData> Outcome(long spent)
        {
            var (kept, gone) = (Make(9, Totem, 6, 8), Make(spent, Charm));
            (kept.EnchantLevel, gone.StackCount) = (1, 0);
            return [kept, gone];
        }
    }
}
