/*
 * Fills the public static fields of SharedConstants by reflection: each writable field's name is
 * looked up, ignoring case, as an _ID_ShareConstant, and the row's value is converted to the
 * field's type. Fields without a row keep their value and are named together in one error.
 */
using System.Reflection;

namespace ZV;

/// <summary>
/// The game rules that client and server share. They are zero until <see cref="init"/> has read the design data.
/// </summary>
public partial class SharedConstants : Shared.ShareConstants
{
    private const int Hundredths = 100;

    public static void init()
    {
        List<string> missing = [];
        foreach (var field in typeof(SharedConstants).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            if (field.IsInitOnly || field.IsLiteral)
                continue;

            if (Enum.TryParse(field.Name, ignoreCase: true, out _ID_ShareConstant id) && _data(id) is { } data)
                field.SetValue(null, _convert(data, field.FieldType));
            else
                missing.Add(field.Name);
        }

        if (missing.Count > 0)
            Logger.error("The design data has no ShareConstant row for {0}", string.Join(", ", missing));
    }

    private static Data_ShareConstant? _data(_ID_ShareConstant data_id) => Design?.GetData_ShareConstant((int)data_id);

    /// <summary>
    /// Fractions are stored as whole hundredths: a Value of 150 gives a float or double field 1.5,
    /// but an int field 150.
    /// </summary>
    private static object _convert(Data_ShareConstant data, Type type) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => data.Value != 0,
            TypeCode.Double => (double)data.Value / Hundredths,
            TypeCode.Single => (float)data.Value / Hundredths,
            TypeCode.String => data.StringValue,
            _ => data.Value,
        };
}
