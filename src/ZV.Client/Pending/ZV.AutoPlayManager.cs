namespace ZV;

public class AutoPlayManager
{
    public bool IsActiveBattleButton => NotBuilt.Value<bool>();

    public void Init() => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void Destroy() => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();

    public void ForceEnableDungeonBattle() => NotBuilt.Call();

    public bool IsEnabledNavMove() => NotBuilt.Value<bool>();

    public bool IsEnabledQuest() => NotBuilt.Value<bool>();

    public void EnableNavMove() => NotBuilt.Call();

    public void EnableQuest() => NotBuilt.Call();

    public void EnableBattle() => NotBuilt.Call();

    public void DisableBattle() => NotBuilt.Call();

    public void StopAllBattle(bool off_AutoButton) => NotBuilt.Call();

    public void ChangeSearchingDistRatio(float dist) => NotBuilt.Call();
}
