namespace ZV.Event;

/// <summary>
/// What the world map shows of a map, gathered from its script as it would stand right after loading.
/// </summary>
internal sealed class MapSurvey(SceneObject gimmicks, ScriptDocument script)
{
    private readonly List<NpcRegisterInfo> _declared =
    [
        .. script
            .Declarations("Npc")
            .Select(entry => Register.CreateRegisterNpc(entry.Values))
            .OfType<NpcRegisterInfo>(),
    ];

    public List<NpcInfo> Npcs { get; } = [];
    public List<PortalInfo> Portals { get; } = [];
    public List<DungeonGateInfo> Gates { get; } = [];
    public List<WarpInfo> Warps { get; } = [];

    public void Read()
    {
        foreach (var scripted in script.Events())
        {
            var condition = scripted.Members.GetValueOrDefault("Condition") as string[] ?? [];
            foreach (var (action, place) in script.Entries(scripted, "Action"))
            {
                if (!ReadAction(action, condition))
                    script.Reject(place, "its area, tag or row does not exist");
            }
        }
    }

    private static string TextAt(string[] entry, int index) => entry.ElementAtOrDefault(index) ?? "";

    private static bool HoldsAtLoad(string[] condition)
    {
        if (TextAt(condition, 0) != nameof(ConditionType.CheckMainQuest))
            return TextAt(condition, 0) == nameof(ConditionType.LoadCompleted);

        var (realm, quest) = (Me.CurrentAlliance, 0);
        Helper.ConvertToQuestZParamID(TextAt(condition, realm.Choose(2, 3)), ref quest, realm);
        return TextAt(condition, 1) switch
        {
            "Progress" => Logic.Quest.IsProgressMainQuest(quest, false),
            "Completed" => Logic.Quest.IsCompletedMainQuest(quest),
            _ => false,
        };
    }

    private bool ReadAction(string[] action, string[] condition) =>
        action[0] switch
        {
            nameof(ActionType.SpawnNpc) => AddNpc(action),
            nameof(ActionType.ChangeMap) => AddPortal(action),
            nameof(ActionType.SelectDungeon) => AddGate(action),
            nameof(ActionType.Warp) => AddWarp(action),
            nameof(ActionType.HideNpc) => SetHidden(TextAt(action, 1), true, condition),
            nameof(ActionType.ShowNpc) => SetHidden(TextAt(action, 1), false, condition),
            _ => true,
        };

    private SceneObject? PlaceOf(string[] action) =>
        Utility.findChild(gimmicks, TextAt(action, 1), includeInactive: true);

    private _ID_Npc? NpcOf(string tag) => _declared.Find(info => info.Tag == tag)?.NpcID;

    private bool AddNpc(string[] action)
    {
        if (PlaceOf(action)?.GetComponent<Area_Point>() is not { } point || NpcOf(TextAt(action, 2)) is not { } id)
            return false;

        Npcs.Add(
            new()
            {
                AreaName = action[1],
                NpcID = id,
                NpcPosition = point.GetInteractionPos(),
                AllianceType = point.allianceType,
            }
        );
        return true;
    }

    private bool AddPortal(string[] action)
    {
        if (PlaceOf(action)?.GetComponent<Area_TriggerPortal>() is not { } portal)
            return false;

        Portals.Add(
            new()
            {
                AreaName = action[1],
                PortalPosition = portal.Transform.Position,
                LinkedMapID = Utility.stringToEnum<_ID_Map>(TextAt(action, 2)),
                PortalID = -1,
                InfoLocation = portal.InfoLocation,
                DedicatedPortal = portal.DedicatedPortal,
            }
        );
        return true;
    }

    private bool AddGate(string[] action)
    {
        var index = 0;
        Helper.ConvertTo(TextAt(action, 3), ref index);
        if (
            PlaceOf(action)?.GetComponent<Area_TriggerPortal>() is not { } gate
            || Design.GetData_DungeonRepresent(index) is not { } row
        )
            return false;

        Gates.Add(
            new()
            {
                AreaName = action[1],
                GatePosition = gate.Transform.Position,
                DungeonType = Utility.stringToEnum<DungeonType>(TextAt(action, 2)),
                DungeonIdList = DungeonHelper.GetDungeonIDList(row),
                InfoLocation = gate.InfoLocation,
            }
        );
        return true;
    }

    private bool AddWarp(string[] action)
    {
        if (PlaceOf(action) is not { } warp)
            return false;

        Warps.Add(
            new()
            {
                AreaName = action[1],
                StartPosition = warp.Transform.Position,
                PortalID = -1,
            }
        );
        return true;
    }

    private bool SetHidden(string tag, bool hide, string[] condition)
    {
        var id = NpcOf(tag);
        if (Npcs.Find(info => info.NpcID == id) is not { } npc)
            Logger.error(
                "맵기믹 파싱중 {2}액션을 등록하는데 NpcTag : {0}, NpcID : {1}를 가진 npcInfo를 찾는데 실패했다.",
                tag,
                id,
                hide ? "hideNpc" : "ShowNpc"
            );
        else if (HoldsAtLoad(condition))
            npc.Hide = hide;
        return true;
    }
}
