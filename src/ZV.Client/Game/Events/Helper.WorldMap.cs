namespace ZV.Event;

// What the world map shows of a map that is not loaded.
public static partial class Helper
{
    /// <summary>Finds a map's NPCs and passages in its gimmicks and its script, without running any of it.</summary>
    public static void GimmcikParse(
        SceneObject gimmicks,
        Dictionary<string, object>? script,
        out List<NpcInfo> npcs,
        out List<PortalInfo> portals,
        out List<DungeonGateInfo> gates,
        out List<WarpInfo> warps
    )
    {
        var survey = new MapSurvey(gimmicks, new ScriptDocument(script ?? []));
        survey.Read();
        (npcs, portals, gates, warps) = (survey.Npcs, survey.Portals, survey.Gates, survey.Warps);
    }
}
