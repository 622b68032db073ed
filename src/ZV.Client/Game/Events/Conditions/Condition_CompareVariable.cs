/*
 * Watches a set of variables and runs the actions when a change leaves all of them marked as equal
 * to their wanted values. PostCreated pairs names with values and takes the starting marks from
 * Register. Each change message then updates one mark, and firing clears them all.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// A change makes all the watched variables equal their values. Parameters: once or repeat, names, values.
/// </summary>
public sealed class Condition_CompareVariable : Condition
{
    private readonly List<CompareVariable> _compareList = [];
    private bool _onceCheck;
    private List<string> _compareKeys = [];
    private List<int> _compareValues = [];

    public override void PostCreated()
    {
        // Returning before the subscription means that the condition never fires. Surplus values,
        // on the other hand, are ignored by Zip.
        if (_compareValues.Count < _compareKeys.Count)
        {
            Logger.error("CompareVariable has fewer values than variables: {0}", string.Join(';', _compareKeys));
            return;
        }

        foreach (var (key, value) in _compareKeys.Zip(_compareValues))
        {
            // A repeated name is logged and its first value kept. Variables that already match do
            // not fire by themselves, since only a message leads to the test.
            if (Watched(key) is null)
                _compareList.Add(new(key, value) { IsEqual = Register.Instance.GetVariableValue(key) == value });
            else
                Logger.error("EventSystem오류: 같은키 중복사용, key:{0}", key);
        }
        MessageCenter.Instance.Add<Message_CompareVariable>(_OnTrigger, (_, change) => Watched(change.Key) is not null);
    }

    protected override void _SetupParameter()
    {
        ReadOnce(_1, ref _onceCheck);
        Read(_2, ref _compareKeys);
        Read(_3, ref _compareValues);
    }

    private CompareVariable? Watched(string key) => _compareList.Find(entry => entry.Key == key);

    private void _OnTrigger(object? sender, Message_CompareVariable message)
    {
        // The subscription's filter lets only watched keys through, so an entry is found.
        var changed = Watched(message.Key)!;
        changed.IsEqual = changed.Value == message.Value;
        if (!_compareList.TrueForAll(entry => entry.IsEqual))
            return;

        // Watching a=1 and b=2, after firing, a new message b=2 is not enough: a=1 must be
        // reported again too.
        _compareList.ForEach(entry => entry.IsEqual = false);
        _ExecuteAction(message, _onceCheck);
    }

    private sealed record CompareVariable(string Key, int Value)
    {
        public bool IsEqual { get; set; }
    }
}
