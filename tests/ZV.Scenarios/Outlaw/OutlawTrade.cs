/*
 * Takes a hero with a potion, a scroll and magic stones in use into a land that switches them off,
 * and checks in a dungeon afterwards that they are back. The items are equipped against
 * SlowServer, which ignores a change that comes too soon, so the restoration works only if the
 * client waits for each answer. In between, kills raise two currencies, and one of them is spent
 * at a trader.
 */
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// Nobody enters the outlaws' land while looking for a match. There, whatever falls earns points, which the traders
/// there take, and a boss leaves spoils. A dungeon gives back what that land forbade.
/// </summary>
public sealed class OutlawTrade : Scenario
{
    private const int FirstSpecialSlot = 2;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.TravelTo(_ID_Map.WM_Wilds);
        player.OpenFromMenu("buttonRVR");
        player.Click("Arena_TeamBattle");
        player.Click("enterButton");
        // The refusal at the portal needs a search that is really running.
        player.WaitUntil(() => Me.MultiMatchContainer.HasMatching());
        player.GoBack();
        Player.StandAt("Portal_Outlaw");
        player.Confirm("question", "You may stay for");
        player.Confirm("searching", "You cannot enter the Outlaw Flats while matching.");
        player.WaitUntil(() => !Me.MultiMatchContainer.HasMatching(), seconds: 30);

        var potion = Holdings.Bag.GetItemByIdx(player.Receive("Healing Potion", 5))!;
        var scroll = Holdings.Bag.GetItemByIdx(player.Receive(Player.IdOf("Consume_Scroll_Might")))!;
        var stones = Holdings.Bag.GetItemByIdx(player.Receive("Magic Stone", 500))!;
        // Put in place before the first slot is filled, so that it answers every change of the
        // slots from here on.
        StagedServer.Take(new SlowServer());
        Logic.Items.EquipQuickSlotItem(potion, ItemHelper.PotionSlot);
        // SlowServer drops a change that comes within 0.1 seconds of the last one, hence a pause
        // after each.
        player.Wait(1);
        Logic.Items.EquipQuickSlotItem(scroll, FirstSpecialSlot);
        player.Wait(1);
        Logic.Items.EquipQuickSlotItem(stones, ItemHelper.MagicStoneSlot);
        player.Click("slotButtonList1");
        player.WaitUntil(() => Me.UseMagicStone);
        Logic.Map.prepareChangeTeleport(_ID_Map.WM_Battlefield_02);
        player.WaitForMap(_ID_Map.WM_Battlefield_02);
        player.Wait(2);
        player.Click("scoreContentsBox");
        player.Confirm("exchanges", "1 / 9999");
        // Noted before the kills, since the checks below only ask for a rise.
        var (points, coins) = (Holdings.Of(CurrencyType.OutLawPoint), Holdings.Of(CurrencyType.FieldBossCoin));
        player.Finish(player.Await(monster => monster.getMonsterData().RewardGroupID > 0, "prey"));
        player.WaitUntil(() => Holdings.Of(CurrencyType.OutLawPoint) > points);
        player.Finish(player.Await("Gnash the Marauder"));
        player.Picture("spoils");
        player.WaitUntil(() => Holdings.Of(CurrencyType.FieldBossCoin) > coins);

        // With exactly 30 points, 20 to 29 left means that the purchase was paid for and cost
        // between 1 and 10.
        player.SetFunds(CurrencyType.OutLawPoint, 30);
        player.StandBefore("Outlaw_Apothecary");
        player.Click("btnJobList0");
        player.Picture("apothecary", "Outlaw Tonic");
        player.ClickGoods(0);
        player.Confirm();
        player.Confirm();
        Assert.InRange(Holdings.Of(CurrencyType.OutLawPoint), 20, 29);

        // The land must have taken off all three; one still in use fails the check.
        Assert.False(potion.IsEquipped() || scroll.IsEquipped() || Me.UseMagicStone);
        player.GoBack();
        DungeonLink.To(DungeonType.Story)!.Open((int)_ID_DungeonInfo.Grass_0101_Normal);
        player.Wait(1);
        player.EnterWithOneTicket();
        player.Shot("dungeon");
        Assert.True(potion.IsEquipped() && scroll.IsEquipped() && Me.UseMagicStone);
    }

    /// <summary>
    /// Like the live connection, it hears no second change of the slots, or of the stone, before it has answered the
    /// first.
    /// </summary>
    private sealed class SlowServer
    {
        private bool _isBusy;

        public static void ReqUseItem_MagicStone(int stone, Action? callback)
        {
            // A lock that is already held means that an answer is still due, and the new request
            // is dropped without a word.
            if (ResponseLock.Lock(GameS2C.Common.Res_UseItem_MagicStone))
                return;

            GameReceiver.ResUseItem_MagicStoneCallback = callback;
            CoroutineDelegate.Instance.startTimer(0.5f, Interface.receiver<GameReceiver>().ResUseItem_MagicStone);
        }

        public void ReqChangeItemQuickSlot(List<int> slots)
        {
            if (_isBusy)
                return;

            _isBusy = true;
            // Copied, so that the answer gives the slots as they were asked for, even if the
            // caller changes its list in the meantime.
            List<int> heard = [.. slots];
            CoroutineDelegate.Instance.startTimer(
                0.1f,
                () =>
                {
                    // Freed before the answer is delivered, because handling the answer may send
                    // the next change at once, and that one must be heard.
                    _isBusy = false;
                    Interface.receiver<GameReceiver>().ResChangeItemQuickSlot(heard);
                }
            );
        }
    }
}
