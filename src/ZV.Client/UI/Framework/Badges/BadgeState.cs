namespace ZV.UI;

/// <summary>What a badge shows: nothing, the dot for something new, or the dot for something to do.</summary>
public enum BadgeState
{
    Hide,
    New,
    Always,
}

/// <summary>Which dot something has.</summary>
public static class BadgeStates
{
    extension(BadgeState)
    {
        /// <summary>What is new comes before what can be done.</summary>
        public static BadgeState Of(bool isNew, bool canGrow = false) =>
            isNew ? BadgeState.New
            : canGrow ? BadgeState.Always
            : BadgeState.Hide;
    }
}
