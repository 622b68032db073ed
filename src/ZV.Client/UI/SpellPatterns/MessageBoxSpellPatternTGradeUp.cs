namespace ZV.UI;

/// <summary>The bonus of a page before and after its total grade rose.</summary>
public sealed class MessageBoxSpellPatternTGradeUp : MessageBox
{
    private Label _gradeNumber = null!;
    private Label _nextGradeNumber = null!;
    private Label _statName = null!;
    private Label _statLabel = null!;
    private Label _nextStatLabel = null!;

    public void Init(string grade, string nextGrade, string statNames, string values, string nextValues)
    {
        setDesc(WINDOW_SPELLPATTERN_ALLGRADEUP);
        (_gradeNumber.Text, _nextGradeNumber.Text) = (grade, nextGrade);
        (_statName.Text, _statLabel.Text, _nextStatLabel.Text) = (statNames, values, nextValues);
    }
}
