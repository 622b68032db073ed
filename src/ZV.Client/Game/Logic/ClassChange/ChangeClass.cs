/*
 * Carries a hero over to a second class, both for the player and for other heroes in view. The
 * player's path runs from a request, which parks the chosen class id in a static field, to a reply
 * that carries only an error, items and costs and so reads that id back. On success the id is
 * written to the account data first, and a new skill container is then built from it. Skill ids
 * are translated through the replacement table by way of the first class's skill. Another hero's
 * change comes in through its own handler and touches neither the field nor the skills.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Taking a second class. The account keeps the first class's skill ids; only the hero fights with the replacements.
/// </summary>
public static class ChangeClass
{
    private const int ClassChangeEmoteOrder = 3;
    private const float BannerY = 130;

    /// <summary>
    /// Written before the request goes out and read only on success. The reply does not name the
    /// class, so this must still hold the id that the reply answers.
    /// </summary>
    private static int _requestedClassID;

    public static void Request_ChangeSecondClass(int secondClassID)
    {
        _requestedClassID = secondClassID;
        Server.Req_ChangeSecondClass(secondClassID);
    }

    public static void Received_ChangeSecondClass(
        Error_ChangeSecondClass errInfo,
        List<ItemData> itemDatas,
        List<CostData> costDatas
    )
    {
        // A refusal leaves items, currency and class as they were; the player gets the notice and
        // the window closes.
        if (errInfo != Error_ChangeSecondClass.SUCCESS)
        {
            Logger.error("Received_ChangeSecondClass, {0}", errInfo);
            Prompts.Notice(errInfo.ToString());
            CloseWindow();
            return;
        }

        Items.updateItems(itemDatas);
        Items.updateCurrency(costDatas, XRL_ACTION_ITEM_USE);
        StopAutoPlay();
        CloseWindow();

        // The account data must have the class before the steps below, because the skill swap and
        // the banner read it from there. The entry and the hero in the world may be absent and are
        // then skipped.
        MyHeroData.SecondClassID = _requestedClassID;
        MyHeroEntry?.SecondClassID = _requestedClassID;
        MyHero?.SecondClassID = _requestedClassID;
        SetDressViewOptionValue(true);
        Celebrate();

        // Comes before the skill window and the quick slots are refreshed, so that they draw the
        // replaced skills.
        ChangeSecondClassSkill();
        if (MySkills is { } skills)
            WorldScreen.Window<WinSkill>()?.RefreshToSecondSkillID(skills);
        RefreshUI.QuickSlotIcon();
        if (MyHeroRef is { } hero)
            Costume.ShowSecondClassDress(hero, true);
        BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_ChangeJob);
    }

    /// <summary>Gives the player's hero a skill container with its second class's versions of the skills.</summary>
    public static void ChangeSecondClassSkill()
    {
        var classID = MyHeroData.SecondClassID;
        SkillLearnData.setup(classID, true);
        SkillLearnData.selectCurrent(Me.CurrentHeroID);

        // New records are built rather than the old ones changed, which is what leaves the first
        // class's ids in the account data.
        var records = MyHeroData.SkillDataList.ConvertAll(skill => new Shared.SkillData
        {
            ZParamID = SkillForClass(classID, skill.ZParamID),
            Level = skill.Level,
            AddLevel = skill.AddLevel,
        });
        var slots = MyHeroData.SkillQuickSlotZParamIDs.ConvertAll(id => SkillForClass(classID, id));
        // Taken from the outgoing container before it is replaced. The same property object is
        // then handed to the new container and to the controls; without one, both steps are
        // skipped.
        var dodge = MySkills?.getProperty(Heroes.GetCurrentHeroDodgeSkillID());

        var skills = Skill.PropertyContainer.Create(Me.CurrentHeroID, records, slots);
        if (dodge is not null)
            skills.ChangeDodgeSkill(Me.CurrentHeroID, dodge);
        skills.ChangedSecondClass = true;
        World.Instance.ChangeMainSkillPropertyContainer(skills);

        Control?.setNormalAttackSkill(skills.getNormalAttackList());
        PassiveSkill.SetPassiveSkillEffect(MyHeroRef, MyHeroData.PassiveDataList, true);
        if (dodge is not null)
            WorldScreen.Controls?.ReferencingDodgeSkill(dodge);
    }

    /// <summary>
    /// A second class's version of a skill, whether that is the first class's or another second class's.
    /// </summary>
    internal static int SkillForClass(int classID, int skillID)
    {
        // Goes back to the first class's skill before looking up the class's own version. If skill
        // 100 becomes 170 for class 7 and 180 for class 8, then class 7 given 180 goes back to 100
        // and gets 170. Were there no row for class 7, the result would be 100, not 180.
        var source = SourceOf((_ID_Skill)skillID);
        return (int)(ConvertToSecondSkillID(classID, source) is not 0 and var version ? version : source);
    }

    /// <summary>The first class's skill behind that one, which may be it already.</summary>
    internal static _ID_Skill SourceOf(_ID_Skill id) => ZParam.GetSrcSkillID(id) is not 0 and var source ? source : id;

    /// <summary>Zero when the class keeps the skill.</summary>
    public static _ID_Skill ConvertToSecondSkillID(int secondClassID, _ID_Skill preClassSkillID) =>
        (_ID_Skill)(
            Design
                .GetAllData_RelaceSkill()
                .Values.FirstOrDefault(row => row.SecondClass == secondClassID && row.SrcID == (int)preClassSkillID)
                ?.RelaceID
            ?? 0
        );

    public static void SetDressViewOptionValue(bool isView)
    {
        Options.SetOptionValue(GameOptionType.Option_Game_SecondClassDressView, isView ? 1 : 0);
        MyHero?.SecondDressViewInfo.IsView = isView;
    }

    public static void Received_Send_ChangeSecondClass(int actorUnitIdx, int secondClassID)
    {
        // A unit that is gone or is no hero ends the call here, before the remote record or the
        // party portrait is touched.
        if (UnitWith(actorUnitIdx) is not Hero hero)
            return;

        _ShowChangeClassFX(actorUnitIdx);
        (hero.SecondDressViewInfo.IsView, hero.SecondClassID) = (true, secondClassID);
        if (Here?.RemoteInfoManager.GetRemoteInfo(hero.HeroIdx) is { } known)
            (known.SecondClassID, known.HeroVisibleData.ShowSecondClassDress) = (secondClassID, 1);
        Costume.ShowSecondClassDress(new(hero), true);
        if (Me.PartyDataContainer.IsPartyMember(hero.HeroIdx))
            WorldScreen
                .Widget<WigPartyMemberPortrait>()
                ?.GetMemberPortrait(hero.HeroIdx)
                ?.SetPortrait(hero.HeroID, secondClassID);
    }

    private static void CloseWindow() => WorldScreen.CloseWindow(WinID.ClassChange);

    private static void StopAutoPlay()
    {
        // The button is clicked off only when it is on, while the battle is disabled and cleared
        // either way.
        if (AutoPlay is { IsActiveBattleButton: true })
            WorldScreen.SkillButtons?.ClickAutoBattle(false);
        AutoPlay?.DisableBattle();
        AutoPlay?.Clear();
    }

    private static void Celebrate()
    {
        if (MyHeroRef is { } hero)
            WorldScreen.Portrait?.InitHeroInfo(hero);
        SocialAction.Gesture(ClassChangeEmoteOrder);
        SoundHelper.startSound(Constants.SECONDCLASS_CHANGE_SUCCESS);
        _ShowChangeClassFX(Me.CurrentUnitIdx);
        ResourceManager.Instance.LoadAsync(
            Manager.UIPrefabPath,
            "UIPrefab_ClassChangeFront",
            _UI_ClassChangeFront_LoadDone,
            forceUnload: true
        );
    }

    private static void _ShowChangeClassFX(int destActorUnitIdx)
    {
        if (UnitWith(destActorUnitIdx) is Hero hero)
            Heroes.AttachEffect(hero, "FX_CM_UpgradeJob", eFxLodLevel.High);
    }

    private static void _UI_ClassChangeFront_LoadDone(EngineObject? asset)
    {
        if (asset is not SceneObject loaded)
            return;
        // The load ends some time after the request, when the screen may be gone. Until AddChild
        // hands it to the screen the loaded object belongs to this method, so it is destroyed here
        // rather than left without a parent.
        if (WorldScreen.Main is not { } screen || loaded.GetComponent<ClassChangeFront>() is not { } banner)
        {
            loaded.DestroyNow();
            return;
        }

        // Parented first, so that the local position and scale that follow are measured against
        // the screen.
        screen.SceneObject.AddChild(loaded);
        (loaded.Transform.LocalPosition, loaded.Transform.LocalScale) = (new(0, BannerY, 0), Vector3.One);
        banner.SetName(Names.SecondClass(MyHeroData.SecondClassID));
        banner.SetDesc(TextInfo.SecondClass.Desc.Of(MyHeroData.SecondClassID));
    }
}
