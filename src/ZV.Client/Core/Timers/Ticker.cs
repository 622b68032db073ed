namespace ZV;

/// <summary>Says when so many seconds have gone by, again and again, for what need not run in every frame.</summary>
/// <param name="passed">The seconds that count as gone already.</param>
public struct Ticker(float passed)
{
    private float _passed = passed;

    /// <summary>One that ticks in the first frame.</summary>
    public static Ticker Due => new(float.PositiveInfinity);

    public bool Ticks(float elapsed, float interval)
    {
        _passed += elapsed;
        if (_passed < interval)
            return false;

        _passed = 0;
        return true;
    }
}
