/*
 * Runs two highlights in a single-player dungeon. The auto-battle circle is made once and toggled
 * on each tick, while the inherited frame goes around the result screen's exit button once result
 * data exists.
 */
namespace ZV.UI;

/// <summary>
/// In the first dungeons, points at the auto-battle button while it is off, and at the way out afterwards.
/// </summary>
public sealed class NewbieGuide_InDungeon : NewbieGuide
{
    private static readonly _ID_DungeonInfo[] _advised =
    [
        _ID_DungeonInfo.Grass_0102_Normal,
        _ID_DungeonInfo.Grass_0101_Normal,
    ];

    private SceneObject? _fxAutoBattleObject;

    protected override GameMode.Type? Mode => GameMode.Type.Dungeon_Single;

    public override void Update(float elapsed_time)
    {
        if (WorldScreen.Main is not { } ui)
            return;

        if (_fxAutoBattleObject == null && Below(ui.WigMainController, "autoBattleButton") is { } button)
            _fxAutoBattleObject = CreateHighlightFX(FXType.Circle_AutoBattle, button);
        // A null AutoPlay compares as not equal to false, so the circle is then hidden.
        _fxAutoBattleObject.OrNull()?.SetActive(AutoPlay?.IsActiveBattleButton == false);

        if (Me.DungeonManager.ResultData is not { } result)
            return;

        _targetObject = _targetObject.OrNull() ?? Below(WorldScreen.OnTop<DungeonResult_Single>(), "btnExit");
        // Array.Find takes the first enterable entry, so the order of _advised gives Grass_0102
        // precedence over Grass_0101.
        Frame(_targetObject, (int)result.DungeonID == (int)Array.Find(_advised, MayEnter));
    }

    public override void DeactiveNewbieGuide()
    {
        base.DeactiveNewbieGuide();
        _fxAutoBattleObject.OrNull()?.Destroy();
    }
}
