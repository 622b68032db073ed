namespace ZV;

/// <summary>Says at which effect qualities an effect of a map is shown.</summary>
public sealed class WorldFxSetting : Behaviour
{
    public bool m_lowOptionFx;
    public bool m_midOptionFx;
    public bool m_highOptionFx;

    protected override void OnStart() => Here?.AddWorldFxSetting(this);
}
