namespace ZV.Toolkit;

/// <summary>When a scroll view's bars are seen.</summary>
public enum ShowCondition
{
    Always,
    OnlyIfNeeded,
    WhenDragging,
}
