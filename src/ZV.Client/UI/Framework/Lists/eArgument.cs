namespace ZV.UI;

/// <summary>The number of a button within a list's cell.</summary>
public enum eArgument
{
    _1,
    _2,
    _3,
    _4,
    _5,
}
