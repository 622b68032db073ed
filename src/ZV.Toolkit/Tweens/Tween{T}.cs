namespace ZV.Toolkit;

/// <summary>A tween between two values of one kind.</summary>
public abstract class Tween<T>(T rest) : Tween
    where T : struct
{
    [Authored]
    public T From { get; set; } = rest;

    [Authored]
    public T To { get; set; } = rest;

    /// <summary>What is being moved, as it is now.</summary>
    public abstract T Value { get; set; }

    /// <summary>Starts the object's tween of this kind, or a new one, from the present value.</summary>
    private protected static TTween Begin<TTween>(SceneObject target, float duration, T to)
        where TTween : Tween<T>
    {
        var tween = target.GetOrAddComponent<TTween>();
        (tween.From, tween.To) = (tween.Value, to);
        tween.Prepare(duration);
        return tween;
    }
}
