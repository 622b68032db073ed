/*
 * Keeps one tag per tag index in a dictionary and works out how high above a unit its tag starts.
 * AddUnitTag returns the stored tag or builds one from the unit's root transform and height. The
 * other calls then find, shift or remove it by the same index. lateUpdate passes the frame on to
 * every stored tag.
 */
namespace ZV.UI;

/// <summary>Keeps the tags of all units that have overlays.</summary>
public sealed class UnitTagManager : Singleton<UnitTagManager>
{
    private readonly Dictionary<int, UnitTag> _unitTagBaseList = [];

    /// <summary>How far above its feet a unit's tag is.</summary>
    public static float GetUnitTagHeight(UnitRef unitRef)
    {
        switch (unitRef.InWorld())
        {
            case Npc npc:
                return npc.GetLabelHeight().Unscaled();
            case Monster monster:
                return monster.getMonsterData().LabelHeight.Unscaled();
            case Hero hero:
                return _getHeroBaseHeight(hero);
            // Only a non-null unit of another type is logged. A unit that is gone matches no case
            // and gives 0 silently.
            case { } other:
                Logger.error(
                    "UnitTagManager.GetUnitTagHeight - UnitIdx : {0} 는 {1}타입의 유닛인데 호출됬다.",
                    other.UnitIdx,
                    other.getType()
                );
                break;
        }
        return 0;
    }

    /// <summary>The unit's tag, made if it has none. Null for a unit that is gone.</summary>
    public UnitTag? AddUnitTag(UnitRef? unitRef)
    {
        if (unitRef.InWorld() is not { } unit)
            return null;
        // A repeated call returns the stored tag as it is, without measuring the height again.
        if (GetUnitTagBase(unit.GenerateUnitTagIDX()) is { } known)
            return known;

        var tag = new UnitTag(unit.UnitTagIdx, unit.getRootTransform(), GetUnitTagHeight(unitRef!));
        // Updates the new tag once before handing it out, so it need not wait for the manager's
        // next lateUpdate.
        tag.lateUpdate();
        return _unitTagBaseList[tag.TagIdx] = tag;
    }

    public UnitTag? AddUnitTag(int unitIdx)
    {
        var tag = AddUnitTag(UnitManager.Instance.getUnit(unitIdx));
        if (tag is null)
            Logger.error(
                "UnitTagManager.AddUnitTag - UnitIdx : {0} 는 UnitManager에 없는 유닛이다.( Ref.check == false )",
                unitIdx
            );
        return tag;
    }

    public UnitTag? GetUnitTagBase(int tagIdx) => _unitTagBaseList.GetValueOrDefault(tagIdx);

    public void DeleteUnitTag(int tagIdx) => _unitTagBaseList.Remove(tagIdx);

    public void ClearAll() => _unitTagBaseList.Clear();

    public void SetUnitTagOffsetY(int tagIdx, float offsetY)
    {
        if (GetUnitTagBase(tagIdx) is { } tag)
            tag.SetOffsetY(offsetY);
        else
            Logger.error("UnitTagManager.SetUnitTagOffsetY - TagIdx : {0} 는 등록되지 않았다.", tagIdx);
    }

    public void lateUpdate(float elapsed_time)
    {
        foreach (var tag in _unitTagBaseList.Values)
            tag.lateUpdate();
    }

    private static float _getHeroBaseHeight(Hero hero)
    {
        if (Design?.GetData_Hero(hero.HeroID) is not { } row)
            return 0;
        if (hero.GetRideObject() is { } mount)
            return row.NameTagHeight_Ride.Unscaled() + mount.RideHeight;

        // Only the legs stretch with the ratio: with a LegHeight of 0.5, a ratio of 1.2 adds 0.1
        // and a ratio of 1 adds nothing. A hero class that is not found counts as 0.
        var legs = Logic.HeroClass.Of(hero.HeroID)?.LegHeight ?? 0;
        return row.NameTagHeight_Stand.Unscaled() + legs * (hero.GetHeroLegHeightRatio() - 1);
    }
}
