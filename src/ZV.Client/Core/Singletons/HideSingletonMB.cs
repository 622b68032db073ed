namespace ZV;

/// <summary>A singleton component that only holds data or timers. Its template's bundle stays open.</summary>
public abstract class HideSingletonMB<T> : SingletonMB<T>
    where T : Behaviour
{
    public static new void _createSingleton(string path, string templateName) =>
        CreateFromTemplate(path, templateName, forceUnload: false);
}
