/*
 * Puts loaded weapons into the hero's hands and manages the glow on them. equipWeaponObject fills
 * _weapon_loaders, StepWeapons polls them, and Hold hangs each finished weapon on its dummy bone,
 * where it stays until TakeOffWeapon. Glows hang on the same bones but are tracked apart in
 * _listWeaponFx, so changing a weapon does not remove them; DetachWeaponEnchantFX does. A glow
 * asked for before the bone collection exists waits in a callback that Release runs.
 */
using static ZV.DummyBone;

namespace ZV;

// Weapons on the hands' dummy bones, and the effects on them.
public sealed partial class Hero
{
    private static readonly Quaternion _magicStoneTurn = Quaternion.Euler(0, -90, 0);

    private readonly Dictionary<WeaponHandType, SceneObject> _weapon_gameobjects = [];
    private readonly List<HeldFX> _listWeaponFx = [];
    private Action? _reserveAttachWeaponEnchantFXCallback;

    /// <summary>
    /// Leaves out held effects whose Playing is null.
    /// </summary>
    private IEnumerable<FXHelper> WeaponEffects => _listWeaponFx.Select(held => held.Playing).OfType<FXHelper>();

    /// <summary>
    /// The hands that get effects, by class. A hero not listed here gets none.
    /// </summary>
    private WeaponHandType[] WeaponHands =>
        HeroID switch
        {
            _ID_Hero.H_Warrior => [WeaponHandType.Right],
            _ID_Hero.H_Assassin => [WeaponHandType.Left, WeaponHandType.Right],
            _ID_Hero.H_Mage => [WeaponHandType.Left],
            _ID_Hero.H_Gunslinger => [WeaponHandType.Left, WeaponHandType.Right, WeaponHandType.Left_Sub],
            _ => [],
        };

    public void SetVisibleWeapon(bool isShow)
    {
        foreach (var weapon in _weapon_gameobjects.Values)
            weapon.OrNull()?.SetActive(isShow);
        // Switches fx_asset, whereas EnableRender switches the effect's SceneObject.
        foreach (var effect in WeaponEffects)
            effect.fx_asset?.SetActive(isShow);
    }

    public void AttachWeaponEnchantFX(Data_Item itemData, EquipElementInfo equipElementInfo)
    {
        // A glow that already waits is kept and this one is dropped. AttachCostumeWeaponFX has no
        // such test: it detaches first, which clears the waiting callback, so a costume's glow
        // takes its place.
        if (_reserveAttachWeaponEnchantFXCallback is not null)
            return;

        DetachWeaponEnchantFX();
        // The old glow is already off, so a weapon without a matching row ends up with none.
        if (GlowOf(itemData.Grade, equipElementInfo.BreakCount, itemData.ItemFxType) is { } glow)
            AttachWeaponFX(glow);
    }

    /// <summary>The glow that a weapon has earned by its grade and its limit breaks.</summary>
    /// <param name="fxType">The <c>ItemFxType</c> of what is seen: the weapon, or the costume over it.</param>
    internal string? GlowOf(int? grade, int breaks, int fxType) =>
        Design
            .GetAllData_EnchantWeaponFxInfo()
            .Values.FirstOrDefault(row =>
                row.Grade == grade && row.BreakCount == breaks && row.HeroID == ZParamID && row.ItemFxType == fxType
            )
            ?.FxName;

    public void AttachCostumeWeaponFX(string fxName)
    {
        DetachWeaponEnchantFX();
        AttachWeaponFX(fxName);
    }

    public void DetachWeaponEnchantFX()
    {
        // A glow that still waits must go too, or Release would attach it after all.
        _reserveAttachWeaponEnchantFXCallback = null;
        foreach (var effect in WeaponEffects)
        {
            if (IsShow())
                effect.destroy(true);
            else
                effect.destroyImmediately();
        }

        _listWeaponFx.Clear();
    }

    public void AttachMagicStoneFX(int magicStoneZParamID)
    {
        // While the hero is hidden the request is dropped, not kept for later.
        if (magicStoneZParamID == 0 || !IsShow())
            return;

        var name = Holdings.Bag.GetMagicStoneAttachFXName(ZParamID, magicStoneZParamID);
        foreach (var hand in WeaponHands)
        {
            // These effects do not enter _listWeaponFx, so DetachWeaponEnchantFX leaves them
            // alone.
            if (UnitEffects.Take(name, new UnitRef(this)) is not { } effect)
                continue;

            effect.setParent(DummyOf(hand));
            effect.setRotation(_magicStoneTurn);
        }
    }

    private static void SetLayerOfActive(SceneObject top, int layer)
    {
        foreach (var node in top.GetComponentsInChildren<Transform>())
            node.SceneObject.Layer = layer;
    }

    private SceneObject? DummyOf(WeaponHandType hand) =>
        getDummy(
            hand switch
            {
                WeaponHandType.Right => DummyBoneType.RightWeapon,
                WeaponHandType.Left => DummyBoneType.LeftWeapon,
                WeaponHandType.Right_Sub => DummyBoneType.RightWeapon_Sub,
                WeaponHandType.Left_Sub => DummyBoneType.LeftWeapon_Sub,
                WeaponHandType.Shield => DummyBoneType.LeftShield,
                _ => DummyBoneType.None,
            }
        );

    private void TakeOffWeapon(WeaponHandType hand)
    {
        // Also forgets a weapon that waits for the model, or it would appear once the model has
        // loaded.
        _reserved_weapons.Remove(hand);
        if (!_weapon_gameobjects.Remove(hand, out var weapon) || weapon == null)
            return;

        // The bone collection lets go of the weapon before the object is destroyed.
        _bone_collection?.removeBone(weapon);
        weapon.DestroyNow();
    }

    private void StepWeapons(SceneObject model)
    {
        if (_weapon_loaders.Count == 0)
            return;

        List<WeaponHandType> finished = [];
        // Reverse walks a buffered copy, so entries can be removed inside the loop. Every weapon
        // that is ready goes on in the same step, unlike body pieces, which go on one at a time.
        foreach (var (hand, loader) in _weapon_loaders.Reverse())
        {
            if (!loader.isLoadCompleted())
            {
                loader.StartLoading();
                continue;
            }

            _weapon_loaders.Remove(hand);
            _wornTemplates[hand] = loader.Template;
            finished.Add(hand);
            // A load that ended without an asset leaves the hand empty, yet still counts as
            // finished, so its listener is not left waiting.
            if (loader.getAsset() is { } weapon)
                Hold(weapon, hand, loader.ElementID, model.Layer);
        }

        if (finished.Count > 0)
            _collectSpringBones();
        // Told after the loop, because a callback may equip again and so destroy loaders that the
        // buffered copy still holds.
        foreach (var hand in finished)
            NotifyListeners(listener => listener.LoadDoneWeaponHandType(hand));
    }

    private void Hold(SceneObject weapon, WeaponHandType hand, int elementID, int layer)
    {
        // Stored before the dummy is looked up, so TakeOffWeapon can find and destroy the weapon
        // even if the hand has no dummy bone.
        _weapon_gameobjects[hand] = weapon;
        SetLayerOfActive(weapon, layer);
        _meshRender.ChangeWeapon(hand, weapon, elementID);
        _bone_collection?.collectWeapon(weapon, hand);
        if (DummyOf(hand) is not { } dummy)
            return;

        weapon.Transform.SetParent(dummy.Transform, keepWorldPose: false);
        // The weapon's own offset is dropped, so it sits exactly on the dummy bone.
        weapon.Transform.ResetLocalPose();
    }

    private void AttachWeaponFX(string fxName)
    {
        if (_bone_collection == null)
            _reserveAttachWeaponEnchantFXCallback = Attach;
        else
            Attach();

        // A gunslinger's third weapon carries no lasting effect.
        void Attach()
        {
            // The bones are looked up when this runs, not when the glow was asked for. For a
            // gunslinger that leaves the left and right hands.
            foreach (var hand in WeaponHands.Where(hand => hand != WeaponHandType.Left_Sub))
                LoadWeaponFX(fxName, DummyOf(hand));
        }
    }

    private void LoadWeaponFX(string fxName, SceneObject? bone)
    {
        // Skips a missing bone, and one that already carries an effect of this name. The same
        // effect on the other hand has another parent and does not count.
        if (
            bone == null
            || WeaponEffects.Any(known => known.Transform.Parent == bone.Transform && known.fx_asset?.Name == fxName)
        )
            return;
        var lodLevel = FXHelper.GetLodLevel(new UnitRef(this), false);
        if (FXHelper.Take(fxName, lodLevel, force: true) is not { fx_asset: not null } effect)
            return;

        SetLayerOfActive(effect.SceneObject, getRootObject().Layer);
        effect.setParent(bone);
        _listWeaponFx.Add(new(effect));
        // EnableRender switches it on when the hero is shown.
        if (!IsShow())
            effect.SceneObject.SetActive(false);
    }
}
