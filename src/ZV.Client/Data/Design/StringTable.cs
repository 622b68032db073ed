using System.Text;

namespace ZV;

/// <summary>
/// Every text that the client shows, by <c>TextInfo</c> table, column and row, in the selected language.
/// </summary>
public static partial class StringTable
{
    private const int CombinedCapacity = 128;

    /// <summary>The text of an id that code knows by name, with its placeholders filled.</summary>
    public static string Text(this _ID_TextTable id, params object?[] arguments) =>
        arguments.Length == 0 ? GetString((int)id) : GetString((int)id, arguments);

    /// <summary>What the player reads in that column of a row.</summary>
    public static string Of(this TextColumn column, int rowID) => GetString(column.Table, column.Number, rowID);

    public static string GetString(int tableID) => RequireDesignData() ? TextInfo.TextTable.Desc.Of(tableID) : "";

    /// <summary>
    /// Formats a general text. With an int id and exactly two int arguments the call would pick the cell lookup
    /// instead: use <see cref="Text"/>, with the id cast to <see cref="_ID_TextTable"/>.
    /// </summary>
    public static string GetString(int tableID, params object?[] Arguments) =>
        string.Format(GetString(tableID), Arguments);

    public static string GetString(int p_table, int p_column, int p_id)
    {
        if (Config.IsKorean)
            return _GetStringFromKorean(p_table, p_column, p_id) ?? "";
        if (TranslatedColumn(p_table, p_column) is not { } column)
            return "";
        if (column.TryGetValue(p_id, out var text))
            return text;

        var source = _GetStringFromKorean(p_table, p_column, p_id);
        return string.IsNullOrEmpty(source) ? "" : $"(###){source} {p_id}";
    }

    public static string GetCutSceneString(string tableStrID)
    {
        if (!RequireDesignData())
            return "";

        var id = Utility.stringToEnum<_ID_TextCutScene>(tableStrID, false);
        return TextInfo.TextCutScene.Desc.Of((int)id);
    }

    public static string GetCombineString(params int[] tableIDs) => Combine(null, SourceTexts(tableIDs));

    public static string GetCombineString(char separator, params int[] tableIDs) =>
        Combine(separator, SourceTexts(tableIDs));

    public static string GetCombineString(char separator, params string?[] texts) => Combine(separator, texts);

    public static int m_FindTableIndex(string tableName) => DesignSchema.Find(tableName)?.TextIndex ?? 0;

    public static int m_FindColumnIndex(string tableName, string columnName) =>
        Math.Max(DesignSchema.Find(tableName)?.TranslatableColumns.IndexOf(columnName) ?? 0, 0);

    /// <summary>The text in the design row itself, which is the source language's.</summary>
    private static string? _GetStringFromKorean(int p_table, int p_column, int p_id)
    {
        var table = DesignSchema.TextTables.ElementAtOrDefault(p_table);
        if (table?.TranslatableColumns.ElementAtOrDefault(p_column) is not { } column)
            return null;

        var row = Design?.GetRow(table.Name, p_id);
        return (string?)row?.GetType().GetField(column)!.GetValue(row);
    }

    private static string?[] SourceTexts(int[] ids) => Array.ConvertAll(ids, id => Design?.GetData_TextTable(id)?.Desc);

    private static string Combine(char? separator, string?[] texts)
    {
        if (!RequireDesignData())
            return "";

        var combined = new StringBuilder(CombinedCapacity);
        foreach (var (index, text) in texts.Index())
        {
            combined.Append(text);
            if (!string.IsNullOrEmpty(text) && index < texts.Length - 1)
                combined.Append(separator);
        }
        return combined.ToString();
    }

    private static bool RequireDesignData()
    {
        if (!ZParam.IsLoaded)
            Logger.error("Zparam 초기화 되지 않았다.");
        return ZParam.IsLoaded;
    }
}
