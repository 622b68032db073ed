namespace ZV.Event;

/// <summary>A condition or an action of a map script: its parameters, and whether it is stopped.</summary>
public abstract class ScriptEntry
{
    private readonly Dictionary<int, string> _data = [];

    protected bool _stop;

    public void Stop() => _stop = true;

    public void Resume() => _stop = false;

    /// <summary>Runs once the whole script is read and the map is ready.</summary>
    public virtual void PostCreated() { }

    /// <summary>Reads the parameters. One that does not convert leaves its field as it was.</summary>
    protected virtual void _SetupParameter() { }

    protected void _AddParameter(string[] entry)
    {
        for (var slot = 1; slot < entry.Length; slot++)
            _data[slot] = entry[slot];
    }

    /// <summary>Takes the parameter out; a missing one is empty.</summary>
    protected string _GetParameter(ParamIdx slot) => _data.Remove((int)slot, out var text) ? text : "";

    protected void Read<T>(ParamIdx slot, ref T field) => Helper.ConvertTo(_GetParameter(slot), ref field);

    protected void ReadArea(ParamIdx slot, ref string name) => Helper.ConvertToAreaName(_GetParameter(slot), ref name);

    protected void ReadOnce(ParamIdx slot, ref bool once) => Helper.ConvertToOnceCheck(_GetParameter(slot), ref once);

    /// <summary>Reads a main quest of each realm, from this slot and the next, and keeps the player's.</summary>
    protected void ReadQuest(ParamIdx slot, ref int questID)
    {
        Helper.ConvertToQuestZParamID(_GetParameter(slot), ref questID, AllianceType.Verere);
        Helper.ConvertToQuestZParamID(_GetParameter(slot + 1), ref questID, AllianceType.Zivaradi);
    }

    protected static Area? AreaNamed(string name) => AreaManager.Instance.getArea(name);

    protected static IEnumerable<Monster> LiveMonsters() =>
        UnitManager.Instance.Monsters.Where(monster => !monster.isCorpse());

    protected static IEnumerable<Monster> LiveMonsters(string tag) =>
        LiveMonsters().Where(monster => monster.getMonsterTag() == tag);
}
