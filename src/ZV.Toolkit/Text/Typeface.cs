namespace ZV.Toolkit;

/// <summary>The three cuts of type that the interface is set in.</summary>
public enum Typeface
{
    Regular,
    Bold,
    Title,
}
