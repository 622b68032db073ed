namespace ZV;

/// <summary>
/// How the spring bone of its object behaves in the lobby (the first type) or in the world (the second).
/// </summary>
public sealed class SpringBone_ValueSetter : Component
{
    private const float UpdateRate = 60;
    private const float Radius = 0.05f;

    public float Damping;
    public float Elasticity;
    public float Stiffness;
    public float EndLength;
    public GameType gameType;

    public enum GameType
    {
        Type_1,
        Type_2,
        Type_Max,
    }

    public void ApplyValue()
    {
        if (GetComponent<SpringBone>() is not { IsActiveAndEnabled: true } bone)
            return;

        (bone.Damping, bone.Elasticity, bone.Stiffness, bone.EndLength) = (Damping, Elasticity, Stiffness, EndLength);
        (bone.Radius, bone.UpdateRate) = (Radius, UpdateRate);
        bone.UpdateParameters();
    }

    public void CopyValue()
    {
        if (GetComponent<SpringBone>() is { } bone)
        {
            Damping = bone.Damping;
            Elasticity = bone.Elasticity;
            Stiffness = bone.Stiffness;
            EndLength = bone.EndLength;
        }
    }
}
