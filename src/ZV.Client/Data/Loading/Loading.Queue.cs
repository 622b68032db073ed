using System.Collections;

namespace ZV;

public sealed partial class Loading
{
    private readonly Queue<LoadingStep> _totalLoadingStepData = new();
    private LoadingStep? _reservedLoadingStep;
    private LoadingStep? _currentLoadingStep;
    private int _preLimitTotalPercent;
    private Routine? _methodRoutine;

    private LoadingStep? OpenStep => _state == State.Hide ? null : _reservedLoadingStep ??= new();

    private LoadingStep? RunningStep => _state == State.Hide ? null : _currentLoadingStep;

    /// <summary>
    /// Queues a routine. It announces its units with <see cref="SetMethodUpdateCount"/>, reports each with
    /// <see cref="MethodUpdateProgress"/>, and ends with <see cref="MethodUpdateComplete"/>.
    /// </summary>
    public void AddItem_Method(string loadingPercentage, IEnumerator routine) =>
        OpenStep?.AddMethodItem(ParsePercent(loadingPercentage), () => _methodRoutine = StartRoutine(Watched(routine)));

    public void AddItem_Scene(string loadingPercentage, string sceneName) =>
        OpenStep?.AddSceneItem(ParsePercent(loadingPercentage), sceneName);

    /// <summary>
    /// Queues a batch of assets, which the action names with <see cref="ResourceLoad"/> when its turn comes.
    /// </summary>
    public void AddItem_Resources(string loadingPercentage, Action addItemAction) =>
        OpenStep?.AddResourcesItem(ParsePercent(loadingPercentage), addItemAction);

    /// <summary>
    /// Closes the queued items into a step that fills the bar up to the limit, which must be above the last one.
    /// </summary>
    public void LoadStart(string limitPercent, Action? completeCallback = null)
    {
        if (_state == State.Hide)
            return;

        _state = State.Loading;
        if (_reservedLoadingStep is not { } step)
            return;

        var limit = ParsePercent(limitPercent);
        if (limit <= _preLimitTotalPercent)
            return;

        limit = Math.Min(limit, Loading_Limit);
        step.SetStepPercent(_preLimitTotalPercent, limit, completeCallback);
        _totalLoadingStepData.Enqueue(step);
        (_preLimitTotalPercent, _reservedLoadingStep, _total_progress) = (limit, null, 0);
    }

    /// <summary>Only has an effect inside the action of a resources item.</summary>
    public void ResourceLoad(string path, string assetName, Action<EngineObject?>? completeCallback) =>
        RunningStep?.ResourceLoad(path, assetName, completeCallback);

    public void SetMethodUpdateCount(int updateCount) => RunningStep?.SetMethodUpdateCount(updateCount);

    public void MethodUpdateProgress() => ProgressUpdate(0, 1, true);

    public void MethodUpdateComplete()
    {
        if (RunningStep is not { } step)
            return;

        step.MethodUpdateComplete();
        _updateProgressUI(step);
    }

    public void ProgressUpdate(int index, float progress, bool loadComplete)
    {
        if (RunningStep is not { } step)
            return;

        step.UpdateProgress(index, progress, loadComplete);
        _updateProgressUI(step);
    }

    protected override void OnUpdate()
    {
        if (!IsShow())
            return;

        if (_visibleBG && _currLoadingObject.OrNull() is { ActiveSelf: false } screen)
            screen.SetActive(true);

        if (_currentLoadingStep is not { } step)
            _totalLoadingStepData.TryDequeue(out _currentLoadingStep);
        else if (step.IsFinished())
            Complete(step);
        else
            Attempt(step.nextItemCheckAndExecute);
    }

    private void Complete(LoadingStep step)
    {
        if (step.IsLastStep() && _state == State.Loading)
            _state = State.Finishing;

        _updateProgressUI(step);
        _currentLoadingStep = null;
        Attempt(step.StepComplete);
    }

    private void CancelSteps()
    {
        _currentLoadingStep?.Cancel();
        (_currentLoadingStep, _reservedLoadingStep) = (null, null);
        _totalLoadingStepData.Clear();
        StopRoutine(_methodRoutine);
        _methodRoutine = null;
    }

    // Runs the nested iterators itself, so that it also hears of their failures.
    private IEnumerator Watched(IEnumerator routine)
    {
        var stack = new Stack<IEnumerator>([routine]);
        while (stack.TryPeek(out var steps))
        {
            var yielded = false;
            if (!Attempt(() => yielded = steps.MoveNext()))
                yield break;

            if (!yielded)
                stack.Pop();
            else if (steps.Current is IEnumerator inner)
                stack.Push(inner);
            else
                yield return steps.Current;
        }
    }

    // Work that fails would never report its end, and the screen would stay for ever.
    private bool Attempt(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, this);
            LoadCancel();
            Main.ShowErrorAndGoToTitle(T_LOADING_FAILED, Constants.DEPTH_NETWORK_MESSAGE_BOX);
            return false;
        }
    }
}
