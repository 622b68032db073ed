/*
 * Lets a developer try weapons, item sets and costumes on the display hero. AddFittingButtons
 * hooks up three buttons; each lists the rows for the selected class through ListChoices. Choosing
 * a set or a costume comes back to the methods at the end, which equip it on the lobby's hero
 * without a server request.
 */
namespace ZV;

// The developers' lists for trying weapons, sets and costumes on the lobby's hero.
public sealed partial class GameState_Character
{
    private void AddFittingButtons()
    {
        _character_ui.AddWeaponSelectButton(onWeaponSelectFunc);
        _character_ui.AddSetitemSelectButton(SetItemSelectFunc);
        _character_ui.AddCostumeSelectButton(onClickCostumeSelect);
        // Done while the buttons are added, so it precedes any click that asks for a set list.
        ItemHelper.BuildSetItemDictionary();
    }

    private void onWeaponSelectFunc() =>
        ListChoices(
            Design
                .GetAllData_Item()
                .Values.Where(item => item.Middle == IC_Middle_Weapon && item.EquipHero == (int)_selected_hero_id),
            (weapon, index) => _character_ui.AddWeaponButton(_display_hero, weapon, index)
        );

    /// <summary>
    /// A class without sets gives an empty list, and IDs without a table row are left out.
    /// </summary>
    private void SetItemSelectFunc() =>
        ListChoices(
            (ItemHelper.GetSetItemList((int)_selected_hero_id) ?? [])
                .Select(id => Design.GetData_SetItemInfo(id))
                .OfType<Data_SetItemInfo>(),
            (set, index) => _character_ui.AddSetItemButton(set, _changeItemToLobbyItem, index)
        );

    private void onClickCostumeSelect() =>
        ListChoices(
            Design.GetAllData_CostumeInfo().Values.Where(costume => costume.OwnerHero == (int)_selected_hero_id),
            (costume, index) => _character_ui.AddCostumeButton(costume, _ChangeCostumeToLobby, index)
        );

    /// <summary>
    /// Clears the previous choices first, so the three lists replace each other. The index counts
    /// the filtered rows from 0, not their place in the table.
    /// </summary>
    private void ListChoices<T>(IEnumerable<T> rows, Action<T, int> addButton)
    {
        _character_ui.AllButtonClear();
        foreach (var (index, row) in rows.Index())
            addButton(row, index);
    }

    private void _changeItemToLobbyItem(Data_SetItemInfo set)
    {
        // Pieces without an item row are skipped: a set with no head item equips the other three.
        int[] pieces = [set.SetBoots, set.SetChest, set.SetGlove, set.SetHead];
        ItemHelper.equipItems(
            _display_hero,
            pieces.Select(id => Design.GetData_Item(id)).OfType<Data_Item>().ToList(),
            async: true,
            null
        );
    }

    /// <summary>
    /// Tried on without an item list and at enchant level 0. The callback plays the costume
    /// entrance on the hero found now, even if another has replaced it on the stage.
    /// </summary>
    private void _ChangeCostumeToLobby(Data_CostumeInfo costume)
    {
        if (DisplayHero is { } hero)
            Logic.Costume.EquipCostume(
                costume.ID,
                null,
                _display_hero,
                isChangeAnimatorController: true,
                0,
                isMyHero: true,
                () => MakeEntrance(hero, Constants.COSTUME_ANI_NAME)
            );
    }
}
