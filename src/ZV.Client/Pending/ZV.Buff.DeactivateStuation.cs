namespace ZV.Buff;

public enum DeactivateStuation
{
    Corpsed,
    ChangedMap,
    Logout,
}
