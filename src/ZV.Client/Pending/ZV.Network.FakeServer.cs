/*
 * Static switches for a monster spawn process, plus a reset and a call that reports a corpse.
 */
namespace ZV.Network;

public static class FakeServer
{
    public static void startMonsterSpawnProcess() => NotBuilt.Call();

    public static void stopMonsterSpawnProcess() => NotBuilt.Call();

    public static void reset() => NotBuilt.Call();

    public static void addedCorpse(MonsterRef monster) => NotBuilt.Call();
}
