namespace ZV.UI;

/// <summary>A box that lists what a growth step has changed, in front of an effect.</summary>
public abstract class CompanionResultBox(string effect) : MessageBox
{
    private readonly InterfaceEffect _fx = new(effect, InterfaceEffect.Behind);
    private ChangeEffectResultViewer _changeEffectResultViewer = null!;
    private Element _effectAnchor = null!;

    protected void ShowChanges(
        StatChanges stats,
        FairySkillChanges skills = default,
        float? speed = null,
        float? nextSpeed = null
    )
    {
        _changeEffectResultViewer.SetInfo(
            skills.Added,
            skills.Before,
            skills.After,
            stats.Added,
            stats.Before,
            stats.After,
            speed,
            nextSpeed
        );
        _fx.Show(_effectAnchor);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _fx.Destroy();
    }
}
