using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>A guild's own land, where its raid bosses stand.</summary>
public sealed class GuildTerritory() : MarkingMode(Type.GuildTerritory)
{
    public override void update(float elapsed_time) { }

    public override void prepare() => WigMainMenu.ExitClickAction = null;

    public override void clear() => WorldScreen.Minimap?.ResetMinimapObject();

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.GuildTerritory, true, completeCallback);

    public override void mapLoadCompleted()
    {
        Field.SetUpOpenField();
        Logic.GuildTerritory.Req_GuildRaidInfo();
    }

    public override void unitDead(UnitRef unit)
    {
        base.unitDead(unit);
        Field.WarnOfLevelGap(unit);
    }

    public override void OnReConnectedGameServer() => CompleteRequestedRevival();

    public override void OnDisconnectedGameServer() => DropTalksAndRemoteUnits();
}
