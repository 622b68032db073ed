/*
 * Keeps the markers of the battlefield and decides which enemy heroes are visible. The Add methods
 * put units and gimmicks on _minimapCore, and fixedUpdate then runs down the reveal timers, shows
 * or hides each marker and updates the core. An enemy hero is visible only while _enemyHeroInfo
 * holds an entry with the marker's handle. The gimmick methods find their point through PointOf
 * and do nothing if there is none.
 */
namespace ZV.UI;

/// <summary>The whole battlefield of a realm battle. Its mode moves it between the display and the windows.</summary>
public sealed class WigRvRMiniMap_Basic() : MinimapWidget(UpdateType.FixUpdate | UpdateType.WithAlwaysUpdate)
{
    // The enemy heroes that are revealed at present.
    private readonly List<EnemyInfo> _enemyHeroInfo = [];
    /// <summary>
    /// Once set by HideWhenOccupyResultShow it is not cleared in this class, so timers, visibility
    /// and core updates stay stopped for this instance.
    /// </summary>
    private bool _isEndOfGame;

    public void SetScale(float scale) => _minimapCore?.SetMapSizeMagnification(scale);

    public override void fixedUpdate(float elapsed_time)
    {
        if (_minimapCore is null || _isEndOfGame)
            return;

        // Runs backwards because RemoveAt moves later entries down; going forwards would skip the
        // entry after each removed one.
        for (var i = _enemyHeroInfo.Count - 1; i >= 0; i--)
        {
            if ((_enemyHeroInfo[i].Timer -= elapsed_time) <= 0)
                _enemyHeroInfo.RemoveAt(i);
        }
        // Follows the expiry loop, so a hero whose time ran out in this step is hidden in the same
        // step. Markers other than enemy heroes are shown every time.
        foreach (var marker in _minimapCore.GetAllMinimapObject())
            marker.SetShown(marker is not MiniMap_OtherHero { IsEnemy: true } || FindEnemy(marker.Handle) is not null);
        _minimapCore.DataUpdate(elapsed_time);
    }

    public void AddHeroObject(HeroRef? hero)
    {
        // A hero that is not in the world is passed over silently; the error is only for a marker
        // that could not be made.
        if (_minimapCore is not null && hero.InWorld() is { } unit && AddHeroMarker(unit) is null)
            Logger.error(IsMyHero(unit) ? "내 영웅을 추가하는데 실패했다." : "영웅을 추가하는데 실패했다.");
    }

    public void Add_MonsterObject(MonsterRef? monster)
    {
        if (monster.InWorld() is { } unit)
            AddMonsterMarker(unit);
    }

    public void Add_HeadBattle_Unit(MonsterRef? monster)
    {
        if (monster.InWorld() is { } unit)
            _minimapCore?.Add_HeadBattle_Object(
                HandleOf(unit),
                unit.getRootTransform(),
                Monster.IsOurNPC(new UnitRef(unit)),
                unit.Kind == MonsterType.MONSTER_BOSS
            );
    }

    public void AddRVR_Gimmick_Occupy(string handle, Transform placement, _ID_Gimmick gimmickID, bool isMyGimmick) =>
        _minimapCore
            ?.Add_GimmickOccupyObject(handle, placement, gimmickID)
            ?.SetClickCallback(Logic.RVROccupy.MinimapObject_ClickCallback);

    public void AddRVR_Gimmick_Revive(string areaName, Transform placement, FactionGroupType faction) =>
        _minimapCore?.Add_GimmickReviveObject(areaName, placement, faction);

    public void DeleteMinimapObj(string handle)
    {
        if (_minimapCore is null)
            Logger.error(
                "WigRvRMiniMap_Basic.DeleteMinimapObj - MinimapCore = null인데 호출되었다. handle : {0}",
                handle
            );
        _minimapCore?.DeleteMinimapObject(handle);
    }

    public void ShowEnemyHeroObject(string handle, float seconds)
    {
        // The new time replaces the rest and is not added: with 3 seconds left, a call with 5
        // gives 5 and a call with 1 gives 1. Reusing the entry also keeps one per handle.
        if (FindEnemy(handle) is { } revealed)
            revealed.Timer = seconds;
        else
            _enemyHeroInfo.Add(new(handle) { Timer = seconds });
    }

    /// <summary>
    /// Only ends the time; the next running fixedUpdate removes the entry and hides the marker.
    /// </summary>
    public void HideEnemyheroObjec(string handle) => FindEnemy(handle)?.Timer = 0;

    public void ShowGimmcikClickEffect(int gimmickIdx, int gimmickID, bool isEnemy) =>
        PointOf(gimmickIdx, gimmickID)?.ShowClickEffect(isEnemy);

    public void HideGimmcikClickEffect(int gimmickIdx, int gimmickID) =>
        PointOf(gimmickIdx, gimmickID)?.HideClickEffect();

    public void ChangeGimmickIcon(int gimmickIdx, int gimmickID, Occypy_State state) =>
        PointOf(gimmickIdx, gimmickID)?.IconUpdate(state);

    public void ClickMinimapObjectByrOrder(int gimmickIdx, int gimmickID) =>
        PointOf(gimmickIdx, gimmickID)?.ShowLeaderEffect();

    public void HideLeaderEffectAll() =>
        _minimapCore?.GetAllMinimapObject().ForEach(marker => (marker as MiniMap_Gimmick_Occupy)?.HideLeaderEffect());

    public void HideWhenOccupyResultShow()
    {
        _isEndOfGame = true;
        _minimapCore?.HideWhenOccupyResultShow();
    }

    /// <summary>
    /// Index 2 and ID 15 look up "2_15", so the handle of an occupation gimmick must have this
    /// form. A marker of another kind gives null.
    /// </summary>
    private MiniMap_Gimmick_Occupy? PointOf(int gimmickIdx, int gimmickID) =>
        GetMinimapObject($"{gimmickIdx}_{gimmickID}") as MiniMap_Gimmick_Occupy;

    private EnemyInfo? FindEnemy(string handle)
    {
        foreach (var enemy in _enemyHeroInfo)
        {
            if (enemy.Handle == handle)
                return enemy;
        }
        return null;
    }

    private sealed class EnemyInfo(string handle)
    {
        public string Handle => handle;

        public float Timer { get; set; }
    }
}
