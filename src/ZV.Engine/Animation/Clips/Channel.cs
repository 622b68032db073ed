/*
 * Blends one property of a node or component as a Vector4, whatever its real type. For picks the
 * read and write delegates from the property's name, or gives null when there is nothing to
 * animate. Callers Add a weighted value for each clip; Apply then fills the weight up to 1, writes
 * the result once and clears the sum for the next round. The value read at construction is kept as
 * the rest, so it matters what the property holds at that moment.
 */
namespace ZV.Engine;

/// <summary>One animated property of one object, with the weighted sum of what the clips want of it.</summary>
internal sealed class Channel
{
    private readonly Component _owner;
    private readonly Func<Vector4> _read;
    private readonly Action<Vector4> _write;
    private readonly Kind _kind;
    private readonly Vector4 _rest;
    private Vector4 _sum;
    private float _weight;

    private enum Kind
    {
        Number,
        Rotation,
        Switch,
    }

    public static Channel? For(Transform node, string property) =>
        property switch
        {
            ClipTrack.Position => new(
                node,
                () => node.LocalPosition.AsVector4(),
                v => node.LocalPosition = v.AsVector3()
            ),
            ClipTrack.Scale => new(node, () => node.LocalScale.AsVector4(), v => node.LocalScale = v.AsVector3()),
            ClipTrack.Rotation => new(
                node,
                () => node.LocalRotation.AsVector4(),
                v => node.LocalRotation = v.AsQuaternion(),
                Kind.Rotation
            ),
            ClipTrack.Active => new(
                node,
                () => Pack(node.SceneObject.ActiveSelf),
                v => node.SceneObject.SetActive(IsOn(v)),
                Kind.Switch
            ),
            _ when property.StartsWith(ClipTrack.ShapePrefix, StringComparison.Ordinal) => ForShape(
                node,
                property[ClipTrack.ShapePrefix.Length..]
            ),
            _ => ForMember(node, property),
        };

    public void Add(ClipTrack track, float time, float weight)
    {
        // A switch is stepped whatever the track's ease, so one clip alone gives it only the
        // values of its keys, not something between.
        var value = track.Keys.Evaluate(time, _kind == Kind.Switch ? ClipEase.Step : track.Ease);
        // Euler keys are interpolated as angles and converted afterwards, so a track from 0 to 360
        // degrees makes the whole turn.
        var isEuler = _kind == Kind.Rotation && !track.Keys.AreQuaternions;
        Add(isEuler ? Quaternion.Euler(value.AsVector3()).AsVector4() : value, weight);
    }

    public void Apply(bool restoreRest)
    {
        // With no clip on it and no rest to restore, the property keeps what other code gave it.
        if (_weight == 0 && !restoreRest)
            return;
        // The missing share comes from the rest or the present value. A clip that wants 8 at
        // weight 0.25, over a rest of 0, gives 8 * 0.25 + 0 * 0.75 = 2.
        if (_weight < 1)
            Add(restoreRest ? _rest : _read(), 1 - _weight);

        // Weights may add up to more than 1, and the division makes that an average: 2 and 4, each
        // at weight 1, give 3. A rotation needs only unit length.
        var value = _kind == Kind.Rotation ? Vector4.Normalize(_sum) : _sum / _weight;
        (_sum, _weight) = (Vector4.Zero, 0);
        if (!_owner.IsDestroyed)
            _write(value);
    }

    private Channel(Component owner, Func<Vector4> read, Action<Vector4> write, Kind kind = Kind.Number) =>
        (_owner, _read, _write, _kind, _rest) = (owner, read, write, kind, read());

    private static Channel? ForShape(Transform node, string name)
    {
        // A missing mesh or shape gives null without a logged error, unlike an unknown member.
        if (
            node.GetComponent<SkinnedMeshRenderer>() is not { Mesh: { } mesh } face
            || mesh.FindBlendShape(name) is not (>= 0 and var shape)
        )
            return null;

        return new(face, () => new Vector4(face.GetBlendShapeWeight(shape)), v => face.SetBlendShapeWeight(shape, v.X));
    }

    private static Channel? ForMember(Transform node, string property)
    {
        if (property.Split('.') is [var className, var name])
        {
            foreach (var component in node.SceneObject.Components)
            {
                // The class name may be that of a base class. A component without a usable member
                // is passed over for the next one that matches.
                if (IsA(component.GetType(), className) && ForMember(component, name) is { } channel)
                    return channel;
            }
        }
        Log.Error($"'{node.Path}' has no \"{property}\" that a clip can animate.");
        return null;
    }

    private static Channel? ForMember(Component owner, string name)
    {
        var property = owner
            .GetType()
            .GetProperties()
            .FirstOrDefault(each => each.Name == name && each is { CanRead: true, CanWrite: true });
        var member = property is null ? Member.Find(owner.GetType(), name) : null;
        // The type must match exactly, so at most one of these succeeds; a member of another type,
        // or none at all, ends in null.
        return Typed<float>(value => new Vector4(value), v => v.X)
            ?? Typed<int>(value => new Vector4(value), v => Maths.RoundToInt(v.X))
            ?? Typed<bool>(Pack, IsOn)
            ?? Typed<Vector2>(value => value.AsVector4(), v => v.AsVector2())
            ?? Typed<Vector3>(value => value.AsVector4(), v => v.AsVector3())
            ?? Typed<Color>(value => value.ToVector(), Color.FromVector);

        Channel? Typed<T>(Func<T, Vector4> pack, Func<Vector4, T> unpack)
        {
            if ((property?.PropertyType ?? member?.Type) != typeof(T))
                return null;

            // Delegates bound to the owner spare a property the reflection call and boxing on each
            // use. The fallback goes through Member, which handles values as objects.
            var get = property?.GetMethod!.CreateDelegate<Func<T>>(owner) ?? (() => (T)member!.Get(owner)!);
            var set = property?.SetMethod!.CreateDelegate<Action<T>>(owner) ?? (value => member!.Set(owner, value));
            return new(
                owner,
                () => pack(get()),
                v => set(unpack(v)),
                typeof(T) == typeof(bool) ? Kind.Switch : Kind.Number
            );
        }
    }

    private static bool IsA(Type? type, string name) =>
        type is not null && (type.Name == name || IsA(type.BaseType, name));

    private static Vector4 Pack(bool on) => new(on ? 1 : 0);

    /// <summary>
    /// Half counts as on: a switch wanted on at weight 0.5 over a rest of off comes to 0.5 and is
    /// on.
    /// </summary>
    private static bool IsOn(Vector4 value) => value.X >= 0.5f;

    /// <summary>
    /// The first value meets a zero sum, so its dot product is 0 and it is not flipped; later
    /// rotations are turned to its side.
    /// </summary>
    private void Add(Vector4 value, float weight)
    {
        // A quaternion and its negation are the same turn; summing unlike ones would go the long way round.
        var flip = _kind == Kind.Rotation && Vector4.Dot(_sum, value) < 0;
        _sum += value * (flip ? -weight : weight);
        _weight += weight;
    }
}
