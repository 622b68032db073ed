using Shared;
using ZV.UI;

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

    /// <summary>Without the server nobody answers, and it will send its units anew.</summary>
    protected static void DropTalksAndRemoteUnits()
    {
        TalkBoxManager.Instance?.ReserveNextTalkCallback = null;
        CloseTalks();
        DropRemoteUnits();
    }

    protected static void CloseTalks()
    {
        foreach (var kind in (eTalkBoxType[])[eTalkBoxType.Portrait, eTalkBoxType.Quest, eTalkBoxType.Model])
            TalkBoxManager.Instance?.CloseImmediately(kind, false);
    }

    protected static void DropRemoteUnits()
    {
        foreach (var reference in UnitManager.Instance.getAllUnits().ToList())
        {
            if (reference.InWorld() is (Monster or Hero) and { } unit && !IsMyHero(unit))
                UnitManager.Instance.disappear(unit.getHandle());
        }
    }

    /// <summary>
    /// The answer to a revival was lost with the connection; the hero's new record holds its outcome.
    /// </summary>
    protected static bool CompleteRequestedRevival()
    {
        if (MyHero is not { RequestingRevive: true } hero)
            return false;

        var record = MyHeroData;
        Logic.Heroes.ReceiveHeroRevival(
            Error_Revival.Sucess,
            Utility.ConvertPos_XZToVector(record.LastPosX, record.LastPosZ),
            hero.getDirection(),
            record.HP
        );
        return true;
    }
}
