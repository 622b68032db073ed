namespace ZV;

/// <summary>Signs in again without the title screen, and goes straight to the lobby.</summary>
public sealed class GameState_ChangeAccount() : GameState(Type.ChangeAccount)
{
    public override bool enter(Type prev_type)
    {
        Me.clearAll();
        LoginModuleFactory.create(LoginModuleType.FastPass).setup(() => Reserve(Type.Character));
        return true;
    }
}
