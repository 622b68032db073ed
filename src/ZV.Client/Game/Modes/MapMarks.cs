using ZV.UI;

namespace ZV.GameMode;

/// <summary>The minimap and the marks of units, as every mode keeps them.</summary>
internal static class MapMarks
{
    /// <summary>Lays the pictures over the map's box. Null when there is no minimap or no box.</summary>
    public static WigMinimap? SetUp(string name, string picture, string largePicture, int rotation) =>
        SetUp(WorldScreen.Minimap, name, picture, largePicture, rotation);

    public static T? SetUp<T>(T? minimap, string name, string picture, string largePicture, int rotation)
        where T : MinimapWidget
    {
        if (minimap is null || Here?.GetMapCollider().OrNull() is not { } box)
            return null;

        var (center, half) = (box.GetCenter().Flat, box.GetSize() / 2);
        var toUpperLeft = new Vector3(-half.X, 0, half.Z);
        minimap.Init(name, picture, largePicture, center + toUpperLeft, center - toUpperLeft, rotation);
        box.SetShown(false);
        return minimap;
    }

    /// <summary>The minimap of a map with portals; gates and warps show only in the own realm.</summary>
    public static void SetUpField(Data_Map map)
    {
        var world = World.Instance;
        if (SetUp(Names.Map(map.ID), map.MiniMapNormal, map.MiniMapLarge, map.MapRoateAngle) is null)
            return;

        // After a reconnection the people are there already, and do not appear again.
        foreach (var npc in NpcManager.Instance.GetNpcList())
            AddIfItMatters(npc);

        var usable = world.GetPortalList().Where(portal => Logic.Map.IsOutPortal((_ID_Map)map.ID, portal));
        AddPassages(Area_TriggerPortal.Type.Portal, usable.Select(portal => portal.AreaName));
        if (Logic.Map.IsForeign(map.AllianceType))
            return;

        AddPassages(Area_TriggerPortal.Type.DungeonGate, world.GetDungeonGateInfo().Select(gate => gate.AreaName));
        AddPassages(Area_TriggerPortal.Type.Warp, world.GetWarpList().Select(warp => warp.AreaName));
    }

    public static void AddIfItMatters(UnitRef unit)
    {
        var matters = unit.InWorld() switch
        {
            Npc npc => npc.IsInteractionNpc(),
            Hero hero => IsMyHero(hero)
                || hero.SubHero
                || Me.PartyDataContainer.IsPartyMember(hero.HeroIdx)
                || IsEnemy(hero),
            var other => other is Monster,
        };
        if (matters)
            Add(unit);
    }

    public static void AddPassages(Area_TriggerPortal.Type kind, IEnumerable<string> areaNames)
    {
        foreach (var name in areaNames)
        {
            if (AreaManager.Instance.getArea(name) is { } area)
                WorldScreen.Minimap?.AddPortalObject(kind, name, area.Transform);
        }
    }

    /// <summary>Marks every portal, gate and warp of the map.</summary>
    public static void AddAllPassages(WigMinimap? minimap)
    {
        foreach (var portal in AreaManager.Instance.getAreas<Area_TriggerPortal>())
            minimap?.AddPortalObject(portal.GetPortalType(), portal.GetAreaName(), portal.Transform);
    }

    public static void Add(UnitRef unit)
    {
        if (unit.Is<Hero>())
            WorldScreen.Minimap?.AddHeroObject(unit.asHero());
        else if (unit.Is<Monster>())
            WorldScreen.Minimap?.AddMonsterObject(unit.asMonster());
        else if (unit.Is<Npc>())
            WorldScreen.Minimap?.AddNpcObject(unit.asNpc());
    }

    public static void RemoveDead(UnitRef unit)
    {
        if (unit.Target is not Monster monster)
            return;

        WorldScreen.Minimap?.DeleteMinimapObj(monster.UnitIdx);
        Ui?.UnitLabelManager?.DeleteLabel(monster.UnitTagIdx);
    }

    public static void RemoveAll(UnitRef reference)
    {
        if (Ui is not { } hud || hud.UIBase == null || reference.Target is not { } unit)
            return;

        WorldScreen.Minimap?.DeleteMinimapObj(unit.UnitIdx);
        hud.UnitLabelManager?.DeleteLabel(unit.UnitTagIdx);
        hud.SimpleTargetManager?.Delete(unit.UnitIdx);
    }
}
