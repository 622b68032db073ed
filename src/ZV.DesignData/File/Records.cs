namespace ZParamDTO;

/// <summary>The whole design-data file. A list stays null until its first element is read.</summary>
public sealed class ZParamData
{
    public HeaderDTO? header;
    public List<EnumDTO>? enums;
    public List<ConstDTO>? consts;
    public List<TableDTO>? tables;
    public List<ResourceDTO>? resources;
}

/// <summary>The version of the data.</summary>
public sealed class HeaderDTO
{
    public int major_version;
    public int minor_version;
    public int patch_version;
}

/// <summary>One table: its columns, and its cells row after row with the key first.</summary>
public sealed class TableDTO
{
    public int id;
    public string? id_string;
    public List<FieldDTO>? fields;
    public int no_rows;
    public List<int>? content;
    public List<string>? custom_attributes;
}

/// <summary>One column, found by its <see cref="key_value"/>.</summary>
public sealed class FieldDTO
{
    public int id;
    public string? id_string;
    public int key_value;
}

/// <summary>One string, which text cells refer to by id.</summary>
public sealed class ResourceDTO
{
    public int id;
    public string? id_string;
    public ValueType value_type;
    public string? raw_data;
}

/// <summary>One named enumeration.</summary>
public sealed class EnumDTO
{
    public int id;
    public string? id_string;
    public List<EnumeratorDTO>? enumerators;
}

/// <summary>One member of an enumeration.</summary>
public sealed class EnumeratorDTO
{
    public int id;
    public string? id_string;
    public int value;
}

/// <summary>One design constant; carried by the file and not used by the client.</summary>
public sealed class ConstDTO
{
    public int id;
    public string? id_string;
    public ValueType value_type;
    public int int_value;
    public string? string_value;
}

/// <summary>The kind of a resource or constant.</summary>
public enum ValueType
{
    VT_None = 0,
    VT_Any = 1,
    VT_Id = 2,
    VT_Int = 3,
    VT_FixedPont = 4,
    VT_ResourceBegin = 11,
    VT_Resource1 = 11,
    VT_ResString = 11,
    VT_Resource2 = 12,
    VT_Resource3 = 13,
    VT_Resource4 = 14,
    VT_Resource5 = 15,
    VT_Resource6 = 16,
    VT_Resource7 = 17,
    VT_Resource8 = 18,
    VT_Resource9 = 19,
    VT_Resource10 = 20,
    VT_Enum = 99,
}
