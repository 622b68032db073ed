namespace ZV;

/// <summary>Makes login modules.</summary>
public static class LoginModuleFactory
{
    public static LoginModule create(LoginModuleType type, UI.TitleUI? title_ui = null) =>
        type == LoginModuleType.FastPass ? new LoginModule_FastPass() : new LoginModule_DevLS(title_ui);
}
