namespace ZV.Rmi;

/// <summary>A record that travels as its fields, one after the other.</summary>
public interface IWireRecord<TSelf>
    where TSelf : class, IWireRecord<TSelf>
{
    /// <summary>The bytes that the record takes when all its strings and lists are empty.</summary>
    static abstract int SmallestSize { get; }

    static abstract TSelf Read(Message message);

    void Write(Message message);
}
