namespace ZV;

/// <summary>The local axes of a bone that take a scale; the one left out stays 1.</summary>
public enum SCALE_XYZ
{
    XY,
    XZ,
    YZ,
    XYZ,
}

/// <summary>The names of the bones that shape a body, and the axes along which they grow thicker.</summary>
public sealed record BoneStruct
{
    public string Head { get; init; } = "Head";
    public string Bust { get; init; } = "Spine1_scale";
    public string? Breast_L { get; init; }
    public string? Breast_R { get; init; }
    public string Arm_L { get; init; } = "L UpperArm";
    public string Arm_L_Child_1 { get; init; } = "L UpperArm_scale";
    public string Arm_L_Child_2 { get; init; } = "L Forearm_scale";
    public string Arm_R { get; init; } = "R UpperArm";
    public string Arm_R_Child_1 { get; init; } = "R UpperArm_scale";
    public string Arm_R_Child_2 { get; init; } = "R Forearm_scale";
    public string Waist { get; init; } = "Spine_scale";
    public string Pelvis { get; init; } = "Pelvis_scale";
    public string Hip { get; init; } = "Hip_scale";
    public string Leg_L { get; init; } = "L Thigh";
    public string Leg_L_Child_1 { get; init; } = "L Thigh_scale";
    public string Leg_L_Child_2 { get; init; } = "L Calf_scale";
    public string Leg_R { get; init; } = "R Thigh";
    public string Leg_R_Child_1 { get; init; } = "R Thigh_scale";
    public string Leg_R_Child_2 { get; init; } = "R Calf_scale";
    public SCALE_XYZ Breast_Scale { get; init; } = SCALE_XYZ.YZ;
    public SCALE_XYZ Arm_L_Child_Scale { get; init; } = SCALE_XYZ.YZ;
    public SCALE_XYZ Arm_R_Child_Scale { get; init; } = SCALE_XYZ.YZ;
    public SCALE_XYZ Leg_L_Child_Scale { get; init; } = SCALE_XYZ.YZ;
    public SCALE_XYZ Leg_R_Child_Scale { get; init; } = SCALE_XYZ.YZ;
}
