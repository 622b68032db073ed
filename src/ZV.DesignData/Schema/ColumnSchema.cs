/*
 * Splits a column's definition into its name, its key in the data file and its text flags.
 */
namespace ZParam3.Schema;

/// <summary>One column of a design table, parsed from "Name[:text|:shown]=key".</summary>
public sealed class ColumnSchema
{
    public ColumnSchema(string definition)
    {
        var parts = definition.Split(':', '=');
        Name = parts[0];
        Key = int.Parse(parts[parts.Length - 1]);
        IsText = parts.Length == 3;
        // In "Name=7" this part is the number, so the flag is false.
        IsTranslatable = parts[1] == "shown";
    }

    public string Name { get; }
    public int Key { get; }
    public bool IsText { get; }
    public bool IsTranslatable { get; }
}
