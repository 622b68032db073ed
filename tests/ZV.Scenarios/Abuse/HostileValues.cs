using System.Collections;

namespace ZV.Scenarios;

/// <summary>
/// Makes up a message's arguments. Likely ones get past a handler's first look-up; wild ones test that look-up.
/// </summary>
internal sealed class HostileValues(Random random)
{
    private const int UnknownID = 987_654;
    private const int DeepestList = 3;

    private static readonly string[] _texts = ["", "Rowan", "1", "{0} {7} [ff0000]", "용사 🗡", new('x', 700)];
    private static readonly long[] _wildNumbers = [0, -1, 255, UnknownID, int.MaxValue, int.MinValue, long.MaxValue];
    private static readonly float[] _wildFloats = [float.NaN, float.PositiveInfinity, float.MinValue, -1, 0, 1e9f];

    private readonly (string Word, int[] Rows)[] _tables =
    [
        ("skilleffect", [.. Design.GetAllData_SkillEffect().Keys]),
        ("buff", [.. Design.GetAllData_Buff().Keys]),
        ("skill", [.. Design.GetAllData_Skill().Keys]),
        ("dungeon", [.. Design.GetAllData_DungeonInfo().Keys]),
        ("quest", [.. Design.GetAllData_QuestMain_Verere().Keys]),
        ("monster", [.. Design.GetAllData_Monster().Keys]),
        ("item", [.. Design.GetAllData_Item().Keys]),
        ("hero", [.. Enum.GetValues<_ID_Hero>().Cast<int>()]),
        ("zone", [.. Design.GetAllData_Map().Keys]),
    ];

    public enum Temper
    {
        /// <summary>Zeros and empty lists.</summary>
        Blank,

        /// <summary>Units that are there, rows that exist, small numbers and named results.</summary>
        Likely,

        /// <summary>As <see cref="Likely"/>, but every other value is unknown, extreme or no number.</summary>
        Wild,
    }

    public Temper Mood { get; set; }
    public int[] Units { get; set; } = [];
    public long[] Heroes { get; set; } = [];
    public Vector3 Place { get; set; }

    /// <param name="owner">The name of the message or record, which says what a bare "ZParamID" is.</param>
    public object Make(Type type, string name, string owner, int depth = 0)
    {
        var isWild = Mood == Temper.Wild && random.Next(2) == 0;
        if (type.IsGenericType)
            return MakeList(type, name, owner, depth);
        if (type == typeof(string))
            return Mood == Temper.Blank ? "" : OneOf(_texts);
        if (!type.IsValueType)
            return MakeRecord(type, depth);
        if (Mood == Temper.Blank || type == typeof(Guid))
            return Activator.CreateInstance(type)!;
        if (type.IsEnum)
            return isWild ? Enum.ToObject(type, OneOf(_wildNumbers)) : MakeNamed(type);
        if (type == typeof(Vector3))
            return isWild
                ? new Vector3(OneOf(_wildFloats))
                : Place + new Vector3(random.Next(-5, 6), 0, random.Next(-5, 6));

        var number = isWild ? OneOf(_wildNumbers) : LikelyNumber(name.ToLowerInvariant(), owner.ToLowerInvariant());
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => random.Next(2) == 0,
            TypeCode.Byte => (byte)number,
            TypeCode.Int16 => (short)number,
            TypeCode.UInt16 => (ushort)number,
            TypeCode.Int32 => (int)number,
            TypeCode.UInt32 => (uint)number,
            TypeCode.Int64 => number,
            TypeCode.UInt64 => (ulong)number,
            TypeCode.Single => isWild ? OneOf(_wildFloats) : number,
            _ => (object)(double)(isWild ? OneOf(_wildFloats) : number),
        };
    }

    private T OneOf<T>(T[] values) => values[random.Next(values.Length)];

    // The first value of a result is its success.
    private object MakeNamed(Type type)
    {
        var values = Enum.GetValues(type);
        return values.GetValue(random.Next(2) * random.Next(values.Length))!;
    }

    private long LikelyNumber(string name, string owner)
    {
        if (name.Contains("unit") || name.Contains("objectidx"))
            return OneOf(Units);
        if (name.Contains("hidx") || name.Replace("_", "").Contains("heroidx"))
            return OneOf(Heroes);
        if (name.Contains("zparam") || name.EndsWith("id"))
        {
            foreach (var (word, rows) in _tables.OrderBy(table => !name.Contains(table.Word)))
            {
                if (name.Contains(word) || owner.Contains(word))
                    return OneOf(rows);
            }
        }
        return random.Next(4) == 0 ? random.Next(100) : random.Next(4);
    }

    private IList MakeList(Type type, string name, string owner, int depth)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        for (var left = Mood == Temper.Blank || depth >= DeepestList ? 0 : random.Next(4); left > 0; left--)
            list.Add(Make(type.GenericTypeArguments[0], name, owner, depth + 1));
        return list;
    }

    private object MakeRecord(Type type, int depth)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields())
            field.SetValue(record, Make(field.FieldType, field.Name, type.Name, depth));
        return record;
    }
}
