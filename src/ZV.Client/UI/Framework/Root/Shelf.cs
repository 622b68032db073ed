namespace ZV.UI;

/// <summary>Moves objects under another parent for a while, and knows where each belongs.</summary>
internal sealed class Shelf(bool keepsWorldPose)
{
    private readonly Dictionary<SceneObject, Transform?> _homes = [];

    public bool IsEmpty => _homes.Count == 0;

    public void Put(IEnumerable<SceneObject?> objects, SceneObject place)
    {
        foreach (var each in objects)
        {
            if (each == null)
                continue;

            _homes.TryAdd(each, each.Transform.Parent);
            each.Transform.SetParent(place.Transform, keepsWorldPose);
        }
    }

    public void ReturnAll()
    {
        // A copy, as an object that wakes up at home may put something else away.
        var homes = _homes.ToArray();
        _homes.Clear();
        foreach (var (each, home) in homes)
            each.Transform.SetParent(home, keepsWorldPose);
    }
}
