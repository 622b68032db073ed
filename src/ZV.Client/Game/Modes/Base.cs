using Shared;

namespace ZV.GameMode;

/// <summary>
/// The rules of the loaded map. The world tells it of the load, of units, of the connection and of a match's phases.
/// </summary>
public abstract class Base(Type type)
{
    public Type Type { get; set; } = type;

    public abstract void update(float elapsed_time);

    public abstract void prepare();

    /// <summary>Also called on a mode that was never prepared, and after the world has dropped its map.</summary>
    public abstract void clear();

    public abstract void loadMainUI(Action? completeCallback);

    public abstract void mapLoadCompleted();

    /// <summary>For the player's hero this may come before or after <see cref="mapLoadCompleted"/>.</summary>
    public virtual void heroLoadComplete(UnitRef unit) { }

    public virtual void unitAppear(UnitRef unit) { }

    public virtual void unitDisappear(UnitRef unit) { }

    public virtual void unitDead(UnitRef unit) { }

    public virtual void ChangeHp(UnitRef unit) { }

    public virtual void OnReConnectedGameServer() { }

    public virtual void OnDisconnectedGameServer() { }

    public virtual void enterWaiting(int remainSec) { }

    public virtual void readyGame(int remainSec) { }

    public virtual void startGame(int remainSec) { }

    public virtual void ending(int remainSec) { }

    public virtual void endGame(int remainSec) { }

    public virtual void ModeEnterCompleted(byte mapType) { }

    public virtual void Buff_Activated(UnitRef owner, _ID_Buff buffID) { }

    public virtual void Buff_Deactivated(UnitRef owner, _ID_Buff buffID) { }
}
