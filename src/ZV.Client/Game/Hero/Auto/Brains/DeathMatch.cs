using ZV.UI;

namespace ZV.Auto;

/// <summary>Auto battle in a deathmatch: on only while the HUD shows its battle buttons, and deaf to touches.</summary>
public sealed class DeathMatch(Property property) : BattleBrain(property)
{
    private bool _usingBattleCtrl;

    private static bool HudIsInBattle => WorldScreen.Controls?.CurrentState() == WigMainController.State.Battle;

    protected override bool MayFight => IsEnabled() && (_usingBattleCtrl || !IsButtonOn);

    protected override void FollowJoypad(bool isHeld)
    {
        base.FollowJoypad(isHeld);
        if (!IsButtonOn)
            return;

        var wasInBattle = _usingBattleCtrl;
        _usingBattleCtrl = HudIsInBattle;
        if (_usingBattleCtrl && !wasInBattle)
            Enable();
        else if (!_usingBattleCtrl && CurrentStateType() != HighState.Type.Nothing)
            Disable();
    }

    protected override void _TouchTarget(Message_TouchTarget msg) { }
}
