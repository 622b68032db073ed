namespace ZV.Engine;

/// <summary>Data that lives outside the scene, and that copies of an object share.</summary>
public abstract class Asset : EngineObject
{
    /// <summary>Frees what the asset holds outside managed memory.</summary>
    protected virtual void OnDestroy() { }

    internal override void Dismantle()
    {
        if (IsDestroyed)
            return;

        IsDestroyed = true;
        OnDestroy();
    }
}
