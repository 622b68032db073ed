/*
 * Moves the animator along its controller's transitions: code sets integers and triggers, and
 * FollowTransitions cross-fades along the first transition in list order whose conditions Applies
 * finds met.
 */
namespace ZV.Engine;

public sealed partial class Animator
{
    private readonly Dictionary<string, int> _integers = [];
    private readonly HashSet<string> _triggers = [];

    public void SetInteger(string name, int value) => _integers[name] = value;

    /// <summary>The trigger stays set until a transition uses it.</summary>
    public void SetTrigger(string name) => _triggers.Add(name);

    private void FollowTransitions()
    {
        // A trigger set during a fade stays in the set until the fade is over.
        if (IsInTransition)
            return;

        var state = CurrentState;
        foreach (var transition in Controller!.Transitions)
        {
            if (!Applies(transition, state))
                continue;

            _triggers.Remove(transition.Trigger);
            if (!CrossFade(transition.To, transition.Fade))
                Log.Error($"{this} has no state \"{transition.To}\".");
            return;
        }
    }

    /// <summary>
    /// An empty From matches any state. Without a trigger it leaves out the target itself, which
    /// would otherwise be restarted over and over. An integer that was not set counts as 0.
    /// </summary>
    private bool Applies(StateTransition transition, AnimatorState state) =>
        (
            transition.From == ""
                ? transition.Trigger != "" || !state.IsName(transition.To)
                : state.IsName(transition.From)
        )
        && (transition.Trigger == "" || _triggers.Contains(transition.Trigger))
        && (transition.Integer == "" || _integers.GetValueOrDefault(transition.Integer) == transition.Value)
        && (!transition.AtEnd || state.NormalizedTime >= 1);
}
