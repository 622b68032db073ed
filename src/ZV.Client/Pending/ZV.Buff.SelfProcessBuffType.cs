namespace ZV.Buff;

public enum SelfProcessBuffType
{
    Awaken,
}
