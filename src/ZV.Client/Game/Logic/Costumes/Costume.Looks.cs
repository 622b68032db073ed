/*
 * Dresses a hero's model in a costume, takes it off again, and plays the motions and weapon
 * effects that go with it. EquipCostume and UnEquipCostume pass a piece to ItemHelper.equipItem
 * and do the rest in its callback, where the hero is looked up again because it may have left the
 * world by then. Dresses also bring a timeline and, on request, an animator controller, while
 * weapons bring an enchant effect. A second-class dress takes precedence: the normal costume is
 * then noted on the hero but not shown.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.CostumeType;

namespace ZV.Logic;

// Putting a costume on a hero's model, and taking it off.
public static partial class Costume
{
    private const int FaceMaterialDelayFrames = 5;

    /// <summary>Lets the costume window dress its preview although the second-class dress is shown.</summary>
    public static bool Ignore_SecondDress_View_Check;

    private static HeroRef? _RTTHero;

    /// <summary>The preview hero that was dressed last.</summary>
    public static HeroRef? GetRTTHeroRef() => _RTTHero;

    public static void EquipCostume(
        int costumeZParamID,
        List<ItemData>? equippedItemList,
        HeroRef? heroRef,
        bool isChangeAnimatorController = false,
        int enchantLevel = 0,
        bool isMyHero = false,
        Action? animatorControllerchangeCallback = null
    )
    {
        if (GetCostumeDataByZparamID(costumeZParamID) is not { } row)
        {
            Logger.error("코스튬 장착을 시도했지만 costumeZParamID : {0}는 지파람테이블에 없다.", costumeZParamID);
            return;
        }
        if (heroRef?.InWorld() is not { } wearer)
            return;

        var type = (CostumeType)row.Type;
        if (type == CT_Body && row.NoItem == 0)
        {
            // Noted before the check below, so the hero's record of its normal costume is right
            // even while the second-class dress hides it.
            wearer.SecondDressViewInfo.normalCostumeZParamID = (_ID_CostumeInfo)row.ID;
            if (!Ignore_SecondDress_View_Check && IsWear_SecondClassCostume(heroRef))
                return;
        }

        ItemHelper.equipItem(
            heroRef,
            new EquipElementInfo(row),
            true,
            () =>
            {
                if (heroRef.InWorld() is not { } hero)
                    return;

                // Runs once the piece is on. The early returns above skip it, so a costume that is
                // not shown is not added to the equipped ones and its controller callback is not
                // called.
                hero.ApplyDNADNADescription(false);
                hero.AddEquippedCostume(
                    type,
                    new()
                    {
                        ZParamID = row.ID,
                        EnchantLevel = (short)enchantLevel,
                        IsEquipped = true,
                    }
                );
                if (type == CT_Weapon && equippedItemList is not null)
                    ShowWeaponEffect(heroRef, row.ID, equippedItemList);
                // The second argument is true once the costume has reached the row's CostumeLevel:
                // with a CostumeLevel of 5, level 4 gives false and level 5 true.
                if (type == CT_Body)
                    hero.setCostumeTimeline(row.TimelineName, enchantLevel >= row.CostumeLevel);
                if (type == CT_Body && isChangeAnimatorController)
                    _ChangeAnimatorController(heroRef, row, animatorControllerchangeCallback);
                // Remembers a model that shows the player's costume but is not the player's hero
                // in the world.
                if (isMyHero && Here is not null && !IsMyHero(heroRef))
                    _RTTHero = heroRef;
                if (row.FaceMaterial != "" && FaceMaterialContainer.Instance != null)
                    CoroutineDelegate.Instance.frame(
                        FaceMaterialDelayFrames,
                        () => ChangeFace(heroRef, row.FaceMaterial)
                    );
            }
        );
    }

    public static void UnEquipCostume(
        int costumeZParamID,
        HeroRef heroRef,
        bool isChangeAnimatorController,
        List<Item> equipedItemList
    )
    {
        if (heroRef.InWorld() is not { } wearer || GetCostumeDataByZparamID(costumeZParamID) is not { } row)
            return;

        var isDress = row.Type == (int)CT_Body;
        // Null leaves the model as it is, which is what a visible second-class dress needs.
        // Otherwise the piece is the item worn under the costume, or the hero's default one.
        var piece =
            isDress && IsWear_SecondClassCostume(heroRef)
                ? null
                : _GetEquipElementInfo(
                    heroRef,
                    equipedItemList,
                    isDress ? DisplayEquipType.Chest : DisplayEquipType.Weapon
                );
        // Done outside the callback, so the note is cleared even when no piece is put on.
        if (isDress)
            wearer.SecondDressViewInfo.normalCostumeZParamID = 0;
        if (piece is not null)
        {
            ItemHelper.equipItem(
                heroRef,
                piece,
                true,
                () =>
                {
                    if (heroRef.InWorld() is not { } hero)
                        return;

                    Items.RestoreHead(heroRef, equipedItemList);
                    if (isDress)
                        hero.removeCostumeTimeline();
                    hero.RemoveEquippedCostume((CostumeType)row.Type);
                }
            );
        }
        // Does not wait for the piece to be put on, unlike EquipCostume, which changes the
        // controller inside its callback.
        if (isDress && isChangeAnimatorController)
            ResetAnimatorController(heroRef);
    }

    /// <summary>
    /// Gives a weapon costume, or with id 0 the one worn now, the effect that the weapon under it has earned.
    /// </summary>
    public static void AttachWeaponFX(ItemData itemData, int costumeZParamID, HeroRef heroRef)
    {
        var id =
            costumeZParamID != 0 ? costumeZParamID : Me.CostumeContainer.GetEquippedCostumeTypeToZParamID(CT_Weapon);
        if (GetCostumeDataByZparamID(id) is not { } costume)
        {
            Logger.error("Logic_Costume::AttachWeaponFX, costumeData를 찾지 못함, id:{0}", id);
            return;
        }

        // The reference is used without an InWorld check, so callers must make sure that the hero
        // is there, as EquipCostume does before it gets here.
        var hero = heroRef.get();
        var grade = Design.GetData_Item(itemData.ZParamID)?.Grade;
        // The old effect goes first, so a weapon that has earned no glow ends up with none instead
        // of keeping the last one.
        hero.DetachWeaponEnchantFX();
        if (hero.GlowOf(grade, itemData.BreakCount, costume.ItemFxType) is { } glow)
            hero.AttachCostumeWeaponFX(glow);
    }

    public static void ResetAnimatorController(HeroRef heroRef)
    {
        var hero = heroRef.get();
        hero.ChangeAnimatorController(null);
        hero.playAni(Constants.UNIT_IDLE_ANI_NAME, true);
    }

    /// <summary>Plays the costume's showcase motion, or for id 0 the hero's own.</summary>
    public static void PlayCostumeAnimation(HeroRef heroRef, int costumeID, Action? finishCallback)
    {
        if (heroRef.InWorld() is not { } hero)
            return;

        // A costume id without a row counts as blending, so the springs are left alone.
        var noBlend = GetCostumeDataByZparamID(costumeID)?.IsNoBlend == 1;
        if (noBlend)
        {
            // The jump in pose would fling hair and cloth about.
            hero.DisableAllSpringBones();
            // By the next frame the new pose is in place. The springs are switched on again and
            // then reset, so that they start from that pose and not from the old one; the hero may
            // be gone by then, hence the check.
            CoroutineDelegate.Instance.nextFrame(() =>
            {
                if (!Ref.check(heroRef))
                    return;

                hero.EnableAllSpringBones();
                hero.resetSpringBones();
            });
        }
        // For id 0 this is the first special idle in the configuration, or the plain idle if none
        // is listed. The motion plays once, and the idle queued below takes over after it. If the
        // hero is not in the world, finishCallback does not run.
        hero.playAni(
            costumeID == 0
                ? Config.SpecialIdleAniNames.FirstOrDefault(Constants.UNIT_IDLE_ANI_NAME)
                : Constants.COSTUME_ANI_NAME,
            loop: false,
            1,
            force: false,
            noBlend,
            finishCallback
        );
        hero.nextAni(Constants.UNIT_IDLE_ANI_NAME, true);
    }

    /// <summary>
    /// Picks by the display slot that an item fills, so the list may hold the hero's whole
    /// equipment.
    /// </summary>
    private static EquipElementInfo? _GetEquipElementInfo(
        HeroRef heroRef,
        List<Item> equipedItemList,
        DisplayEquipType displayEquipType
    ) =>
        equipedItemList.Find(item => ItemHelper.GetDisplayEquipType(item.Data) == displayEquipType) is { } worn
            ? ItemHelper.PieceOf(heroRef, worn.Data, worn.BreakLimitCount)
            : ItemHelper.GetDefaultEquipmentElementInfo(heroRef.get().ZParamID, displayEquipType);

    /// <summary>
    /// With no weapon among the items, an effect left from before is removed.
    /// </summary>
    private static void ShowWeaponEffect(HeroRef hero, int costumeID, List<ItemData> equipped)
    {
        if (equipped.Find(item => Design.GetData_Item(item.ZParamID)?.Middle == IC_Middle_Weapon) is { } weapon)
            AttachWeaponFX(weapon, costumeID, hero);
        else
            hero.get().DetachWeaponEnchantFX();
    }

    /// <summary>
    /// An empty name passes null, just as ResetAnimatorController does, so a costume without a
    /// controller of its own undoes the one set by the costume before it. The callback runs after
    /// the idle has been started on the new controller.
    /// </summary>
    private static void _ChangeAnimatorController(HeroRef heroRef, Data_CostumeInfo row, Action? callback)
    {
        var hero = heroRef.get();
        hero.ChangeAnimatorController(
            row.AnimatorControllerName == ""
                ? null
                : ResourceManager.Instance.Load<AnimationSet>($"Items/Prefabs/{row.AnimatorControllerName}")
        );
        hero.Model?.GetComponent<Animator>()?.Rebind();
        hero.playAni(Constants.UNIT_IDLE_ANI_NAME, true);
        callback?.Invoke();
    }

    private static void ChangeFace(HeroRef heroRef, string materialName)
    {
        // This runs some frames after the costume was put on, so the hero and the material
        // container are checked anew. A face that already has the material is left as it is, which
        // also saves applying the description again.
        if (
            heroRef.InWorld() is not { } hero
            || FaceMaterialContainer.Instance?.GetMaterial(materialName) is not { } material
            || hero.IsSameMaterial(MeshRender.eMeshType.Face, material)
        )
            return;

        hero.ChangeMaterial(MeshRender.eMeshType.Face, material);
        hero.ApplyDNADNADescription(false);
    }
}
