namespace ZV;

public class CutsceneManager : Behaviour
{
    public void InitActor_InGameMonster(MonsterRef monster) => NotBuilt.Call();
}
