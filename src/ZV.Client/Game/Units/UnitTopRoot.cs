/*
 * Hides or shows the units whose UnitColliderData lies beneath this object, along with their tags,
 * under a visibility key of its own. Activation stores the state and applies it to the units
 * present, while Attach brings a later arrival in line with it. ShowUnit and HideUnit act on a
 * single unit and leave the stored state alone.
 */
namespace ZV;

/// <summary>Sits on the object that holds all units of one kind, and hides or shows them together.</summary>
public sealed class UnitTopRoot : Component
{
    private bool _activated = true;

    public void Attach(UnitRef unit)
    {
        if (!_activated)
            Hide(unit);
    }

    public void Activation(bool active)
    {
        _activated = active;
        foreach (var data in GetComponentsInChildren<UnitColliderData>())
        {
            if (active)
                Show(data.OwnerUnit);
            else
                Hide(data.OwnerUnit);
        }
    }

    public void Show(UnitRef? unit)
    {
        unit.InWorld()?.show(UnitVisibleKey.UnitTopRoot);
        unit.InWorld()?.showUnitTag(UnitTagVisibleKey.UnitTopRoot);
    }

    public void Hide(UnitRef? unit)
    {
        unit.InWorld()?.hide(UnitVisibleKey.UnitTopRoot);
        unit.InWorld()?.hideUnitTag(UnitTagVisibleKey.UnitTopRoot);
    }

    public void ShowUnit(SceneObject unitGo) => Show(OwnerOf(unitGo));

    public void HideUnit(SceneObject unitGo) => Hide(OwnerOf(unitGo));

    /// <summary>
    /// Gives null, after logging, when the object has no collider data; Show and Hide then do
    /// nothing.
    /// </summary>
    private static UnitRef? OwnerOf(SceneObject unitGo)
    {
        var data = unitGo.GetComponent<UnitColliderData>();
        if (data is null)
            Logger.error("게임오브젝트에서 UnitColliderData를 찾을 수 없다, {0}", unitGo.Name);
        return data?.OwnerUnit;
    }
}
