/*
 * Lists the stats of the selected costume and slides that list between two places. A tapped line
 * reports its lock icon's position, its lock state and its opening level, and leaves it to the
 * window what to say. The fold state is kept apart from the rows, so picking another costume does
 * not change it.
 */
namespace ZV.UI;

/// <summary>The effects of the picked costume, in a list that slides in and out.</summary>
public sealed class WigSelectCostumeEffectViewer : Widget
{
    private SceneObject _title = null!;
    private Grid _grid = null!;
    private WigSelectCostumeEffectItem _selectCostumeEffectItem = null!;
    private SceneObject _btnFold = null!;
    private Sprite _imgFold = null!;
    private bool IS_START_FOLDING = false;
    private bool _bFolding;

    public Action<Vector3, bool, int>? OnClickSelectEffectItemCallback { get; set; }

    /// <summary>Runs from the unfolded place to the folded one.</summary>
    private PositionTween? Slide => _grid.GetComponent<PositionTween>();

    public void SetData(List<CostumeEffectData> effects)
    {
        _title.SetActive(effects.Count > 0);
        if (effects.Count == 0)
            return;

        _grid.Fill(
            _selectCostumeEffectItem,
            effects,
            (line, effect) =>
            {
                line.SetData(effect);
                // Unlocked lines report their taps too; only locked ones get the tap offset.
                line.SceneObject.OnTap(
                    () =>
                        OnClickSelectEffectItemCallback?.Invoke(
                            line.GetLockIconPosition(),
                            effect.isLock,
                            effect.openLevel
                        ),
                    offset: effect.isLock
                );
            }
        );
    }

    public void SetEmptyData()
    {
        _title.SetActive(false);
        _grid.RemoveRows();
    }

    public override void OnOpenWindowDone()
    {
        Fold(IS_START_FOLDING);
        // Puts the slide straight at its end, 1 for folded and 0 for unfolded. It follows Fold
        // because Fold sets _bFolding.
        Slide?.Sample(_bFolding ? 1 : 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnFold.OnTap(() => Fold(!_bFolding));
    }

    /// <summary>
    /// The button toggles the stored state, not the slide's progress, so a tap in the middle of a
    /// slide turns it round.
    /// </summary>
    private void Fold(bool folded)
    {
        _bFolding = folded;
        _imgFold.Transform.LocalEulerAngles = new(0, 0, folded ? 180 : 0);
        Slide?.Play(forwards: folded);
    }
}
