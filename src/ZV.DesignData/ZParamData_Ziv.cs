/*
 * Holds the design data in dictionaries and answers lookups by table id, field key, row key,
 * string id or name. Raw rows are int arrays in the file's column order, so reading a cell goes
 * from field key to position to value. Lookups through Require fail on an unknown key, while those
 * through GetValueOrDefault give null, 0 or -1. Init fills the maps and must run first.
 */
using System.Collections;

namespace ZParam3;

/// <summary>
/// The design-data store. Its row types, enumerations, named ids and the <c>GetData_</c> and <c>GetAllData_</c>
/// accessors are generated from Definitions/.
/// </summary>
public sealed partial class ZParamData_Ziv
{
    /// <summary>Fractions and measures are stored in units of 1/10000.</summary>
    public const int DIVISOR = 10000;
    public const float FLOAT_DIVISOR = 10000f;
    /// <summary>
    /// A stored 2500 times this is 0.25.
    /// </summary>
    public const float DIVISOR_RECIPROCAL = 0.0001f;

    /// <summary>
    /// By table id, then by row key, which is also the row's first cell.
    /// </summary>
    private readonly Dictionary<int, Dictionary<int, int[]>> tables_ = [];
    /// <summary>
    /// By table id, then by field key, to the column's position in a raw row.
    /// </summary>
    private readonly Dictionary<int, Dictionary<int, int>> field_indices_ = [];
    private readonly Dictionary<int, string> string_ = [];
    private readonly Dictionary<int, string> id2names_ = [];
    private readonly Dictionary<string, int> names2id_ = [];
    private readonly Dictionary<string, int> names2values_ = [];
    private readonly Dictionary<string, IDictionary> _typedTables = [];

    public delegate void AssertFunction(bool proposition);

    public int major_version { get; set; }
    public int minor_version { get; set; }
    public int patch_version { get; set; }

    /// <summary>
    /// A replacement may return instead of throwing. Require then throws by itself, and a bad index
    /// fails at the array access.
    /// </summary>
    public AssertFunction Assert { get; set; } = ThrowUnless;

    public bool TableExists(int table_id) => tables_.ContainsKey(table_id);

    public Dictionary<int, int[]>? GetTable(int table_id) => tables_.GetValueOrDefault(table_id);

    public bool TableHasKey(int table_id, int key) => Require(tables_, table_id).ContainsKey(key);

    /// <summary>
    /// An unknown table fails, but an unknown row gives null. The array is the store's own, so
    /// writing to it changes the data.
    /// </summary>
    public int[]? GetRecord(int table_id, int key) => Require(tables_, table_id).GetValueOrDefault(key);

    public bool TableHasField(int table_id, int field_key) => Require(field_indices_, table_id).ContainsKey(field_key);

    /// <summary>
    /// An unknown field gives -1, which GetCellValueByIndex passes to Assert as out of range.
    /// </summary>
    public int GetFieldIndex(int table_id, int field_key) =>
        Require(field_indices_, table_id).GetValueOrDefault(field_key, -1);

    public int GetCellValue(int table_id, int field_key, int key) =>
        GetCellValueByIndex(table_id, key, GetFieldIndex(table_id, field_key));

    public int GetCellValueByIndex(int table_id, int key, int index)
    {
        var cells = Require(Require(tables_, table_id), key);
        Assert(index >= 0 && index < cells.Length);
        return cells[index];
    }

    public bool IsStringID(int id) => string_.ContainsKey(id);

    public string GetString(int string_id) => Require(string_, string_id);

    public string? GetIdString(int id) => id2names_.GetValueOrDefault(id);

    public int GetId(string id_string) => names2id_.GetValueOrDefault(id_string);

    /// <summary>
    /// An unknown name gives 0, the same as a member whose value is 0.
    /// </summary>
    public int GetValue(string id_string) => names2values_.GetValueOrDefault(id_string);

    /// <summary>What <c>GetData_&lt;table&gt;(key)</c> returns; null also when no table has that name.</summary>
    public object? GetRow(string table, int key) => _typedTables.GetValueOrDefault(table)?[key];

    private static void ThrowUnless(bool proposition)
    {
        if (!proposition)
            throw new ApplicationException("zparam internal error or data corrupt!");
    }

    private T Require<T>(Dictionary<int, T> map, int key)
    {
        var found = map.TryGetValue(key, out var value);
        Assert(found);
        return found ? value! : throw new KeyNotFoundException($"The design data has no entry {key}.");
    }
}
