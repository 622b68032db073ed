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
        ReplaceText(data.Field_1, data.Value_1);
        ReplaceText(data.Field_2, data.Value_2);
        ReplaceText(data.Field_3, data.Value_3);
        ReplaceText(data.Field_4, data.Value_4);
        ReplaceText(data.Field_5, data.Value_5);
        ReplaceShownText(data.TextField_1, data.TextValue_1, nameof(data.TextValue_1));
        ReplaceShownText(data.TextField_2, data.TextValue_2, nameof(data.TextValue_2));
        ReplaceShownText(data.TextField_3, data.TextValue_3, nameof(data.TextValue_3));
        _replaceDataField(origin_data, data.IntField_1, data.IntValue_1);
        _replaceDataField(origin_data, data.IntField_2, data.IntValue_2);
        _replaceDataField(origin_data, data.IntField_3, data.IntValue_3);

        bool ReplaceText(string field, string value)
        {
            if (field == "" || value == "")
                return false;

            _replaceDataField(origin_data, field, value);
            return true;
        }

        void ReplaceShownText(string field, string value, string valueColumn)
        {
            if (ReplaceText(field, value))
                _replaceDataTextField(data.Index, data.TargetID, data.TableName, field, valueColumn);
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
