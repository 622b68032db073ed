using System.Collections;
using static ZParam3.ZParamData_Ziv.ContentName;

namespace ZV.UI;

/// <summary>The maps that a teleport scroll can take the hero to, in the ordinary view or that of the abyss.</summary>
public sealed class Dev_WigChangeMap : Widget
{
    private const float SwitchStepSeconds = 0.2f;

    private static readonly Dictionary<_ID_Map, ContentName> _abyssContents = new()
    {
        [_ID_Map.WM_B_Desert_01_Dark] = CN_AbyssMap_Desert_01,
        [_ID_Map.WM_Swamp_Dark] = CN_AbyssMap_Swamp_02,
        [_ID_Map.WM_Desert_02_Dark] = CN_AbyssMap_Desert_02,
        [_ID_Map.WM_B_Desert_02_Dark] = CN_AbyssMap_Desert_02,
        [_ID_Map.WM_Battlefield_01_Dark] = CN_AbyssMap_Battlefield_01,
        [_ID_Map.WM_Swamp_02_Dark] = CN_AbyssMap_Swamp_02_Dark,
        [_ID_Map.WM_B_Swamp_02_Dark] = CN_AbyssMap_Swamp_02_Dark,
    };

    public int abyssMapQuestID_Verere = (int)_ID_QuestMain_Verere.QS_A_1016001;
    public int abyssMapQuestID_Zedezure = (int)_ID_QuestMain_Zedezure.QS_B_1016001;

    private Sprite _verereRoot = null!;
    private Sprite _zivaradiRoot = null!;
    private Label _allianceName = null!;
    private SceneObject _abyssFilterButton = null!;
    private Label _abyssFilterButtonLabel = null!;

    [Runtime]
    private Dev_ChangeMapButton[] _buttons = [];
    private readonly InterfaceEffect _abyssChangeFX = new("FX_UI_MapChang", sortingOffset: 1);
    private bool _abyssFilted;
    private bool _changeCanceled;

    public AllianceType CurrentAlliance { get; private set; }

    private Sprite Chart => CurrentAlliance.Choose(_verereRoot, _zivaradiRoot);

    public void SelectAlliance(AllianceType alliance)
    {
        CurrentAlliance = alliance;
        _verereRoot.SetShown(alliance == AllianceType.Verere);
        _zivaradiRoot.SetShown(alliance == AllianceType.Zivaradi);
        _buttons = Chart.GetComponentsInChildren<Dev_ChangeMapButton>(includeInactive: true);
        HideSwitchedOffMaps();
        ShowCaptions();

        var quest = alliance.Choose(abyssMapQuestID_Verere, abyssMapQuestID_Zedezure);
        _abyssFilterButton.SetActive(
            ContentsGate.IsOffered(CN_AbyssMap_BTN)
                && Logic.Quest.Exists(quest)
                && Logic.Quest.IsCompletedSubQuest(quest)
        );
    }

    public void SetCurrentMap(_ID_Map mapID) => Array.ForEach(_buttons, button => button.setCurrent(mapID));

    protected override void OnCreate()
    {
        base.OnCreate();
        _abyssFilterButton.OnTap(() => StartRoutine(SwitchView()));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _abyssChangeFX.Hide();
        AllowTouches(true);
        if (_changeCanceled && World.Exists)
            _setMapAndMapIcon();
    }

    private IEnumerator SwitchView()
    {
        (_abyssFilted, _changeCanceled) = (!_abyssFilted, true);
        _abyssChangeFX.Restart(_allianceName, Transform);
        AllowTouches(false);
        yield return YieldHelper.WaitForSeconds(SwitchStepSeconds);
        _setMapAndMapIcon();
        yield return YieldHelper.WaitForSeconds(SwitchStepSeconds);
        AllowTouches(true);
    }

    private void AllowTouches(bool allowed)
    {
        _abyssFilterButton.GetComponent<TouchBox>()?.Enabled = allowed;
        Array.ForEach(_buttons, button => button.SetButtonBoxCollider(allowed));
    }

    private void _setMapAndMapIcon()
    {
        _changeCanceled = false;
        Chart.SpriteName = _abyssFilted ? "chart_abyss" : CurrentAlliance.Choose("chart_verere", "chart_zivaradi");
        Array.ForEach(_buttons, button => button.SetAbyssMapButton(_abyssFilted));
        HideSwitchedOffMaps();
        ShowCaptions();
    }

    private void HideSwitchedOffMaps()
    {
        foreach (var button in _buttons)
        {
            if (_abyssFilted && _abyssContents.TryGetValue(button.AbyssMapID, out var content))
                button.SceneObject.HideUnless(content);
            if (button.MapID == _ID_Map.WM_Battlefield_02)
                button.SceneObject.HideUnless(CN_OutLaw);
        }
    }

    private void ShowCaptions()
    {
        _abyssFilterButtonLabel.Text = (_abyssFilted ? T_MAP_VIEW_NORMAL : T_MAP_VIEW_ABYSS).Text();
        _allianceName.Text = (
            _abyssFilted
                ? CurrentAlliance.Choose(T_MAP_ABYSS_VERERE, T_MAP_ABYSS_ZIVARADI)
                : CurrentAlliance.Choose(T_COMMON_ALLIANCE_VEVOR, T_COMMON_ALLIANCE_DEDARA)
        ).Text();
    }
}
