namespace ZV.UI;

/// <summary>How a talk camera frames a model, with a turn for each side of the screen.</summary>
public sealed record ModelTalkData(float PivotY, float FOV, float RotationX, float RotationY_L, float RotationY_R);
