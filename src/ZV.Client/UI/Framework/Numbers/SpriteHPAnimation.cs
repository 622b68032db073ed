namespace ZV.UI;

/// <summary>A trailing health gauge made of two filled sprites.</summary>
public sealed class SpriteHPAnimation : HPAnimation<Sprite>
{
    protected override float Read(Sprite gauge) => gauge.FillAmount;

    protected override void Write(Sprite gauge, float share) => gauge.FillAmount = share;
}
