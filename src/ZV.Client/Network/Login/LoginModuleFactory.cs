/*
 * Returns a LoginModule_FastPass for FastPass and a LoginModule_DevLS otherwise; only the latter
 * receives title_ui.
 */
using ZV.UI;

namespace ZV;

/// <summary>Makes login modules.</summary>
public static class LoginModuleFactory
{
    public static LoginModule create(LoginModuleType type, TitleUI? title_ui = null) =>
        type == LoginModuleType.FastPass ? new LoginModule_FastPass() : new LoginModule_DevLS(title_ui);
}
