namespace ZV.UI;

/// <summary>Blocks input while an answer is awaited. Its circle appears only when the wait gets long.</summary>
public sealed class UILoadingCircle() : ManagedBehaviour(UpdateType.Update)
{
    public const float DELAY_TIME = 0.5f;

    private SceneObject _loadingCircle = null!;
    private float _time;
    private bool _isShowLoadingCircle = true;

    public void Show(bool isShow)
    {
        (_isShowLoadingCircle, _time) = (isShow, 0);
        _loadingCircle.SetActive(false);
    }

    public override void update(float elapsed_time)
    {
        _time += elapsed_time;
        if (_time >= DELAY_TIME)
            _loadingCircle.SetActive(_isShowLoadingCircle);
    }

    protected override void OnCreate() => Show(true);
}
