namespace ZV;

/// <summary>Something to gather or examine, there while a quest asks for it.</summary>
public sealed class Gimmick_Collection : Gimmick
{
    protected override void OnRegister() => BuildForQuest(modelShown: false);
}
