/*
 * Creates loading icons and switches them as a group. ShowAll and HideAll set a flag on the icons
 * present at that moment, so an icon added after HideAll still appears.
 */
namespace ZV.UI;

/// <summary>Keeps the loading icons of a realm battle, by the units' tag indexes.</summary>
public sealed class UnitNameTagIconManager() : OverlayManager<UnitNameTagIcon>("Component/UIPrefab_UnitNameTagIcon")
{
    public void Add(UnitRef? unit)
    {
        // The check uses the generated index and the key uses UnitTagIdx, so the two must agree.
        if (unit.InWorld() is { } owner && !_overlays.ContainsKey(owner.GenerateUnitTagIDX()))
            AddOverlay(owner.UnitTagIdx).Init(IsMyHero(owner), owner.UnitTagIdx);
    }

    public UnitNameTagIcon? GetNameTagIcon(int tagIdx) => _overlays.GetValueOrDefault(tagIdx);

    public void RemoveNameTagIcon(int tagIdx) => RemoveOverlay(tagIdx);

    public void ClearAll() => RemoveOverlays();

    public void ShowAll(bool forceShowInCutScene)
    {
        // During a cutscene the icons stay as they are unless forced.
        if (forceShowInCutScene || !InCutscene)
            _overlays.Values.ToList().ForEach(icon => icon.Show());
    }

    public void HideAll() => _overlays.Values.ToList().ForEach(icon => icon.Hide());
}
