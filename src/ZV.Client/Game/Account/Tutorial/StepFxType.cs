namespace ZV;

/// <summary>The shape of a tutorial step's highlight.</summary>
public enum StepFxType
{
    Circle,
    Rectangle_1,
    Rectangle_2,
    Rectangle_3,
    NonTarget,
}
