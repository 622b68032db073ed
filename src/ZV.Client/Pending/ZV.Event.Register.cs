/*
 * Takes event data as a string-keyed dictionary and serves lists of registered monsters. The class
 * has no fields, so it does not itself hold on to the root passed to Init.
 */
namespace ZV.Event;

public class Register : Singleton<Register>
{
    public void Init(Dictionary<string, object> root) => NotBuilt.Call();

    public void PostCreate() => NotBuilt.Call();

    public void ClearAll() => NotBuilt.Call();

    public List<MonsterRegisterInfo> getMonsterList() => NotBuilt.Value<List<MonsterRegisterInfo>>();

    public List<MonsterRegisterInfo_Random> GetRegisteredMonsterGroupList() =>
        NotBuilt.Value<List<MonsterRegisterInfo_Random>>();
}
