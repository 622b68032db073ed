/*
 * Looks up the AIData row and wraps it with the owner in a Property, then picks the brain class by
 * the row's AIClass; an unknown row is logged and gives null.
 */
namespace ZV.AI;

/// <summary>Makes the brain that a design row names. A name without a kind gives a scarecrow.</summary>
public static class Factory
{
    public static Object? create(_ID_AIData ai_data_id, UnitRef owner, bool remote_ai) =>
        create((int)ai_data_id, owner, remote_ai);

    /// <param name="remote_ai">The server drives the unit.</param>
    public static Object? create(int ai_data_id, UnitRef owner, bool remote_ai)
    {
        if (Design.GetData_AIData(ai_data_id) is not { } row)
        {
            Logger.error("There is no AIData row {0}.", ai_data_id);
            return null;
        }

        var property = new Property(row, owner);
        // The names come from the design data, so renaming one of these classes means changing the
        // rows too. For a remote unit the suffix is added first: Melee becomes Melee_Remote, while
        // Hero becomes Hero_Remote, which has no case and gives a Scarecrow.
        return (remote_ai ? $"{row.AIClass}_Remote" : row.AIClass) switch
        {
            nameof(Melee) => new Melee(property),
            nameof(Range) => new Range(property),
            nameof(Boss) => new Boss(property),
            nameof(RaidBoss) => new RaidBoss(property),
            nameof(Hero) => new Hero(property),
            nameof(Melee_Remote) => new Melee_Remote(property),
            nameof(Range_Remote) => new Range_Remote(property),
            nameof(RaidBoss_Remote) => new RaidBoss_Remote(property),
            _ => new Scarecrow(property),
        };
    }
}
