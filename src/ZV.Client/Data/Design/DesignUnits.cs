namespace ZV;

/// <summary>Reads the fixed-point numbers of design rows.</summary>
internal static class DesignUnits
{
    /// <summary>Seconds, metres, degrees or a ratio, from ten-thousandths.</summary>
    public static float Unscaled(this int stored) => stored / Constants.DIVIDE_VALUE_INT;
}
