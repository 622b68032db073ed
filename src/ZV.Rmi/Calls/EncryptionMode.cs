namespace ZV.Rmi;

/// <summary>The least protection that a call asks for, or the protection that it arrived with.</summary>
public enum EncryptionMode
{
    None,
    Fast,
    Secure,
}
