/*
 * Holds a unit's buffs in an ordered table and drives them each frame. activate creates a buff
 * through Factory or repeats a running one, and ending a buff only marks it; update later drops
 * the marked entries before it ticks the rest. Because of that delay, lookups such as getBuff and
 * hasFeature skip ended buffs, while getAllBuff and getAllBuffID still return them. A second table
 * holds recent crowd control by feature, with a stack and a remaining time that update counts
 * down.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Buff;

/// <summary>The buffs of one unit, one for each id. An ended buff stays listed until the next update.</summary>
public sealed partial class Manager(UnitRef owner)
{
    /// <summary>The features that are announced above the unit; a buff shows the first that it has.</summary>
    private static readonly BuffFeature[] _announced =
    [
        BuffFeature.BF_Stun,
        BuffFeature.BF_Taunt,
        BuffFeature.BF_Slience,
    ];

    private readonly UnitRef _owner = owner;
    private readonly OrderedDictionary<_ID_Buff, Base> _buff_table = [];
    private readonly Dictionary<BuffFeature, DecrescenceProperty> _decrescence_table = [];
    private Action? _buffUICallback;

    public void SetBuffActiveCallback(Action? callback) => _buffUICallback = callback;

    public void update(float elapsed_time)
    {
        RemoveEnded();
        foreach (var (feature, entry) in _decrescence_table)
        {
            entry.RemainDuration -= elapsed_time;
            // Removing an entry does not invalidate a Dictionary enumerator, so expired entries
            // can go inside the loop.
            if (entry.RemainDuration <= 0)
                _decrescence_table.Remove(feature);
        }

        // A tick can add buffs; they start counting next frame.
        for (int i = 0, count = _buff_table.Count; i < count; i++)
            At(i).update(elapsed_time);
    }

    /// <summary>
    /// Starts a buff. One that already runs gains a stack and its full time again; a toggle is switched off.
    /// </summary>
    public Base? activate(UnitRef caster, Property property)
    {
        if (getBuff(property.ID) is { } running)
            return Reapply(running, property);

        var buff = Factory.create(property.ID, _owner, caster);
        // Stored before activation, so code that runs during activate can already find it. The
        // indexer also replaces an ended buff of the same id that awaits removal, where Add would
        // throw.
        _buff_table[property.ID] = buff;
        buff.activate(property);
        _buffUICallback?.Invoke();

        // Find follows the order of _announced, so a buff with both Slience and Stun shows Stun.
        // Without a match it returns the enum's zero value, which the test below takes for
        // BF_None.
        var word = Array.Find(_announced, property.FeatureList.Contains);
        if (word != BuffFeature.BF_None)
            SkillWorld.DamageNumbers?.BuffState(_owner, word);
        return buff;
    }

    /// <param name="UnitIdx">Names the owner to the server when the unit itself is gone.</param>
    public void deactivate(_ID_Buff buff_id, int UnitIdx = 0)
    {
        if (getBuff(buff_id) is { } buff)
        {
            if (ModeType == GameMode.Type.Dungeon_Single && buff.hasFeature(BuffFeature.BF_DamageImmune))
                Server.SendRemoveDamageImmuneTrigger_Single((int)buff_id, _owner.InWorld()?.getHandle() ?? UnitIdx);
            buff.deactivate();
        }
        // The game mode is told even when no such buff was running.
        Here?.getGameMode()?.Buff_Deactivated(_owner, buff_id);
    }

    public void deactivateAll() => getAllBuff().ForEach(buff => buff.deactivate());

    public void deactivateAllBySituation(DeactivateStuation situation)
    {
        foreach (var buff in getAllBuff())
        {
            // Only death spares a buff, and only one marked BS_D_Maintain; every other situation
            // ends them all.
            if (
                situation != DeactivateStuation.Corpsed
                || buff.Property.BuffStore_Death != BuffStore_Death.BS_D_Maintain
            )
                buff.deactivate();
        }
    }

    public void sendMessage(Message msg, params object?[] parameters)
    {
        // The count is fixed first, so a buff added by a handler does not get this message.
        for (int i = 0, count = _buff_table.Count; i < count; i++)
            At(i).message(msg, parameters);
    }

    public Base? getBuff(_ID_Buff buff_id) =>
        _buff_table.TryGetValue(buff_id, out var buff) && !buff.IsDeactivated ? buff : null;

    public bool HasBuff(_ID_Buff buff_id) => getBuff(buff_id) is not null;

    public List<Base> getAllBuff() => [.. _buff_table.Values];

    public List<_ID_Buff> getAllBuffID() => [.. _buff_table.Keys];

    public List<Base> getAllMezBuff() => getAllBuff().FindAll(IsMez);

    public bool HasMezBuff() => _buff_table.Values.Any(IsMez);

    public bool HasMezImmune() => hasFeature(BuffFeature.BF_MezImmune);

    public bool HasDamageImmune() => hasFeature(BuffFeature.BF_DamageImmune);

    public bool hasFeature(BuffFeature feature_type)
    {
        foreach (var buff in _buff_table.Values)
        {
            if (!buff.IsDeactivated && buff.hasFeature(feature_type))
                return true;
        }
        return false;
    }

    /// <summary>Whether the unit has lately been under this kind of crowd control.</summary>
    public bool IsResistDebuff(BuffFeature buffFeature) => _decrescence_table.ContainsKey(buffFeature);

    public void AddDecrescenceItem(BuffFeature buffFeature, int stack, float remainDuration) =>
        _decrescence_table[buffFeature] = new() { Stack = stack, RemainDuration = remainDuration };

    public int GetDecrescenceItemStack(BuffFeature buffFeature) =>
        _decrescence_table.GetValueOrDefault(buffFeature)?.Stack ?? 0;

    public void ResetDecrescenceItemStack(BuffFeature buffFeature, int stack, float remainDuration) =>
        AddDecrescenceItem(buffFeature, stack, remainDuration);

    /// <summary>
    /// Keeps the stack and renews the time; with no entry left, the stack starts at 0.
    /// </summary>
    public void ResetDecrescenceItemStack(BuffFeature buffFeature, float remainDuration) =>
        AddDecrescenceItem(buffFeature, GetDecrescenceItemStack(buffFeature), remainDuration);

    private static bool IsMez(Base buff) => !buff.IsDeactivated && Base.isMesmerize(buff);

    private Base At(int index) => _buff_table.GetAt(index).Value;

    private Base? Reapply(Base running, Property property)
    {
        if (property.BuffCase == BuffCase.BC_Toggle)
        {
            // The null result tells the caller that no buff runs now. The entry leaves the table,
            // and the UI callback is invoked, in the next update.
            running.deactivate();
            return null;
        }

        // With MaxStack 3, a stack of 2 rises to 3 and then stays there, but the time is renewed
        // either way.
        if (running.Stack < running.Property.MaxStack)
            running.increaseStack();
        running.resetDuration();
        _buffUICallback?.Invoke();
        return running;
    }

    private void RemoveEnded()
    {
        for (var i = 0; i < _buff_table.Count; i++)
        {
            var (id, buff) = _buff_table.GetAt(i);
            if (!buff.IsDeactivated)
                continue;

            // Later entries move down by one, so the index steps back; otherwise the entry after a
            // removed one would be skipped.
            _buff_table.RemoveAt(i--);
            _buffUICallback?.Invoke();
            Logic.GameModeCommon.UpdateHotTimeState(id);
        }
    }
}
