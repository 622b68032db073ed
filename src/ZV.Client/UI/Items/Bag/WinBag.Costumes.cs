/*
 * Dresses the hero model shown in the bag and runs the row of view buttons beside it.
 * OpenViewOptions sets the buttons up when the window opens, and OnTouchViewOption handles each
 * touch behind a per-button cooldown that RunViewOptionCooldowns counts down every update. Weapon
 * and Dress put a costume on or off through a request, while the other buttons flip a saved game
 * option and apply it to the model. DressViewHero dresses the model from the whole worn list;
 * _RefrashInvenHeroViewer applies one item's change.
 */
using Shared;

namespace ZV.UI;

// What the hero wears for its looks, and which of it is shown.
public sealed partial class WinBag
{
    private const GameOptionType HelmetOption = GameOptionType.Option_Game_HelmetView;
    private const GameOptionType WingOption = GameOptionType.Option_Game_WingView;
    private const GameOptionType DressOption = GameOptionType.Option_Game_SecondClassDressView;

    // All three are indexed by ViewOption.
    private readonly float[] _viewOptionBtnCoolTimeList = new float[Enum.GetValues<ViewOption>().Length];
    private List<SceneObject> _viewButtons = [];
    private List<Sprite> _viewCooltimes = [];

    /// <summary>
    /// The order matters: OnTouchViewOption treats values up to Dress as costumes and the later
    /// ones as saved options. The values also index the button and cooldown lists, so a new one
    /// needs an entry in both.
    /// </summary>
    public enum ViewOption
    {
        Weapon,
        Dress,
        Wing,
        Helmet,
        SecondClassDress,
    }

    private HeroRef ViewHero => wig_invenHeroViewer.GetHero();
    private bool WearsSecondDress => Logic.Costume.IsWear_SecondClassCostume(ViewHero);
    /// <summary>
    /// False while the viewer has no model, so callers need no check of their own.
    /// </summary>
    private bool ShowsHelmet => wig_invenHeroViewer.Model?.HelmetViewInfo.IsView == true;

    /// <summary>
    /// The type comes from the costume's design data, looked up by ZParamID. A costume without that
    /// data compares as null and is left out, which PutOnCostume relies on.
    /// </summary>
    private static List<CostumeData> CostumesOf(CostumeType type) =>
        [
            .. Me
                .CostumeContainer.GetHaveCostumeList()
                .Values.Where(costume => Logic.Costume.GetCostumeDataByZparamID(costume.ZParamID)?.Type == (int)type),
        ];

    private static bool Wears(CostumeType type) => CostumesOf(type).Exists(costume => costume.IsEquipped);

    /// <summary>
    /// Shares its signature with ShowHelmet and ShowSecondDress so that OnTouchViewOption can pick
    /// one of the three as a delegate.
    /// </summary>
    private static void ShowWing(Hero hero, bool show)
    {
        Logic.Wing.SetWingViewing(Me.CurrentUnitIdx, show);
        hero.SetWingViewOption(show);
        hero.ActiveWing(show);
    }

    private ButtonHandler ButtonOf(ViewOption option) => _viewButtons[(int)option].GetComponent<ButtonHandler>()!;

    private void HookViewOptions()
    {
        foreach (var option in Enum.GetValues<ViewOption>())
            _viewButtons[(int)option].OnTap(() => OnTouchViewOption(option), offset: false);
    }

    /// <summary>
    /// Every opening starts with no cooldown running and full fill images. A button takes the
    /// disabled colour when its option is off or its costume is not worn. Without a second class
    /// the dress button is made unusable with a reason, and its colour is left to SetUsable.
    /// </summary>
    private void OpenViewOptions()
    {
        _refreshCostumeBtn();
        Array.Clear(_viewOptionBtnCoolTimeList);
        _viewCooltimes.ForEach(sprite => sprite.FillAmount = 1);
        SetHeroTouch(Wears(CostumeType.CT_Body));
        ButtonOf(ViewOption.Helmet).IsDisableColor = !Options.IsOn(HelmetOption);
        ButtonOf(ViewOption.Wing).IsDisableColor = !Options.IsOn(WingOption);
        ButtonOf(ViewOption.SecondClassDress).SetUsable(MyHeroData.SecondClassID != 0, why: T_REFUSED_NO_SECOND_CLASS);
        if (MyHeroData.SecondClassID != 0)
            ButtonOf(ViewOption.SecondClassDress).IsDisableColor = !Options.IsOn(DressOption);
    }

    private void RunViewOptionCooldowns(float elapsed)
    {
        for (var i = 0; i < _viewOptionBtnCoolTimeList.Length; i++)
        {
            // Taken by reference so that the subtraction is stored in the array.
            ref var left = ref _viewOptionBtnCoolTimeList[i];
            if (left <= 0)
                continue;

            // Clamping at 0 makes the last step fill the image exactly. With a delay of 2 seconds
            // and 0.5 left, the fill is 1 - 0.5 / 2 = 0.75.
            left = Math.Max(0, left - elapsed);
            _viewCooltimes[i].FillAmount = 1 - left / Config.WinBagViewOptionBtnDelayTime;
        }
    }

    /// <summary>
    /// Dresses the viewer's hero in the worn equipment, then in the equipped wing. Does nothing
    /// while no model is loaded; the wing part is skipped when no wing is equipped.
    /// </summary>
    private void DressViewHero(List<Item> worn)
    {
        if (wig_invenHeroViewer.Model is not { } hero)
            return;

        // Items covered by a costume are left out. With the second-class dress on, the list is
        // empty, but equipItems is still called with its callback.
        var shown = worn.FindAll(item => !Logic.Costume.IsEquippedCostume(item) && !WearsSecondDress);
        ItemHelper.equipItems(
            ViewHero,
            shown.ConvertAll(item => ItemHelper.PieceOf(ViewHero, item.Data, item.BreakLimitCount)),
            true,
            () =>
            {
                // The model is read again because it may have changed by the time the callback
                // runs. The helmet is looked up in the full worn list and put on separately, only
                // while helmets are shown.
                wig_invenHeroViewer.Model?.ApplyDNADNADescription(false);
                if (ShowsHelmet && worn.Find(item => item.SubCategory == IC_Sub_Head) is { } helmet)
                    ItemHelper.equipItem(ViewHero, helmet.ZParamID, false, null);
            }
        );
        if (Me.WingContainer.GetEquippedWing() is not { } wing)
            return;

        hero.SetWingViewOption(Options.IsOn(WingOption));
        Logic.Wing.EquipWingObject(
            ViewHero,
            wing.ZParamID,
            (int)Me.WingContainer.DISPLAY_WING_ID,
            Constants.RTT_HERO_LAYER
        );
    }

    /// <summary>
    /// Shows one item's change on the viewer without dressing it again from scratch. Uncovered
    /// items reach the model unless they are accessories or a helmet; a helmet also needs
    /// ShowsHelmet. Of covered items only armour other than the chest piece does. For example, a
    /// chest piece under the second-class dress changes nothing here.
    /// </summary>
    private void _RefrashInvenHeroViewer(Item item, bool isEquip)
    {
        var isArmor = item.MiddleCategory == IC_Middle_Armor;
        var isHead = item.SubCategory == IC_Sub_Head;
        var covered = Logic.Costume.IsEquippedCostume(item) || (isArmor && WearsSecondDress);
        var visible = covered
            ? isArmor && item.SubCategory != IC_Sub_Chest
            : item.MiddleCategory != IC_Middle_Accessory && !isHead;
        if (visible || (isHead && ShowsHelmet))
        {
            if (isEquip)
                wig_invenHeroViewer.EquipItem(item);
            else
                wig_invenHeroViewer.ReleaseItem(item);
        }
        else if (item.MiddleCategory == IC_Middle_Weapon && wig_invenHeroViewer.Model is { } hero)
        {
            if (isEquip)
                Logic.Costume.AttachWeaponFX(item.DBData, 0, ViewHero);
            else
                hero.DetachWeaponEnchantFX();
        }
    }

    /// <summary>
    /// A touch refused in battle or during the cooldown returns before a new cooldown starts. The
    /// battle rule concerns the two costume buttons alone.
    /// </summary>
    private void OnTouchViewOption(ViewOption option)
    {
        if (option <= ViewOption.Dress && RefusesInBattle(T_MESSAGE_BOX_DO_NOT_EQUIP_COSTUME_BATTLE))
            return;
        if (_viewOptionBtnCoolTimeList[(int)option] > 0)
            return;

        _viewOptionBtnCoolTimeList[(int)option] = Config.WinBagViewOptionBtnDelayTime;
        if (wig_invenHeroViewer.Model is not { } hero)
            return;

        if (option <= ViewOption.Dress)
        {
            var type = option == ViewOption.Weapon ? CostumeType.CT_Weapon : CostumeType.CT_Body;
            if (Wears(type))
                TakeOffCostume(type);
            else
                PutOnCostume(type);
            return;
        }

        var setting = option switch
        {
            ViewOption.Helmet => HelmetOption,
            ViewOption.Wing => WingOption,
            _ => DressOption,
        };
        // The option is flipped and stored before it is applied, and SyncOptionFlags runs last,
        // once both the stored value and the model have the new state.
        var show = !Options.IsOn(setting);
        ButtonOf(option).IsDisableColor = !show;
        Options.SetOptionValue(setting, show ? 1 : 0);
        Action<Hero, bool> apply = option switch
        {
            ViewOption.Helmet => ShowHelmet,
            ViewOption.Wing => ShowWing,
            _ => ShowSecondDress,
        };
        apply(hero, show);
        Logic.Heroes.SyncOptionFlags();
    }

    /// <summary>
    /// A body costume or the second-class dress brings up a notice, but the setting is changed all
    /// the same. When showing, the worn helmet is put back on the model, if there is one.
    /// </summary>
    private void ShowHelmet(Hero hero, bool show)
    {
        if (WearsSecondDress || Wears(CostumeType.CT_Body))
            Prompts.Tell(T_COSTUME_HIDES_HELMET);
        hero.HelmetViewInfo.IsView = show;
        if (!show)
            hero.ApplyDNADNADescription(true);
        else if (Holdings.Bag.refEquipItemList.Find(item => item.SubCategory == IC_Sub_Head) is { } helmet)
            ItemHelper.equipItem(ViewHero, new EquipElementInfo(helmet.Data) { ViewHeadItem = true }, true, null);
        Logic.Items.SetHelmetViewing(Me.CurrentUnitIdx, show);
    }

    /// <summary>
    /// Applies the choice to the viewer's hero and also to the player's hero in the world, when
    /// that one exists.
    /// </summary>
    private void ShowSecondDress(Hero hero, bool show)
    {
        hero.SecondDressViewInfo.IsView = show;
        Logic.ChangeClass.SetDressViewOptionValue(show);
        Logic.Costume.ShowSecondClassDress(ViewHero, show, true);
        if (MyHeroRef is { } mine)
            Logic.Costume.ShowSecondClassDress(mine, show);
    }

    /// <summary>
    /// Prefers the costume last worn of this type, if it is still owned and its CostumeIdx is not
    /// 0, and otherwise takes the owned one with the lowest Order. For an empty list MinBy gives
    /// null, which leads to the notice that no costume is available.
    /// </summary>
    private void PutOnCostume(CostumeType type)
    {
        var lastWorn = Preferences.GetInt(Logic.Costume.LastWornKey(type));
        var owned = CostumesOf(type);
        // The null-forgiving lookup holds because CostumesOf keeps only costumes whose design data
        // exists.
        var costume =
            owned.Find(each => each.ZParamID == lastWorn && each.CostumeIdx != 0)
            ?? owned.MinBy(each => Logic.Costume.GetCostumeDataByZparamID(each.ZParamID)!.Order);
        if (costume is null)
        {
            Prompts.Tell(T_SYSTEM_NO_COSTUME_AVAILABLE);
            _refreshCostumeBtn();
            return;
        }

        // The viewer changes at once, before the request is answered. A body costume is not put on
        // the viewer while the second-class dress is worn, but the request is sent either way.
        if (type != CostumeType.CT_Body || !WearsSecondDress)
            Logic.Costume.EquipCostume(
                costume.ZParamID,
                MyHeroData.EquippedItemList,
                ViewHero,
                true,
                costume.EnchantLevel
            );
        Logic.Costume.ReqEquipCostume(costume.CostumeIdx, _refreshCostumeBtn);
        SetHeroTouch(true);
    }

    private void TakeOffCostume(CostumeType type)
    {
        if (CostumesOf(type).Find(each => each.IsEquipped) is not { } costume)
        {
            _refreshCostumeBtn();
            return;
        }

        // With the second-class dress on, the viewer shows that dress again instead of stripping
        // the body costume and restoring the worn items.
        if (type == CostumeType.CT_Body && WearsSecondDress)
            Logic.Costume.ShowSecondClassDress(ViewHero, isviewing: true, rttHero: true);
        else
            Logic.Costume.UnEquipCostume(costume.ZParamID, ViewHero, true, Holdings.Bag.refEquipItemList);
        Logic.Costume.ReqUnEquipCostume(costume.CostumeIdx, _refreshCostumeBtn);
        SetHeroTouch(false);
    }

    /// <summary>
    /// Reads the equipped flags of the owned costumes. It is also the callback of both costume
    /// requests, so the colours follow the container's state rather than the touch.
    /// </summary>
    private void _refreshCostumeBtn()
    {
        ButtonOf(ViewOption.Dress).IsDisableColor = !Wears(CostumeType.CT_Body);
        ButtonOf(ViewOption.Weapon).IsDisableColor = !Wears(CostumeType.CT_Weapon);
    }

    /// <summary>
    /// Passing false removes the touch callback. The idling is reset in both cases, as the hero's
    /// behaviour on touch has changed.
    /// </summary>
    private void SetHeroTouch(bool playsCostume)
    {
        wig_invenHeroViewer.OnTouchHeroCallback = playsCostume ? PlayCostume : null;
        wig_invenHeroViewer.ResetHeroSpecialIdling();
    }

    private void PlayCostume() =>
        Logic.Costume.PlayCostumeAnimation(
            ViewHero,
            Me.CostumeContainer.GetEquippedCostumeTypeToZParamID(CostumeType.CT_Body),
            wig_invenHeroViewer.ResetHeroSpecialIdling
        );
}
