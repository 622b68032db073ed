namespace ZV.UI;

/// <summary>A list of fairies or mounts beside the selected one, with the presentation of a summon.</summary>
public abstract class CompanionWindow<TRecord>(WinID id, string summonEffect) : WindowBase(id, UpdateType.Update)
    where TRecord : IReuseCellData
{
    protected bool _isClickLock;
    protected CostumeContainer.ListFilterType _currentFilterMode;
    protected Grid _gradeRoot = null!;
    protected WigFoldingStatViewer _totalPossessionStatViewer = null!;
    protected StatToolTip statToolTip = null!;
    protected Element _effectRenderQTarget = null!;

    private readonly InterfaceEffect _summonFX = new(summonEffect);
    private WigCostumeCardFilter _filter = null!;
    private DropBoxUI _statDropBox = null!;
    private WigMaterialGetUI _material_get_ui = null!;
    private SceneObject _frontShield = null!;

    protected abstract UIReuseGrid Cells { get; }

    public abstract void Init();

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Init();
    }

    /// <summary>Lists anew what the filter lets through, keeping the selection.</summary>
    protected abstract void Relist();

    protected override void OnCreate()
    {
        base.OnCreate();
        _filter.OnClickCostumeCardFilterCallback = filter =>
        {
            if (filter == _currentFilterMode)
                return;

            _currentFilterMode = filter;
            Relist();
        };
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CancelCalls();
        _summonFX.Destroy();
    }

    protected void ResetView()
    {
        _isClickLock = false;
        _frontShield.SetActive(false);
        _material_get_ui.Close();
        statToolTip._Close();
        _statDropBox.Open(isOpen: true, isImmediate: true);
        _currentFilterMode = CostumeContainer.ListFilterType.All;
        _filter.Init();
    }

    protected bool Passes(bool owned) =>
        _currentFilterMode == CostumeContainer.ListFilterType.All
        || owned == (_currentFilterMode == CostumeContainer.ListFilterType.Activated);

    protected void Hook(SceneObject button, Action action) =>
        button.OnTap(() =>
        {
            if (!_isClickLock)
                action();
        });

    protected void RebindCells() => Cells.GetAllCellData().ForEach(cell => Cells.UpdateCellData(cell.Index));

    protected void ShowSources(List<MaterialGetNode> nodes) => _material_get_ui.Init(nodes);

    protected void AskToSummon(_ID_TextTable title, _ID_TextTable question, string name, Action summon) =>
        Prompts.Ask(
            title,
            question.Text(name),
            () =>
            {
                _frontShield.SetActive(true);
                summon();
            }
        );

    /// <summary>Ignores touches for a moment, then shows the outcome.</summary>
    protected void Present(float delay, Action show)
    {
        if (!IsActive())
            return;

        _isClickLock = true;
        CallLater(
            delay,
            () =>
            {
                show();
                _isClickLock = false;
            }
        );
    }

    protected void PresentSummon(Action refresh, Action? alarmCallback)
    {
        if (!IsActive())
        {
            alarmCallback?.Invoke();
            return;
        }

        _summonFX.Play(this, _effectRenderQTarget);
        FollowSelectedCell();
        Present(
            Config.BMContentItemAquireUpdateTime,
            () =>
            {
                refresh();
                alarmCallback?.Invoke();
                _frontShield.SetActive(false);
                FollowSelectedCell();
            }
        );
    }

    protected void ShowPossession(
        List<StatUIInfo> rows,
        IEnumerable<(_ID_StatInfo Stat, int Value, int Grade)> offers,
        Dictionary<_ID_StatInfo, int> held,
        _ID_TextTable onSummon,
        _ID_TextTable onEvolution
    ) =>
        rows.Fill(
            [.. offers],
            (row, offer) =>
            {
                var open = held.TryGetValue(offer.Stat, out var value);
                row.Show(offer.Stat, open ? value : offer.Value, open);
                row.SetTap(open ? null : () => Explain(row, offer.Grade, onSummon, onEvolution));
            }
        );

    private void Explain(StatUIInfo row, int grade, _ID_TextTable onSummon, _ID_TextTable onEvolution)
    {
        statToolTip.SetStatInfo(grade, onSummon, onEvolution);
        statToolTip.Transform.Position = statToolTip.Transform.Position with { Y = row.Transform.Position.Y };
        statToolTip.SetShown(true);
    }

    private void FollowSelectedCell()
    {
        if (Cells.CellListData.OfType<CompanionSlot<TRecord>>().FirstOrDefault(cell => cell.ShowsSelection) is { } slot)
            _summonFX.Transform?.Position = slot.GetFXPosition();
        else
            _summonFX.Destroy();
    }
}
