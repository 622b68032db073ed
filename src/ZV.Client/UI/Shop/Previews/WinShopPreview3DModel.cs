/*
 * Previews a costume, wing, mount or fairy as a model together with the stats or skills it brings.
 * Each Init method looks up its data, calls Begin to choose the viewer and the visible sections,
 * then loads the model and fills the rows. Costumes and wings share the hero viewer, while mounts
 * and fairies have their own. Begin wakes the chosen viewer and remembers it in _viewer, so that
 * closing the window can shut that same one down.
 */
using Shared;

namespace ZV.UI;

/// <summary>A costume, wing, mount or fairy as a model to turn, with what it gives.</summary>
public sealed class WinShopPreview3DModel() : WindowBase(ID), IWindow
{
    private WigInvenHeroViewer _heroPreViewer = null!;
    private WigRideUIViewer _rideViewer = null!;
    private WigFairyUIViewer _fairyViewer = null!;
    private Label _title = null!;
    private Label _labelPreviewName = null!;
    private Label _possessionStatTitle = null!;
    private SceneObject _equipStatParentObject = null!;
    private SceneObject _skillParentObject = null!;
    private SceneObject _objBtnOK = null!;
    private List<PreviewStatRow> _possessionStatUIInfos = [];
    private List<PreviewStatRow> _equipStatUIInfos = [];
    private List<Picture> _skillIcons = [];

    /// <summary>
    /// The viewer picked by Begin; null before the first Init and after closing.
    /// </summary>
    [Runtime]
    private Widget? _viewer;

    public static WinID ID => WinID.ShopPreview3DModel;

    public enum Mode
    {
        Costume,
        Wing,
        Ride,
        Fairy,
    }

    public Mode currentMode { get; private set; }

    public void InitCostume(int costumeInfoID)
    {
        // An unknown ID returns before Begin, so the window keeps what it showed.
        if (Design.GetData_CostumeInfo(costumeInfoID) is not { } row)
            return;

        Begin(Mode.Costume, T_WINDOW_SHOP_PREVIEW_COSTUME, _heroPreViewer, Names.Costume(row.ID));
        // Both callbacks are in place before Init starts loading, so a model that is ready early
        // still plays its animation.
        _heroPreViewer.OnTouchHeroCallback = ShowOff;
        _heroPreViewer.SetHeroLoadCompleteCallback(ShowOff);
        _heroPreViewer.Init(
            new HeroSimpleData2
            {
                ZParamID = row.OwnerHero,
                HeroName = "CostumeHero",
                HeroShapeData = MyHeroData.HeroShapeData,
                HeroVisibleData = new(),
            },
            false
        );
        Logic.Costume.EquipCostume(
            row.ID,
            MyHeroData.EquippedItemList,
            _heroPreViewer.GetHero(),
            isChangeAnimatorController: true,
            0,
            isMyHero: true
        );
        // Effects come from level data 0 of the stat group; an unknown group gives an empty list
        // and so no stats.
        var effects =
            Me.CostumeContainer.CostumeStatInfoTable.GetGroup(row.StatGroupID)?.GetLevelData(0).CostumeEffectDatas
            ?? [];
        Fill(
            _possessionStatUIInfos,
            effects.Select(effect => ((_ID_StatInfo)effect.statZParamID, effect.statValue, (int?)null))
        );

        // Asks the viewer for its hero at each call, since the model may not exist yet when the
        // callbacks are registered.
        void ShowOff() =>
            Logic.Costume.PlayCostumeAnimation(_heroPreViewer.GetHero(), row.ID, _heroPreViewer.ResetHeroSpecialIdling);
    }

    public void InitWing(int wingID)
    {
        Begin(Mode.Wing, T_WINDOW_SHOP_PREVIEW_WING, _heroPreViewer, NameOf(CurrencyType.Wing, wingID));
        _heroPreViewer.Init(modelLoadComplete: null, newCreatehero: true);
        // Without a model there is nothing to put the wing on; title and name are already set, but
        // the stats are not filled.
        if (_heroPreViewer.Model is null)
            return;

        // The wing the hero already wears comes off first, so that only the previewed one is seen.
        Logic.Wing.UnequipWingObject(_heroPreViewer.GetHero());
        Logic.Wing.EquipWingObject(_heroPreViewer.GetHero(), wingID, 0, Constants.RTT_HERO_LAYER);
        // Only opened stats of the worn wing take part in the comparison.
        var worn = Me.WingContainer.GetEquipWingEffect().FindAll(stat => stat.IsOpen);
        var stats = Me.WingContainer.GetWingDataByZparamID(wingID)?.GetWingEquipStatInfoList() ?? [];
        // The others come with promotions.
        var grade = Design.GetData_WingInfo(wingID)?.Grade;
        // Each stat is set against the same stat of the worn wing. A previewed 120 against a worn
        // 150 is lower, so the row shows a faded, flipped arrow; a stat the worn wing lacks passes
        // null.
        Fill(
            _possessionStatUIInfos,
            stats
                .Where(stat => stat.OpenGrade == grade)
                .Select(stat => (stat.StatType, stat.Value, worn.Find(other => other.StatType == stat.StatType)?.Value))
        );
    }

    public void InitRide(int rideID)
    {
        // Both lookups come before Begin, so a failure of either leaves the window unchanged.
        if (Design.GetData_RideInfo(rideID) is not { } row || Me.RideContainer.CreateRideInfo(rideID) is not { } ride)
            return;

        Begin(Mode.Ride, T_WINDOW_SHOP_PREVIEW_RIDE, _rideViewer, NameOf(CurrencyType.Ride, rideID));
        _rideViewer.Show(row.PrefabName);
        var owned = ride.CalcPossessionStat(false);
        var riding = Me.RideContainer.EquipStat;
        // The open list gives the order of the rows, and stats absent from the calculated ones are
        // skipped, which keeps the indexing below from throwing.
        Fill(
            _possessionStatUIInfos,
            ride.possessionStatOpenInfos.Select(open => open.statType)
                .Where(owned.ContainsKey)
                .Select(stat => (stat, owned[stat], (int?)null))
        );
        // Riding stats are compared with the player's current ones. The cast to int? keeps a
        // missing stat null instead of turning it into 0.
        Fill(
            _equipStatUIInfos,
            ride.CalcEquipStat()
                .Select(stat => (stat.Key, stat.Value, riding.TryGetValue(stat.Key, out var now) ? now : (int?)null))
        );
    }

    public void InitFairy(int fairyID)
    {
        if (Design.GetData_Fairy(fairyID) is not { } row)
            return;

        Begin(Mode.Fairy, T_WINDOW_SHOP_PREVIEW_FAIRY, _fairyViewer, NameOf(CurrencyType.Fairy, fairyID));
        // The DBData is written here with enchant level 1 and grade 1, not taken from a fairy the
        // player owns, so it describes a fairy at its start.
        var fairy = new FairyInfo(row, Me.FairyContainer.FairyGradeInfos.GetValueOrDefault(fairyID) ?? [])
        {
            DBData = new()
            {
                FairyIdx = 1,
                ZParamID = fairyID,
                EnchantLevel = 1,
                grade = 1,
            },
        };
        _fairyViewer.Show(fairy.ModelPrefabName);
        Fill(_possessionStatUIInfos, fairy.CalcFairyStat().Select(stat => (stat.Key, stat.Value, (int?)null)));
        // Pairs the icons with the two skills in order; a skill the fairy does not know yet stays
        // visible but uses the unknown-skill alpha.
        foreach (var (icon, skill) in _skillIcons.Zip([fairy.SkillInfo_00, fairy.SkillInfo_01]))
        {
            var skillRow = Design.GetData_Skill(skill.SkillID);
            icon.ShowOrHide(skillRow?.Icon);
            icon.Alpha = FairySkillChanges.Knows(fairy, skill) ? 1 : WinFairyUI.UnknownSkillAlpha;
            // The icons outlive a single preview, so the handler replaces the last one; otherwise
            // a tap could also open the skill of an earlier fairy.
            icon.SceneObject.OnTap(
                () => Logic.Fairy.ShowFairySkillInfoPopup(skill, icon.Transform.Position, icon.Size / 2),
                offset: false,
                replace: true
            );
        }
    }

    // Only the viewer in use needs a camera, and Begin wakes that one.
    public override void OnOpenWindowDone()
    {
        SetClickLock(false);
        Ui?.OnShieldHelperAppear(this);
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        // The hero viewer is reset whatever the mode. Dropping its touch callback also lets go of
        // the costume row that ShowOff captured.
        _heroPreViewer.ResetHeroSpecialIdling();
        _heroPreViewer.OnTouchHeroCallback = null;
        _viewer?.OnCloseWindowDone();
        _viewer = null;
    }

    /// <summary>
    /// The shield lies one step below the panel, so a panel at depth 20 has it at 19.
    /// </summary>
    public override UIBackShield.DisplayInfo? _GetBackShieldDisplayInfo() => new() { Depth = this.PanelDepth - 1 };

    protected override void OnCreate()
    {
        base.OnCreate();
        _objBtnOK.OnTap(() => Close()).AnswerTo(Key.Enter);
    }

    private static string NameOf(CurrencyType type, int id) =>
        GoodsLook.Of(type, id) is { } look ? look.Name.Tinted(Formats.GradeHex(look.Grade)) : "";

    /// <summary>
    /// A null Current means there is nothing to compare with. PreviewStatRow then takes it as 0, so
    /// an amount of 50 gets the arrow for +50.
    /// </summary>
    private static void Fill(
        List<PreviewStatRow> rows,
        IEnumerable<(_ID_StatInfo Stat, int Value, int? Current)> stats
    ) => rows.Fill([.. stats], (row, stat) => row.Show(stat.Stat, stat.Value, stat.Current));

    /// <summary>
    /// Common start of the four Init methods, called once their lookups have succeeded and before
    /// they use the viewer.
    /// </summary>
    private void Begin(Mode mode, _ID_TextTable title, Widget viewer, string name)
    {
        (currentMode, _viewer) = (mode, viewer);
        foreach (var each in (Widget[])[_heroPreViewer, _rideViewer, _fairyViewer])
            each.SetShown(each == viewer);
        // Comes after the viewer is shown. The window's own OnOpenWindowDone does not do this, so
        // leaving it out would leave the viewer asleep.
        viewer.OnOpenWindowDone();
        (_title.Text, _labelPreviewName.Text) = (title.Text(), name);
        // Wing rows are equip stats although they sit in the possession list, so the heading
        // changes with the mode.
        _possessionStatTitle.Text = (
            mode == Mode.Wing ? T_WINDOW_RIDE_EQUIP_STAT : T_WINDOW_RIDE_POSSESSSION_STAT
        ).Text();
        // Rows left from another mode need no clearing, because their section is hidden here.
        _equipStatParentObject.SetActive(mode == Mode.Ride);
        _skillParentObject.SetActive(mode == Mode.Fairy);
    }
}
