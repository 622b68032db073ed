namespace ZV;

// The design values that a region replaces with its own.
public static partial class ZParam
{
    /// <summary>Overwrites, in place, the design values that <c>DataReplace</c> changes for this region.</summary>
    public static void replaceDataForRegion(string? region_code)
    {
        if (string.IsNullOrEmpty(region_code) || !IsLoaded)
            return;

        foreach (var data in Instance.data_DataReplace.Values)
        {
            if (
                data.Region.Split(';').Contains(region_code)
                && Instance.GetRow(data.TableName, data.TargetID) is { } row
            )
                _repaceData(data, row);
        }
    }

    private static void _repaceData(Data_DataReplace data, object origin_data)
    {
        foreach (var (field, value) in data.Fields.Zip(data.Values))
            ReplaceText(field, value);
        foreach (var (index, (field, value)) in data.TextFields.Zip(data.TextValues).Index())
        {
            if (ReplaceText(field, value))
                _replaceDataTextField(data.Index, data.TargetID, data.TableName, field, $"TextValue_{index + 1}");
        }
        foreach (var (field, value) in data.IntFields.Zip(data.IntValues))
            _replaceDataField(origin_data, field, value);

        bool ReplaceText(string field, string value)
        {
            if (field == "" || value == "")
                return false;

            _replaceDataField(origin_data, field, value);
            return true;
        }
    }

    /// <summary>Skips a field that the row lacks; throws when the value is of the wrong kind for it.</summary>
    private static void _replaceDataField(object row, string field, object value) =>
        row.GetType().GetField(field)?.SetValue(row, value);

    private static void _replaceDataTextField(
        int replace_id,
        int target_id,
        string table,
        string field,
        string replace_field
    ) => StringTable.ReplaceTranslationText(table, field, target_id, replace_id, replace_field);
}
