/*
 * Defines the hooks a game mode receives: unit and buff events, HP changes, connection changes,
 * and the prepare, update and clear steps. Type identifies the mode and is settable from outside,
 * which Factory.create relies on in its object initialiser.
 */
namespace ZV.GameMode;

public class Base
{
    public void unitAppear(UnitRef unit) => NotBuilt.Call();

    public void unitDisappear(UnitRef unit) => NotBuilt.Call();

    public void unitDead(UnitRef unit) => NotBuilt.Call();

    public Type Type { get; set; }

    public void prepare() => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void clear() => NotBuilt.Call();

    public void loadMainUI(Action? completeCallback) => NotBuilt.Call();

    public void heroLoadComplete(UnitRef unit) => NotBuilt.Call();

    public void mapLoadCompleted() => NotBuilt.Call();

    public void OnDisconnectedGameServer() => NotBuilt.Call();

    public void OnReConnectedGameServer() => NotBuilt.Call();

    /// <summary>
    /// Virtual, so a derived mode can react to buffs; without an override the call goes to
    /// NotBuilt.
    /// </summary>
    public virtual void Buff_Activated(UnitRef owner_unit, _ID_Buff buffID) => NotBuilt.Call();

    public virtual void Buff_Deactivated(UnitRef owner_unit, _ID_Buff buffID) => NotBuilt.Call();

    public void ChangeHp(UnitRef unit) => NotBuilt.Call();
}
