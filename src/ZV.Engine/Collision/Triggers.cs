namespace ZV.Engine;

/// <summary>
/// Tells behaviours, after each fixed step, which colliders have entered or left a trigger. A collider that is switched
/// off or destroyed is forgotten without an exit.
/// </summary>
internal static class Triggers
{
    private static readonly LiveList<Collider> _triggers = [];
    private static HashSet<Contact> _before = [];
    private static HashSet<Contact> _now = [];

    static Triggers() => Frame.Add(FramePhase.Physics, Step);

    public static void Refresh(Collider collider)
    {
        if (collider is { IsTrigger: true, IsActiveAndEnabled: true })
            _triggers.Add(collider);
        else
            _triggers.Remove(collider);
    }

    private static void Step()
    {
        (_before, _now) = (_now, _before);
        _now.Clear();
        BroadPhase.Sync();
        foreach (var trigger in _triggers)
            FindContacts(trigger);

        foreach (var contact in _before)
        {
            if (!_now.Contains(contact))
                Report(contact, entered: false);
        }
        foreach (var contact in _now)
        {
            if (!_before.Contains(contact))
                Report(contact, entered: true);
        }
    }

    private static void FindContacts(Collider trigger)
    {
        using var near = Scratch<Collider>.Rent();
        BroadPhase.Query(trigger.Shape.Min, trigger.Shape.Max, Layers.Everything, near.Items);
        var body = trigger.GetComponentInParent<KinematicBody>();
        foreach (var other in near.Items)
        {
            // Two triggers find each other; one contact is enough.
            if (other.IsTrigger && other.InstanceId <= trigger.InstanceId)
                continue;

            // Equal when both are on one body, and when neither is on any.
            if (body != other.GetComponentInParent<KinematicBody>() && trigger.Shape.Overlaps(other.Shape))
                _now.Add(new Contact(trigger, trigger.Life, other, other.Life));
        }
    }

    private static void Report(Contact contact, bool entered)
    {
        if (contact.Trigger.Life != contact.TriggerLife || contact.Other.Life != contact.OtherLife)
            return;

        Tell(contact.Trigger, contact.Other, entered);
        Tell(contact.Other, contact.Trigger, entered);
    }

    private static void Tell(Collider own, Collider other, bool entered)
    {
        foreach (var component in own.SceneObject.Components)
        {
            if (component is Behaviour { IsDestroyed: false } behaviour && other != null)
                behaviour.Touch(other, entered);
        }
    }

    private readonly record struct Contact(Collider Trigger, int TriggerLife, Collider Other, int OtherLife);
}
