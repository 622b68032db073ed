namespace ZV.UI;

/// <summary>A trailing health gauge made of two bars.</summary>
public sealed class SliderHPAnimation : HPAnimation<ProgressBar>
{
    protected override float Read(ProgressBar gauge) => gauge.Value;

    protected override void Write(ProgressBar gauge, float share) => gauge.Value = share;
}
