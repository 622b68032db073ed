namespace ZV;

/// <summary>Where a shop offer stands between being triggered and resting.</summary>
public enum PopupState
{
    None,
    Ready,
    Showing,
    InList,
    CoolTime,
}
