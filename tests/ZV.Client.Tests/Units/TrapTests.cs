/*
 * Swaps the trap manager's Fire hook for a recorder that notes the trap's name and returns true,
 * then drives time and compares the recorded names. Arm spawns a trap and activates it against the
 * one shared victim, so each test starts from traps already running.
 */
namespace ZV.Tests;

public sealed class TrapTests : UnitTest
{
    private readonly List<string> _shots = [];
    private readonly UnitRef _victim;

    public TrapTests()
    {
        _victim = UnitCreator.createNpc((_ID_Npc)Id("Dummy_Npc"), null);
        Traps.Fire = (trap, _, _) =>
        {
            _shots.Add(trap.get().Name);
            return true;
        };
    }

    private static TrapManager Traps => TrapManager.Instance;

    [Fact]
    public void TrapsThatEndTheirCooldownsTogetherEachFireOnceAStep()
    {
        foreach (var (name, cooltime) in new[] { ("a", 0.05f), ("once", 0), ("b", 0.1f), ("slow", 0.15f) })
            Arm(name, cooltime);
        // Drops shots made while arming, so the lists below hold only what the timed steps cause.
        _shots.Clear();

        Traps.lateUpdate(0.06f);
        Assert.Empty(_shots);
        // At 0.12 in total both "a" and "b" are due, and "a" fires once although two periods of
        // 0.05 have passed. "once", with cooldown 0, stays absent.
        Traps.lateUpdate(0.06f);
        Assert.Equal(["a", "b"], _shots);
        Traps.lateUpdate(0.06f);
        Assert.Equal(["a", "b", "slow"], _shots);
    }

    [Fact]
    public void APausedOrStoppedTrapStaysSilent()
    {
        var trap = Arm("a", 1);
        // Activates the running trap again through a second reference. Neither this, the pause nor
        // the restart may add to the single shot.
        Traps.ActivateTrap(new TrapRef(trap.get()), _victim);
        Traps.SetPause(true);
        Host.Run(2);
        Traps.SetPause(false);
        Traps.DeactivateTrap(trap);
        Traps.ActivateTrap(trap, _victim);
        Host.Run(2);
        Assert.Single(_shots);
    }

    private TrapRef Arm(string name, float cooltime)
    {
        var trap = Traps.Spawn(new() { Name = name, Cooltime = cooltime }, Vector3.Zero, Vector3.Forward);
        Traps.ActivateTrap(trap, _victim);
        return trap;
    }
}
