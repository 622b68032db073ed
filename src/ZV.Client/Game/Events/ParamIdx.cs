namespace ZV.Event;

/// <summary>The place of a parameter in a script entry; element 0 names the kind.</summary>
public enum ParamIdx
{
    _1 = 1,
    _2,
    _3,
    _4,
    _5,
    _6,
    _7,
    _8,
    _9,
}
