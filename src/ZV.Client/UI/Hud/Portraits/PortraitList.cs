/*
 * Owns the portraits and the layout masters they are copied from. Subclasses add and remove
 * through AddPortrait and RemovePortrait, which keep the list and the grid in step.
 */
namespace ZV.UI;

/// <summary>A widget that keeps companions' portraits in grids.</summary>
public abstract class PortraitList : Widget
{
    [Runtime]
    private readonly List<PartyMemberPortrait> _partyMemberList = [];

    [Runtime]
    private readonly Dictionary<string, SceneObject> _masters = [];

    public PartyMemberPortrait? GetMemberPortrait(long heroIdx) =>
        _partyMemberList.Find(portrait => portrait.HeroIdx == heroIdx);

    /// <summary>
    /// Walks a copy, because RemovePortrait changes the list.
    /// </summary>
    public void DestroyAll() => Array.ForEach([.. _partyMemberList], RemovePortrait);

    protected PartyMemberPortrait AddPortrait(Grid grid, string layout = PartyMemberPortrait.Layout)
    {
        // Each layout is loaded once and kept as a master for later copies.
        if (!_masters.TryGetValue(layout, out var master))
            master = _masters[layout] = Hud.LoadMaster(layout, Transform);
        _partyMemberList.Add(master.CopyAs<PartyMemberPortrait>(grid.Transform));
        grid.Reposition();
        return _partyMemberList[^1];
    }

    protected void RemovePortrait(PartyMemberPortrait portrait)
    {
        // The grid is looked up while the portrait still hangs in it, and laid out again after the
        // portrait is gone, so that the gap closes.
        var grid = portrait.GetComponentInParent<Grid>();
        _partyMemberList.Remove(portrait);
        portrait.SceneObject.DestroyNow();
        grid?.Reposition();
    }
}
