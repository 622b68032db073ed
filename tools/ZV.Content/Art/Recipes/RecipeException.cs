namespace ZV.Content.Art;

/// <summary>Ends the compiling of a recipe at the line that is wrong.</summary>
public sealed class RecipeException(SourceLine place, string message) : Exception(message)
{
    public ContentFault Fault => new(place, Message);
}
