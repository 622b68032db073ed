namespace ZV;

/// <summary>Sizes a decal along a curve, and removes it where the curve ends.</summary>
public sealed class Decal_Scale : DecalAnimation
{
    public Curve _Curve = new();

    protected override void Animate(float time, Material material)
    {
        if (GetComponent<Decal>() is not { } decal)
            return;

        _Projector!.OrthographicSize = _Curve.Evaluate(time) * decal.GetStartSize();
        if (_Curve.Keys is not [.., var last] || last.Time <= time)
            DecalManager.Instance?.Remove(decal);
    }
}
