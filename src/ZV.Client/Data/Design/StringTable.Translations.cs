/*
 * Keeps the translated texts of the selected language and finds them by table, column and row id.
 * InitAnotherLanguageText parses the language file and has IndexTranslations build the array,
 * which GetString reads through TranslatedColumn unless the client runs in Korean.
 * ReplaceTranslationText edits single cells of that array in place, so it has an effect only after
 * a language file is loaded, and the next load discards its edits. Rows that the file gives by
 * name are resolved through the design data, which therefore has to be there first.
 */
using System.Globalization;
using System.Text.Json;
using ZParam3.Schema;

namespace ZV;

public static partial class StringTable
{
    private const string FallbackLanguageFile = "EN.bytes";
    private const string CheckTextInfoHint = "Text 파일에 명세되어 있는 Class들의 멤버 변수 Type과 일치하는 테이블";

    /// <summary>Table, then column, then row id. A slot is null when the language file has nothing for it.</summary>
    private static Dictionary<int, string>?[]?[]? _translated_language_array;

    /// <summary>
    /// The default language's row is consulted only when the requested language has no row. A row
    /// that exists but has a null file name leads straight to the fallback constant.
    /// </summary>
    public static string GetAnotherLanguageDataFileName(LanguageType language) =>
        (ZParam.getLanguageData(language) ?? ZParam.getDefaultLanguageData())?.LanguageDataFileName
        ?? FallbackLanguageFile;

    /// <summary>Replaces all translations. An unreadable file is reported and changes nothing.</summary>
    public static void InitAnotherLanguageText(byte[] bytes)
    {
        try
        {
            // The field is assigned only once reading and indexing have both finished, so a
            // JsonException leaves the earlier translations in use. Other exceptions reach the
            // caller.
            _translated_language_array = IndexTranslations(LanguageFile.Read(bytes));
        }
        catch (JsonException error)
        {
            Logger.error("The language file is unreadable: {0}", error.Message);
        }
    }

    /// <summary>Gives a cell the translation of a <c>DataReplace</c> text. Always returns false.</summary>
    public static bool ReplaceTranslationText(
        string tableName,
        string columnName,
        int targetID,
        int replaceID,
        string replaceField
    )
    {
        // An unknown name must not fall back to table or column 0, whose text would be overwritten.
        if (DesignSchema.Find(tableName) is not { TextIndex: { } table } schema)
            return false;

        // An unknown column gives -1, for which ElementAtOrDefault returns null, so nothing is
        // written.
        var column = schema.TranslatableColumns.IndexOf(columnName);
        if (_translated_language_array?[table]?.ElementAtOrDefault(column) is { } texts)
        {
            var source = m_FindColumnIndex(nameof(TextInfo.DataReplace), replaceField);
            // The new text is itself looked up in the selected language, so the translations of
            // DataReplace must already be in the array. If one is missing, the cell receives the
            // marked source text that GetString returns in that case.
            texts[targetID] = GetString(TextInfo.DataReplace.Type, source, replaceID);
        }
        return false;
    }

    private static Dictionary<int, string>? TranslatedColumn(int table, int column)
    {
        if (_translated_language_array is not { } tables)
        {
            Logger.error("번역 데이터가 초기화 되지 않았습니다!!!");
            return null;
        }
        // The cast to uint turns a negative index into a huge one, -1 into 4294967295, so one
        // comparison rejects both ends of the range.
        if ((uint)table >= tables.Length || tables[table] is not { } columns)
        {
            Logger.error(
                "번역 데이터 {0}번째 배열이 Null 입니다.\n" + CheckTextInfoHint + " 데이터 확인이 필요합니다.",
                table
            );
            return null;
        }
        if ((uint)column < columns.Length && columns[column] is { } texts)
            return texts;

        Logger.error(
            "번역 데이터 ({0}, {1}) 번째 배열이 Null 입니다.\n"
                + CheckTextInfoHint
                + "에서 p_column 값과 일치하는 Field 클래스 데이터 확인이 필요합니다.",
            table,
            column
        );
        return null;
    }

    private static Dictionary<int, string>?[]?[] IndexTranslations(List<KeyValuePair<string, string>> entries)
    {
        var tables = new Dictionary<int, string>?[]?[TextInfo.TextTableInfo.TableLength];
        TableSchema? current = null;
        foreach (var (key, text) in entries)
        {
            // The part of the key before the first tab must hold at least four pieces split by
            // backslashes: Item\Name\5\x is table Item, column Name, row 5, kind x. Shorter keys
            // and tables without texts are passed over silently.
            if (
                key.Split('\t')[0].Split('\\') is not [var tableName, var columnName, var row, var kind, ..]
                || DesignSchema.Find(tableName) is not { TextIndex: { } index } table
            )
                continue;
            // Entries of one table must stand together in the file. With the order A, B, A the
            // second run of A would start a new column array and drop what the first run stored.
            if (table != current)
                tables[index] = new Dictionary<int, string>?[table.TranslatableColumns.Length];
            current = table;

            var column = table.TranslatableColumns.IndexOf(columnName);
            if (column < 0)
                Logger.error(
                    "Column Index{0} 에 대한 번역 데이터 초기화 실패!!, Column Index를 얻어올 수 없습니다! ",
                    0
                );
            else if (!(tables[index]![column] ??= []).TryAdd(RowId(row, kind), text))
                Logger.error(
                    "Language Bytes 파일을 최신으로 갱신이 필요합니다. 최신 Revision의 ZParam 테이블 데이터에서 _Run_For_LanguageTable.bat과 _Run_For_LanguageBytes.bat를 차례로 실행해주십시오."
                );
        }
        return tables;
    }

    /// <summary>
    /// A row that cannot be resolved becomes id 0: a name while Design is null, or a number that
    /// does not parse. Two such rows in one column collide, and IndexTranslations then keeps the
    /// first and logs an error.
    /// </summary>
    private static int RowId(string row, string kind)
    {
        if (kind == LanguageFile.NamedRow)
            return Design?.GetId(row) ?? 0;

        return int.TryParse(row, CultureInfo.InvariantCulture, out var id) ? id : 0;
    }
}
