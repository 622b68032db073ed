namespace ZV;

/// <summary>
/// Reads the ten-thousandths that design rows are counted in. Formulas over stats multiply by
/// <see cref="Constants.DIVIDE_VALUE"/> instead, which can give another last digit.
/// </summary>
internal static class DesignUnits
{
    /// <summary>A certain chance, or a whole share.</summary>
    public const int Whole = ZParamData_Ziv.DIVISOR;

    /// <summary>Seconds, metres, degrees or a ratio.</summary>
    public static float Unscaled(this int stored) => stored / Constants.DIVIDE_VALUE_INT;

    /// <inheritdoc cref="Unscaled(int)"/>
    public static float Unscaled(this float stored) => stored / Constants.DIVIDE_VALUE_INT;

    /// <summary>Draws whether something of that chance happens.</summary>
    public static bool Rolls(int chance) => Rng.Range(0, Whole) < chance;
}
