namespace ZV.UI;

/// <summary>A map that a teleport scroll can take the hero to, with its levels and the checks before going.</summary>
public sealed partial class Dev_ChangeMapButton : Behaviour
{
    private Label nameLabel = null!;
    private Label openLevel = null!;
    private SceneObject? objSelect = null;
    private SceneObject? abyssIcon = null;
    private SceneObject? outLawFieldDayIcon = null;
    private SceneObject? outLawFieldNightIcon = null;
    private bool abyssFilted;

    [Authored]
    public _ID_Map MapID { get; set; } = _ID_Map.WM_Grass_01;

    /// <summary>The map's dark twin; 0, or the map itself, when it has none.</summary>
    [Authored]
    public _ID_Map AbyssMapID { get; set; }

    private _ID_Map Target => abyssFilted ? AbyssMapID : MapID;
    private bool IsOutlawField => Logic.Map.GetFieldGameModeTypeByMapID(MapID) == GameMode.Type.OutLawField;

    public void InitMapData(_ID_Map mapID)
    {
        if (Design.GetData_Map(mapID) is not { } map)
            return;

        nameLabel.Text = Names.Map(map.ID);
        ShowLevels(openLevel, map);
    }

    /// <summary>The levels that a map is meant for: red for a hero below them, grey for one beyond.</summary>
    public static void ShowLevels(Label label, Data_Map map)
    {
        var (level, least, most) = (MyHeroData.Level, map.RecommendLevelRange_Min, map.RecommendLevelRange_Max);
        label.Show(T_WINDOW_MAP_RECCOMMEND_LEVEL.Text(least, most));
        label.Tint =
            level < least ? Formats.Lacking
            : level > most ? Formats.Disabled
            : Formats.Gain;
    }

    public void setCurrent(_ID_Map mapID)
    {
        nameLabel.Tint = mapID == Target ? Formats.Here : Formats.White;
        objSelect?.SetActive(mapID == Target);
        if (outLawFieldDayIcon != null && outLawFieldNightIcon != null)
            Logic.OutLawField._Req_OutlawField_Time((isDay, _) => ShowPeriod(isDay));
    }

    public void SetAbyssMapButton(bool abyss)
    {
        abyssFilted = abyss;
        if (AbyssMapID == 0 || AbyssMapID == MapID)
        {
            SceneObject.SetActive(!abyss);
            return;
        }

        SceneObject.SetActive(true);
        abyssIcon?.SetActive(abyss);
        InitMapData(Target);
        setCurrent((_ID_Map)CurrentMapID);
    }

    public void SetButtonBoxCollider(bool active) => GetComponent<TouchBox>()?.Enabled = active;

    public void OnClick()
    {
        if ((int)Target == CurrentMapID || Design.GetData_Map(Target) is not { } map)
            return;

        if (!Logic.Map.HasTeleportScroll)
            Prompts.Notice(T_MB_MAP_TELEPORT_NEED_TELEPORTSCROLL);
        else if (MyHeroData.Level < map.OpenLevel || !Logic.Map.IsOpenedByQuest(map))
            Prompts.Tell(T_MAP_TELEPORT_LOCKED, map.OpenLevel);
        else if (Logic.Quest.SingleEvent is null)
            return;
        else if (!Logic.Quest.IsSingleEventCompleted())
            Prompts.Announce("싱글이벤트 중에는 맵이동을 할수 없습니다.");
        else if (MyHero?.IsFighting == true)
            Prompts.Tell(T_SYSTEM_MAP_TELEPORT_CANT_USE_BATTLE);
        else if (IsOutlawField)
            ConfirmOutlawField();
        else
            Prompts.Ask(
                T_MAP_TELEPORT_TITLE,
                T_MAP_TELEPORT_QUESTION.Text(Names.Map((int)Target)),
                () => Depart(Target, leavesParty: false)
            );
    }

    protected override void OnCreate() => InitMapData(MapID);

    private static void Depart(_ID_Map destination, bool leavesParty)
    {
        WorldScreen.CloseWindow(WinID.Map);
        Logic.Map.TeleportTo((int)destination, leavesParty);
    }
}
