using Shared;

namespace ZV.UI;

/// <summary>One stone with its grade and stats.</summary>
public sealed class MessageBoxSpellPatternInfo : MessageBox
{
    private Picture _slotIcon = null!;
    private Picture _gradeIcon = null!;
    private SceneObject _slotPin = null!;
    private Label _gradeLabel = null!;
    private Label _gradeNumber = null!;
    private Label _statName = null!;
    private Label _statLabel = null!;
    private InterfaceEffect? _gradeFXGO;

    public void Init(SpellPatternStone stone)
    {
        if (Design.GetData_SpellPattern(stone.ZParamID) is not { } row)
            return;

        setTitle(Names.SpellPattern(row.ID));
        _gradeLabel.Color = _gradeNumber.Color = SpellPatternLook.ColorOf(row);
        setTitleColor(_gradeLabel.Color);
        _gradeNumber.Text = $"{row.Grade}";
        SpellPatternLook.ShowIcons(row, _slotIcon, _gradeIcon);
        _gradeFXGO = SpellPatternLook.Effect(row, "_Slot", _slotIcon);
        var stats = SpellPatternLook.StatsOf(row);
        _statName.Text = string.Join(SpellPatternLook.Paragraph, stats.Select(stat => stat.Name));
        _statLabel.Text = string.Join(SpellPatternLook.Paragraph, stats.Select(stat => stat.Value));
        _slotPin.SetActive(stone.IsLock);
    }

    public void ClaerFX() => _gradeFXGO?.Destroy();
}
