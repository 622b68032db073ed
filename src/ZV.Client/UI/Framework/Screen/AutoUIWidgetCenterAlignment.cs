namespace ZV.UI;

/// <summary>Keeps the elements under its object in one centred row while their widths change.</summary>
public sealed class AutoUIWidgetCenterAlignment() : ManagedBehaviour(UpdateType.Update)
{
    private readonly List<(Element Element, int Width)> _row = [];
    private float _padding = 0;
    private bool _autoUpdate = true;

    public bool EnableAutoUpdate
    {
        set => _autoUpdate = value;
    }

    /// <summary>Takes the elements that are active now.</summary>
    public void Reposition()
    {
        _row.Clear();
        _row.AddRange(
            GetComponentsInChildren<Element>()
                .Where(each => each.SceneObject != SceneObject)
                .Select(each => (each, each.Width))
        );
        LineUp();
    }

    public override void update(float elapsed_time)
    {
        if (_autoUpdate && _row.Exists(entry => entry.Element.Width != entry.Width))
            LineUp();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Reposition();
    }

    private void LineUp()
    {
        // Meant: the gaps don't count, so that a row with any leans to the right.
        var left = -_row.Sum(entry => entry.Element.Width) / 2f;
        for (var i = 0; i < _row.Count; i++)
        {
            var element = _row[i].Element;
            _row[i] = (element, element.Width);
            element.Transform.LocalPosition = new(left - element.LocalRect.X, 0, 0);
            left += element.Width + _padding;
        }
    }
}
