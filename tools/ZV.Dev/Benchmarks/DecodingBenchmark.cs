/*
 * Times how long one movement message takes to decode with Marshaler and with CodedInputStream,
 * and reports both times and their ratio. Run encodes the message once for each reader, then times
 * batches of the two in turn and keeps the fastest of each. OurBytes pairs with ReadOurs and
 * ProtobufBytes with ReadProtobuf, so a change to what one writes has to be made in the other too.
 * Both readers finish by storing into Last.
 */
using Google.Protobuf;
using Shared;

namespace ZV.Dev;

/// <summary>A hero's movement message, read by our marshaler and, with the same fields, by Google.Protobuf.</summary>
internal sealed class DecodingBenchmark : IBenchmark
{
    private const int Messages = 10_000;
    private const int Rounds = 300;
    private const int Unit = 48_213;

    private static readonly SyncMove _move = new()
    {
        Time = 8123.5f,
        X = 41.2f,
        Z = -17.9f,
        Direction = 201,
        State = 2,
    };

    /// <summary>Kept, or the compiler would leave the reading out.</summary>
    public (int Unit, SyncMove? Move) Last { get; private set; }

    public string Name => "decoding";

    public IEnumerable<Measurement> Run()
    {
        var (ours, theirs) = (OurBytes(), ProtobufBytes());
        var (ourTime, theirTime) = (double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            // The two readers alternate within a round, so a slow spell of the machine touches
            // both. The minimum drops rounds that were disturbed or ran before the code was fully
            // compiled.
            ourTime = Math.Min(ourTime, Nanoseconds(() => ReadOurs(ours)));
            theirTime = Math.Min(theirTime, Nanoseconds(() => ReadProtobuf(theirs)));
        }
        return
        [
            new("a movement message", ourTime, "ns"),
            new("the same by Google.Protobuf", theirTime, "ns"),
            new("our share of its time", ourTime / theirTime, "", 1 / 1.5),
        ];
    }

    /// <summary>
    /// Times one batch as a single frame, as one read is too short for the clock. The mean is in
    /// milliseconds, so a batch of 1 ms gives 1 * 1e6 / 10,000 = 100 ns a message.
    /// </summary>
    private static double Nanoseconds(Action read) =>
        Timing
            .Frames(
                1,
                () =>
                {
                    for (var i = 0; i < Messages; i++)
                        read();
                }
            )
            .Mean
        * 1e6
        / Messages;

    private static byte[] OurBytes()
    {
        var message = new Rmi.Message();
        Marshaler.Write(message, Unit);
        Marshaler.Write(message, _move);
        return message.Bytes.ToArray();
    }

    private static byte[] ProtobufBytes()
    {
        using var bytes = new MemoryStream();
        using (var output = new CodedOutputStream(bytes, leaveOpen: true))
        {
            var field = 0;
            // The counter runs on through both loops: the integers get fields 1 to 3 and the
            // floats 4 to 6. ReadProtobuf's switch relies on just this order.
            foreach (var number in (int[])[Unit, _move.Direction, _move.State])
            {
                output.WriteTag(++field, WireFormat.WireType.Varint);
                output.WriteInt32(number);
            }
            foreach (var number in (float[])[_move.Time, _move.X, _move.Z])
            {
                output.WriteTag(++field, WireFormat.WireType.Fixed32);
                output.WriteFloat(number);
            }
        }
        return bytes.ToArray();
    }

    private void ReadOurs(byte[] bytes)
    {
        var message = new Rmi.Message(bytes);
        Marshaler.Read(message, out int unit);
        Marshaler.Read(message, out SyncMove move);
        Last = (unit, move);
    }

    private void ReadProtobuf(byte[] bytes)
    {
        var (input, unit, move) = (new CodedInputStream(bytes), 0, new SyncMove());
        // ReadTag returns 0 at the end of the input, which ends the loop.
        while (input.ReadTag() is not 0 and var tag)
        {
            _ = WireFormat.GetTagFieldNumber(tag) switch
            {
                1 => unit = input.ReadInt32(),
                2 => move.Direction = (byte)input.ReadInt32(),
                3 => move.State = (byte)input.ReadInt32(),
                4 => move.Time = input.ReadFloat(),
                5 => move.X = input.ReadFloat(),
                _ => move.Z = input.ReadFloat(),
            };
        }
        Last = (unit, move);
    }
}
