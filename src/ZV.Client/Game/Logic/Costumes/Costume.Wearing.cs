/*
 * Sends the own hero's requests to wear or take off a costume, and applies the changes that arrive
 * for other heroes. An answer first passes through StoreAndFind, which updates the held costumes
 * and the cards; then the worn list in Me.CostumeContainer changes, and the hero's model last. The
 * own hero's normal dress is read back from that worn list when the bonus dress is hidden, while
 * another hero's comes from its SecondDressViewInfo. The worn list must therefore stay right even
 * when the model is left alone.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.CostumeType;

namespace ZV.Logic;

// Which costume a hero wears. A second class's bonus dress, when shown, hides the normal dress, which is only
// remembered.
public static partial class Costume
{
    private static List<ItemData> OwnEquipment => MyHeroData.EquippedItemList;

    public static void ReqEquipCostume(long costmeIdx, Action? callback)
    {
        if (RefusesInBattle(T_MESSAGE_BOX_DO_NOT_EQUIP_COSTUME_BATTLE))
            return;

        Server.ReqEquipCostume(
            costmeIdx,
            Prompts.Awaiting<List<CostumeData>>(changed =>
            {
                var costume = StoreAndFind(changed, costmeIdx);
                // An unheld costume or one without a table row ends here, before the worn list
                // changes, and the callback does not run.
                if (costume is null || GetCostumeDataByZparamID(costume.ZParamID) is not { } row)
                {
                    Logger.error("코스튬 장착 요청 후 받은 지파람ID {0}는 테이블에 없다", costume?.ZParamID ?? 0);
                    return;
                }

                // The worn costume of this type is looked up and removed before the new ID goes
                // in, so the lookup by type cannot return the new one.
                Me.CostumeContainer.RemoveCurrEquippedCostumeZParamID(
                    Me.CostumeContainer.GetEquippedCostumeTypeToZParamID((CostumeType)row.Type)
                );
                Me.CostumeContainer.AddCurrEquippedCostumeZParamID(row.ID);
                // A body costume under a shown bonus dress is only recorded and the player told;
                // ShowSecondClassDress puts it on later from the worn list. A weapon skin still
                // goes onto the model at once.
                if (row.Type == (int)CT_Body && IsWear_SecondClassCostume(MyHeroRef))
                    Prompts.Tell(T_COSTUME_UNDER_CLASS_DRESS);
                else if (MyHeroRef is { } hero)
                    EquipCostume(
                        row.ID,
                        OwnEquipment,
                        hero,
                        isChangeAnimatorController: false,
                        costume.EnchantLevel,
                        isMyHero: true,
                        null
                    );
                Preferences.SetInt(LastWornKey((CostumeType)row.Type), row.ID);
                callback?.Invoke();
            })
        );
    }

    public static void ReqUnEquipCostume(long costmeIdx, Action? callback)
    {
        if (RefusesInBattle(T_SYSTEM_MESSAGE_CANT_USE_IN_BATTLE_STANCE))
            return;

        Server.ReqUnEquipCostume(
            costmeIdx,
            Prompts.Awaiting<List<CostumeData>>(changed =>
            {
                // Unlike equipping, a costume that is not found still lets the callback run.
                if (StoreAndFind(changed, costmeIdx) is { } costume)
                {
                    Me.CostumeContainer.RemoveCurrEquippedCostumeZParamID(costume.ZParamID);
                    if (MyHeroRef is { } hero)
                        UnEquipCostume(costume.ZParamID, hero, false, Holdings.Bag.refEquipItemList);
                }
                callback?.Invoke();
            })
        );
    }

    /// <summary>The preference that holds the costume of that type which this hero wore last.</summary>
    public static string LastWornKey(CostumeType type) => $"{(int)type}_{Me.AccountIDX}_{(int)Me.CurrentHeroID}";

    /// <summary>
    /// Answers from the hero in the world, except on the character screen, where heroRef is ignored
    /// and the current hero's list entry and the saved option decide.
    /// </summary>
    public static bool IsWear_SecondClassCostume(HeroRef? heroRef)
    {
        // A missing game state also takes this branch, because null differs from Character.
        if (GameStateManager.Instance?.current?._type != GameState.Type.Character)
            return heroRef.InWorld() is { SecondClassID: not 0, SecondDressViewInfo.IsView: true };

        return Me.CurrentHeroList?.Find(hero => hero.ZParamID == (int)Me.CurrentHeroID) is { SecondClassID: not 0 }
            && Options.IsOn(GameOptionType.Option_Game_SecondClassDressView);
    }

    /// <summary>
    /// Does nothing unless the hero is in the world and its second class has a table row to give
    /// the bonus dress.
    /// </summary>
    public static void ShowSecondClassDress(HeroRef destHero, bool isviewing, bool rttHero = false)
    {
        if (destHero.InWorld() is not { } hero || BonusDressOf(hero) is not { } bonusID)
            return;

        var isOwn = rttHero || IsMyHero(destHero);
        if (isviewing)
        {
            EquipCostume(bonusID, isOwn ? OwnEquipment : null, destHero, rttHero, 0, isOwn, null);
            return;
        }

        var view = hero.SecondDressViewInfo;
        // An ID below 1 means no normal dress is worn, so the bonus dress is taken off and the
        // model goes back to its equipment.
        var dressID = isOwn
            ? Me.CostumeContainer.GetEquippedCostumeTypeToZParamID(CT_Body)
            : (int)view.normalCostumeZParamID;
        if (dressID >= 1)
            EquipCostume(dressID, isOwn ? OwnEquipment : view.EquippedItems, destHero, false, 0, isOwn, null);
        else
            UnEquipCostume(
                bonusID,
                destHero,
                false,
                isOwn ? Holdings.Bag.refEquipItemList : Item.ListKnown(view.EquippedItems)
            );
    }

    /// <summary>The costumes to put on a new hero: its bonus dress, when shown, replaces the normal one.</summary>
    public static List<CostumeData> ConvertValidCostumeData(HeroRef heroRef, List<CostumeData> srcCostumeDataList)
    {
        // With nothing to replace, the caller gets its own list back, not a copy.
        if (
            !IsWear_SecondClassCostume(heroRef)
            || heroRef.InWorld() is not { } hero
            || BonusDressOf(hero) is not { } bonusID
        )
            return srcCostumeDataList;

        // Works on a copy, so the caller's list keeps the normal dress.
        List<CostumeData> shown = [.. srcCostumeDataList];
        // Only a body costume makes way. Weapon skins stay, and so does an entry without a table
        // row, since its null type never equals CT_Body.
        shown.RemoveOne(costume => GetCostumeDataByZparamID(costume.ZParamID)?.Type == (int)CT_Body);
        shown.Add(new() { ZParamID = bonusID, IsEquipped = true });
        return shown;
    }

    public static void Receive_Send_SyncGameOption_ShowSecondClassDress(int actor_unit_idx, bool isviewing)
    {
        if (UnitWith(actor_unit_idx) is not Hero hero)
            return;

        // IsWear_SecondClassCostume reads this flag for heroes in the world; the remote info gets
        // the same value.
        hero.SecondDressViewInfo.IsView = isviewing;
        Here?.RemoteInfoManager.GetRemoteInfo(hero.HeroIdx)?.HeroVisibleData.ShowSecondClassDress = Convert.ToByte(
            isviewing
        );
        ShowSecondClassDress(new(hero), isviewing);
    }

    /// <summary>
    /// Applies a costume change to the hero with that unit index; other units and costumes without
    /// a table row are ignored.
    /// </summary>
    public static void Send_EquippedCostume(
        int actorUnitIdx,
        CostumeData equippedCoustume,
        List<ItemData> equippedItems
    )
    {
        if (
            UnitWith(actorUnitIdx) is not Hero hero
            || GetCostumeDataByZparamID(equippedCoustume.ZParamID) is not { } row
        )
            return;

        if (!equippedCoustume.IsEquipped)
        {
            hero.DetachWeaponEnchantFX();
            UnEquipCostume(row.ID, new(hero), false, Item.ListKnown(equippedItems));
            return;
        }

        var worn = hero.GetEquippedCostumeData((CostumeType)row.Type);
        // True only when the level crosses CostumeLevel. With CostumeLevel 5, going from 4 to 5
        // counts, but 5 to 6 does not. With nothing worn the comparison with null is false, and
        // the ID check below equips instead.
        var gainsEffects = worn?.EnchantLevel < row.CostumeLevel && equippedCoustume.EnchantLevel >= row.CostumeLevel;
        if (worn?.ZParamID != row.ID || gainsEffects)
            EquipCostume(row.ID, equippedItems, new(hero), false, equippedCoustume.EnchantLevel, isMyHero: false, null);
    }

    /// <summary>
    /// Stores every changed costume before searching, so the result carries the new state; null
    /// when no held costume has that index.
    /// </summary>
    private static CostumeData? StoreAndFind(List<CostumeData> changed, long costumeIdx)
    {
        changed.ForEach(_UpdataHaveCostumeData);
        RebuildCards();
        return Me
            .CostumeContainer.GetHaveCostumeList()
            .Values.FirstOrDefault(costume => costume.CostumeIdx == costumeIdx);
    }

    private static int? BonusDressOf(Hero hero) => Design.GetData_SecondClass(hero.SecondClassID)?.Bonus_Costume;
}
