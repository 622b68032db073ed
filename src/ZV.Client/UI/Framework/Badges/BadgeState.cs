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
        /// <summary>What is new comes before what awaits the player.</summary>
        public static BadgeState Of(bool isNew = false, bool awaits = false) =>
            isNew ? BadgeState.New
            : awaits ? BadgeState.Always
            : BadgeState.Hide;
    }
}
