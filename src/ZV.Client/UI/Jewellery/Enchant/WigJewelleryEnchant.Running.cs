/*
 * Carries an enchant from the tap to its result. _OnTouchEnchant either asks the fixed price and
 * sends the request itself, or fills the confirm popup, which sends it. Both outcomes go through
 * PlayOutcome: it starts the effects on the piles, blocks input, waits for the longest effect,
 * then unblocks, clears the panel and shows the result. The effects are kept in _effects until
 * Empty destroys them.
 */
using Shared;

namespace ZV.UI;

// The request, the effect that plays, and the result.
public sealed partial class WigJewelleryEnchant
{
    private const int EnchantOffset = 5;
    private const int ShapeOffset = 10;

    /// <summary>
    /// The effects of the attempt now playing. Their durations set the wait in PlayOutcome, so
    /// Empty must clear the list before the next attempt.
    /// </summary>
    private readonly List<InterfaceEffect> _effects = [];
    private WigJewelEnchantConfirm _wigJewelEnchantConfirm = null!;
    private WigJewelleryEnchantResult _wigJewelleryEnchantResult = null!;

    /// <summary>
    /// The shapes come from the outcome data. If it is null, the general effects still play and
    /// _ShowResultPopup then logs the error.
    /// </summary>
    public void OnReceiveEnchantJewel(List<byte> resultList, JewelEnchatData? data, int prevBattlePower) =>
        PlayOutcome(
            data?.LeftSubCategory,
            data?.RightSubCategory,
            () => _ShowResultPopup(resultList, data, prevBattlePower)
        );

    /// <summary>
    /// The shapes are read from the piles here, before PlayOutcome gets to clear them.
    /// </summary>
    public void OnReceiveConfirmEnchantJewel(Item? enchantJewel, int prevBattlePower) =>
        PlayOutcome(
            _leftSocket.Last?.SubCategory,
            _rightSocket.Last?.SubCategory,
            () =>
            {
                MainHero.ShowPowerRise(prevBattlePower);
                Prompts.Notice(
                    T_WINDOW_TITLE_JEWELLERY_CONFIRMED_ENCHANT,
                    T_WINDOW_DESC_JEWELLERY_CONFIRMED_ENCHANT_02
                );
            }
        );

    /// <summary>
    /// Null for any other shape, which makes Burn leave out the second effect.
    /// </summary>
    private static string? EffectOf(ItemSubCategory? shape) =>
        shape switch
        {
            IC_Sub_jewellery_Pentagon => "FX_UI_Jewellery_Pentagon",
            IC_Sub_jewellery_Quardrangle => "FX_UI_Jewellery_Quad",
            IC_Sub_jewellery_Triangle => "FX_UI_Jewellery_Triangle",
            IC_Sub_jewellery_Circle => "FX_UI_Jewellery_Circle",
            IC_Sub_jewellery_Octagon => "FX_UI_Jewellery_Octagon",
            _ => null,
        };

    private void _OnTouchEnchant()
    {
        if (Rules is not { IsReady: true } rules)
            return;
        if (rules.Confirmed)
        {
            // Relies on IsReady in the confirmed mode meaning that both the target and the recipe
            // are there.
            AskConfirmed(rules.Target!, rules.Recipe!);
            return;
        }
        var (confirm, corrections) = (_wigJewelEnchantConfirm, _rightSocket.Units);
        confirm.InitEnchantIndex(GetTargetIdx(), GetLeftIdx(), GetRightIdx(), GetOwnerIdx());
        // Material i goes with correction i, or with 0 when there are fewer corrections. Materials
        // [5, 6, 7] and corrections [8] give (5,8), (6,0), (7,0), which the popup cuts to the
        // first pair.
        confirm.SetData([
            .. _leftSocket.Units.Select(
                (idx, i) => new LongPair { First = idx, Second = corrections.ElementAtOrDefault(i) }
            ),
        ]);
        // Must follow SetData, because the price is for the attempts that remain: one in that
        // example, not three.
        confirm.SetCostInfo(CurrencyType.Gold, rules.GoldFor(confirm.Attempts), true, rules.MayBreak);
    }

    private void AskConfirmed(Item target, Data_JewelleryConfirmedEnchant recipe)
    {
        Prompts.AskPrice(
            T_COMMON_JEWELLERY_CONFIRMED_ENCHANT,
            T_WINDOW_DESC_JEWELLERY_CONFIRMED_ENCHANT_01.Text(Names.Item(target.ZParamID), recipe.EnchantLv),
            JewelPrices.ForSureEnchant(recipe),
            () =>
            {
                // The hero can be gone by the time the player accepts.
                if (MyHero is null)
                    return;

                // Taken before the request, as the later power display needs the value from before
                // the enchant.
                var before = MainHero.Power;
                Logic.Jewellery.ReqConfirmedEnchantJewel(
                    target.Idx,
                    _leftSocket.Units,
                    _rightSocket.Units,
                    () => OnReceiveConfirmEnchantJewel(target, before)
                );
            }
        );
    }

    private void PlayOutcome(ItemSubCategory? leftShape, ItemSubCategory? rightShape, Action show)
    {
        Burn(_leftSocket, "FX_UI_Jewellery_Enchant", leftShape);
        Burn(_rightSocket, "FX_UI_Jewellery_Enchant_02", rightShape);
        _btnEnchant.SetUsable(false, ButtonFace.Accent);
        Manager.Instance.RaiseShield();
        // Also marks that an attempt is playing: while it is set, RefreshPrice does not redraw and
        // so cannot make the button usable again.
        _escapeInfo ??= BackKey.Swallow();
        // Waits for the longest effect: durations of 1.5 and 2 give 2. DefaultIfEmpty makes the
        // wait 0 when no effect was started, where Max alone would throw.
        CallLater(
            _effects.Select(effect => effect.Duration).DefaultIfEmpty().Max(),
            () =>
            {
                // Input is freed even if the panel was hidden meanwhile; only the result is then
                // left out. Clear has to precede show, since _ShowResultPopup may put the jewel
                // back as the new target.
                Manager.Instance.LowerShield();
                BackKey.Release(ref _escapeInfo);
                Clear();
                if (SceneObject.ActiveInHierarchy)
                    show();
            }
        );
    }

    private void Burn(JewelPile pile, string effect, ItemSubCategory? shape)
    {
        if (pile.Entries == 0)
            return;

        Play(effect, EnchantOffset);
        if (EffectOf(shape) is not { } shapeEffect)
            return;

        Play(shapeEffect, ShapeOffset);
        // Empties only the picture, and only for a known shape. The entries stay in the pile until
        // Clear.
        CallLater(Config.JewelEnchantIconDisappearTime, pile.Slot.EmptySlot);

        void Play(string name, int offset)
        {
            InterfaceEffect playing = new(name, offset);
            playing.Show(pile.Slot.GetFrameSprite());
            _effects.Add(playing);
        }
    }

    private void _ShowResultPopup(List<byte> resultList, JewelEnchatData? data, int prevBattlePower)
    {
        if (data is null)
        {
            Logger.error("@jewel, JewelEnchatData is null");
            return;
        }
        // A missing result item is looked up as index 0. If the bag has no such jewel, the error
        // is logged and no popup opens.
        if (Holdings.Bag.GetItemByIdx(data.ResultItemData?.ItemIdx ?? 0) is not { } jewel)
        {
            Logger.error("@jewel, targetSocket is null, {0}", data.ResultItemData?.ItemIdx);
            return;
        }
        // A single attempt needs no list, so the popup gets an empty one.
        var attempts = resultList.Count > 1 ? JewelEnchantResultInfo.Of(resultList, data.EnchantLvBefore) : [];
        _wigJewelleryEnchantResult.SetData(resultList, attempts, data);
        // The panel is empty by now, so this makes the jewel the target again, ready for another
        // go. A broken jewel or one at the top level is left out.
        if (!data.IsBroken && jewel.EnchantLV < Logic.Jewellery.GetMaxJewelEnchantLv())
            SetSocketInfo(jewel);
        if (!data.IsBroken && data.successCount > 0 && jewel.EnchantLV >= Logic.Jewellery.GetEnchantLvForShowingOff())
            Logic.Boast.About(jewel, Logic.BoastOrigin.JewelEnchant);
        MainHero.ShowPowerRise(prevBattlePower);
    }
}
