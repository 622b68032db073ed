/*
 * Offers one process-wide callback slot; assigning it replaces the previous handler.
 */
namespace ZV.Skill;

public class SKILL_InvasionPortal
{
    public static Action? FinishedCallback { get; set; }
}
