namespace ZV;

/// <summary>The base of everything posted on the <see cref="MessageCenter"/>.</summary>
public abstract class Message;
