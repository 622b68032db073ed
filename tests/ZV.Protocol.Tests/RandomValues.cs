/*
 * Builds random arguments for messages, choosing by type and descending into lists and records
 * until it reaches simple values. All randomness comes from the Random passed in, so a seeded one
 * yields the same values again.
 */
using System.Collections;
using System.Numerics;

namespace ZV.Protocol.Tests;

/// <summary>Makes a value of any type that a message can carry.</summary>
internal sealed class RandomValues(Random random)
{
    private static readonly string[] _texts = ["", "Ab", "용사 🗡", new('x', 70)];

    /// <summary>
    /// Enums must be matched first, because their type code is that of the underlying integer.
    /// Floats stay in the range from 0 to below 1, which also avoids NaN and infinity, values that
    /// JSON can't hold by default.
    /// </summary>
    public object Make(Type type) =>
        type switch
        {
            { IsEnum: true } => Enum.ToObject(type, random.Next()),
            { IsGenericType: true } => MakeList(type),
            _ when type == typeof(Vector3) => new Vector3(
                random.NextSingle(),
                random.NextSingle(),
                random.NextSingle()
            ),
            _ when type == typeof(Guid) => new Guid(Bytes(16)),
            _ => Type.GetTypeCode(type) switch
            {
                TypeCode.Boolean => random.Next(2) == 1,
                TypeCode.Byte => Bytes(1)[0],
                TypeCode.Int16 => BitConverter.ToInt16(Bytes(2)),
                TypeCode.UInt16 => BitConverter.ToUInt16(Bytes(2)),
                TypeCode.Int32 => BitConverter.ToInt32(Bytes(4)),
                TypeCode.UInt32 => BitConverter.ToUInt32(Bytes(4)),
                TypeCode.Int64 => BitConverter.ToInt64(Bytes(8)),
                TypeCode.UInt64 => BitConverter.ToUInt64(Bytes(8)),
                TypeCode.Single => random.NextSingle(),
                TypeCode.String => _texts[random.Next(_texts.Length)],
                _ => MakeRecord(type),
            },
        };

    private byte[] Bytes(int count)
    {
        var bytes = new byte[count];
        random.NextBytes(bytes);
        return bytes;
    }

    /// <summary>
    /// Takes a generic type to be a list with one type argument and gives it zero to two items, so
    /// empty lists occur too.
    /// </summary>
    private IList MakeList(Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        for (var left = random.Next(3); left > 0; left--)
            list.Add(Make(type.GenericTypeArguments[0]));
        return list;
    }

    /// <summary>
    /// Needs a parameterless constructor. The record is held as an object, so SetValue also works
    /// on a struct, whose boxed copy is changed in place.
    /// </summary>
    private object MakeRecord(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields())
            field.SetValue(record, Make(field.FieldType));
        return record;
    }
}
