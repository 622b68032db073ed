/*
 * Wraps a protobuf input so that a caller can loop on Next, look at Field, and then read the value
 * or Skip it. The reads check the tag that Next stored, so each value must be consumed before Next
 * is called again.
 */
using Google.Protobuf;

namespace ZParamDTO;

/// <summary>Walks the fields of one protobuf message and checks each value's wire type.</summary>
internal sealed class WireReader(byte[] bytes)
{
    private readonly CodedInputStream _input = new(bytes);
    private uint _tag;

    public int Field => WireFormat.GetTagFieldNumber(_tag);

    /// <summary>
    /// ReadTag returns 0 at the end of the input, which ends the caller's loop.
    /// </summary>
    public bool Next() => (_tag = _input.ReadTag()) != 0;

    public void Skip() => _input.SkipLastField();

    public int Int()
    {
        Expect(WireFormat.WireType.Varint);
        return _input.ReadInt32();
    }

    public string Text()
    {
        Expect(WireFormat.WireType.LengthDelimited);
        return _input.ReadString();
    }

    /// <summary>
    /// The nested message gets its own bytes, so its reader ends where the message does.
    /// </summary>
    public WireReader Message()
    {
        Expect(WireFormat.WireType.LengthDelimited);
        return new WireReader(_input.ReadBytes().ToByteArray());
    }

    /// <summary>Appends one number, or a packed run of them.</summary>
    public void Ints(List<int> target)
    {
        if (WireFormat.GetTagWireType(_tag) != WireFormat.WireType.LengthDelimited)
        {
            target.Add(Int());
            return;
        }
        // A packed run has no tags inside, so its numbers are read straight from the input.
        var run = Message()._input;
        while (!run.IsAtEnd)
            target.Add(run.ReadInt32());
    }

    private void Expect(WireFormat.WireType type)
    {
        if (WireFormat.GetTagWireType(_tag) != type)
            throw new InvalidDataException($"Field {Field} of the design data has the wrong wire type.");
    }
}
