namespace ZV.UI;

/// <summary>What one tab of the guild window shows.</summary>
public abstract class GuildPage(UpdateType type = UpdateType.None) : Widget(type)
{
    public abstract void Init();

    public abstract void Leave();
}
