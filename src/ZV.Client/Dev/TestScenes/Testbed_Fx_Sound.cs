namespace ZV;

/// <summary>Tries an effect and its sounds in a bare scene: the key 1 spawns a copy.</summary>
public sealed class Testbed_Fx_Sound : Behaviour
{
    public Template? _fx;

    protected override void OnCreate()
    {
        ResourceManager._createSingleton();
        ResourceManager.Instance.Init();
        CoroutineDelegate._createSingleton();
        Updater._createSingleton();
        SoundManager._createSingleton();
        SoundManager.Instance.initialize();
        Main.EnableSound = Main.EnableLog = true;
    }

    protected override void OnUpdate()
    {
        Updater.Instance.update(Time.UnscaledDelta);
        if (Input.WasPressed(Key.Digit1))
            _fx?.Instantiate();
    }

    protected override void OnLateUpdate() => Updater.Instance.lateUpdate(Time.UnscaledDelta);
}
