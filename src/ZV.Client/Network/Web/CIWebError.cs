namespace ZV.Network;

/// <summary>How the maintenance check at start-up failed; the player is shown the number.</summary>
public enum CIWebError
{
    ETC,
    E400,
    E401,
    E403,
    E404,
    E500,
    E502,
    E503,
    E504,
    TIME_OUT,
}
