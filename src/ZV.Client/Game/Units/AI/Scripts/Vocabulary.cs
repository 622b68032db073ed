namespace ZV.AI.Event;

/// <summary>How the text at one position of a condition or action is read.</summary>
public enum ParameterType
{
    None,
    HpRatio,
    Once,
    SkillID,
    BuffID,
    Name,
    Value,
    Time,
    Operator,
    Dist,
    Angle,
    Place,
    Relation,
    AreaName,
    Keywords,
}

/// <summary>A word that a script writes between underscores.</summary>
public enum Keyword
{
    None,
    Random,
    RandomGimmick,
    FarGimmick,
    Custom,
    IgnoreCooltime,
    Force,
}

/// <summary>A comparison in a condition.</summary>
public enum OperatorType
{
    OverEqual,
    LessEqual,
    Over,
    Less,
    Equal,
}

/// <summary>A side of the boss.</summary>
public enum PlaceType
{
    Front,
    Rear,
    Left,
    Right,
}
