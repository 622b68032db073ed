namespace ZV.Network.Synchronizer;

/// <summary>Reads the boxed values of a record. A number may come as any numeric or enumeration type.</summary>
internal static class RecordArguments
{
    public static int Int(this object?[] args, int index) => Convert.ToInt32(args[index]);

    public static float Float(this object?[] args, int index) => Convert.ToSingle(args[index]);

    public static Vector3 Vector(this object?[] args, int index) => (Vector3)args[index]!;

    public static UnitRef Unit(this object?[]? args, int index) =>
        args?[index] switch
        {
            UnitRef unit => unit,
            HeroRef hero => hero,
            MonsterRef monster => monster,
            _ => UnitRef.Null,
        };
}
