namespace ZV;

/// <summary>A stack of listener groups; the back key goes to every listener of the group on top.</summary>
public sealed class EscapeListenerManager
{
    private readonly List<int> _listnerGroupList = [];
    private readonly Dictionary<int, List<EscapeListenerInfo>> _dictListenerInfo = [];

    /// <param name="groupIndex">0 opens a new group on top. A group that exists keeps its place in the stack.</param>
    public EscapeListenerInfo AddListner(IEscapeKeyListener listener, int groupIndex = 0)
    {
        if (groupIndex == 0)
            groupIndex = UnusedGroup();

        if (!_dictListenerInfo.TryGetValue(groupIndex, out var group))
        {
            _dictListenerInfo[groupIndex] = group = [];
            _listnerGroupList.Add(groupIndex);
        }

        var info = new EscapeListenerInfo(this, groupIndex, listener);
        group.Add(info);
        return info;
    }

    public void Release(EscapeListenerInfo listnerInfo)
    {
        if (!_dictListenerInfo.TryGetValue(listnerInfo.GroupIndex, out var group))
            return;

        group.Remove(listnerInfo);
        if (group.Count > 0)
            return;

        _listnerGroupList.Remove(listnerInfo.GroupIndex);
        _dictListenerInfo.Remove(listnerInfo.GroupIndex);
    }

    public void OnTouchEscapeKey()
    {
        if (_listnerGroupList.Count == 0)
            return;

        // A copy, as most listeners answer by releasing themselves.
        foreach (var info in _dictListenerInfo[_listnerGroupList[^1]].ToArray())
            info.EscapeListener?.OnTouchEscapeKey();
    }

    public void Clear()
    {
        foreach (var info in _dictListenerInfo.Values.SelectMany(group => group))
            info.Clear();
        _dictListenerInfo.Clear();
        _listnerGroupList.Clear();
    }

    public void Destroy() => Clear();

    // Fixed groups are positive, so counting down from the lowest number never meets one.
    private int UnusedGroup() => _listnerGroupList.Append(0).Min() - 1;
}
