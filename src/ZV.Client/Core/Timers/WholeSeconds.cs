namespace ZV;

/// <summary>
/// Hands out the seconds that go by in whole ones, for countdowns that are kept in them. The rest is for the next time.
/// </summary>
public struct WholeSeconds
{
    private double _rest;

    public int After(double elapsed)
    {
        _rest += elapsed;
        var seconds = (int)_rest;
        _rest -= seconds;
        return seconds;
    }
}
