/*
 * Shows one card of a random draw and reveals its grade in steps. SetInfo fills in the item and
 * puts the card at its start grade; NextOpen then raises it one level at a time. NextOpen has no
 * upper limit of its own, so the caller must stop once MaxGrade is true. Every change of level
 * goes through SetLevel, which keeps the plane sprite and _card_super in step with it.
 */
namespace ZV.UI;

/// <summary>The two sides of a card.</summary>
public sealed class RandomSlot : Component
{
    private const int MinUniqueGrade = 4;
    private const int UniqueNameDrop = 10;
    private const string UniqueNameTop = "FFEC00";
    private const string UniqueNameBottom = "FF20F4";
    private static readonly string[] _materials =
    [
        "lp_cardplane_Low",
        "lp_cardplane_Good",
        "lp_cardplane_High",
        "lp_cardplane_Super",
    ];
    private Sprite _plane = null!;
    private Sprite _frame = null!;
    private SceneObject _back = null!;
    private SceneObject _face = null!;
    private SceneObject _card_super = null!;
    private Picture _icon = null!;
    private Label _itemName = null!;
    private Label _amount = null!;
    private int _grade;
    private CardGrade _current_grade;
    private Vector3? _namePosition;

    public enum CardGrade
    {
        Grade_1_2,
        Grade_3,
        Grade_4,
        Grade_5,
        Grade_6,
        Grade_7,
        Grade_8,
    }

    public void SetInfo(int startGrade, int grade, int subGrade, string itemName, string iconName, int amount)
    {
        var isUnique =
            grade >= MinUniqueGrade && (EquipmentSubGrade)subGrade is not (ESG_None or ESG_Trans or ESG_Celestial);
        _grade = grade;
        SetLevel(LevelOf(startGrade));
        _icon.ShowIcon(iconName);
        // Unique frames count from the lowest unique grade: grade 4 gives unique_slot_1, while a
        // common item of that grade gives slot_4.
        _frame.SpriteName = isUnique ? $"unique_slot_{grade - MinUniqueGrade + 1}" : $"slot_{grade}";
        _amount.Text = amount == 0 ? "" : $"{amount}";
        _itemName.Text = itemName;
        _itemName.Tint =
            (isUnique ? null : Config.TxtGradeColorsForCard.ElementAtOrDefault(grade - 1)) ?? Formats.White;
        _itemName.UsesGradient = isUnique;
        _itemName.GradientTop = Utility.hexToColor(UniqueNameTop);
        _itemName.GradientBottom = Utility.hexToColor(UniqueNameBottom);
        // Kept from the first call only, so that the drop for unique names starts from the same
        // spot and does not add up when the card is filled again.
        _namePosition ??= _itemName.Transform.LocalPosition;
        _itemName.Transform.LocalPosition = _namePosition.Value - new Vector3(0, isUnique ? UniqueNameDrop : 0, 0);
    }

    public void ShowBack(bool active) => _back.ShowInsteadOf(_face, active);

    public bool MaxGrade() => _current_grade >= LevelOf(_grade);

    public void NextOpen() => SetLevel(_current_grade + 1);

    public CardGrade GetCurrentGrade() => _current_grade;

    /// <summary>
    /// Grades 1 and 2 share level 0, grade 3 is level 1, and grades from 6 up all stop at level 4.
    /// </summary>
    private static CardGrade LevelOf(int grade) => (CardGrade)Math.Clamp(grade - 2, 0, (int)CardGrade.Grade_6);

    private void SetLevel(CardGrade level)
    {
        _current_grade = level;
        // Levels outnumber the planes: Grade_6 is 4, cut to index 3, the same plane as Grade_5.
        _plane.SpriteName = _materials[Math.Min((int)level, _materials.Length - 1)];
        _card_super.SetActive(level >= CardGrade.Grade_5);
    }
}
