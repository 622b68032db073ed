namespace ZV.UI;

/// <summary>
/// The callback below is static, so one handler serves all rank items.
/// </summary>
public class DeathmatchRankItem : Behaviour
{
    public static Action? LastRankItemUpdateCallback;
}
