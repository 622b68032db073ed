/*
 * Fills one place in a list of members from SetData, where null stands for a vacant place, and
 * reports taps with the index and name stored there.
 */
using Shared;

namespace ZV.UI;

/// <summary>One member of a realm, or a vacant place.</summary>
public sealed class RVROccupyRankItem : Behaviour
{
    private const string MY_HERO_COLOR = Formats.Own;
    private static readonly Vector3 _vacantScale = new(0.2f, 0.2f, 1);

    private Sprite _heroClassIcon = null!;
    private Sprite _heroRoleIcon = null!;
    private Label _nickName = null!;
    private Label _killAndAssist = null!;
    private SceneObject? _leaderMark = null;
    private long _heroIdx;
    private string _heroName = "";
    private Action<long, string>? _touchCallback;

    public void SetTouchCallback(Action<long, string>? callback) => _touchCallback = callback;

    public void SetData(OccupyHeroResult? result)
    {
        (_heroIdx, _heroName) = (result?.HIDX ?? 0, result?.HeroName ?? "");
        _leaderMark?.SetActive(result?.bLeader == true);
        _nickName.Enabled = _killAndAssist.Enabled = result is not null;
        // Set in both cases, since the same item may go from vacant to taken and must then regain
        // its full size.
        _heroClassIcon.Transform.LocalScale = result is null ? _vacantScale : Vector3.One;
        if (result is null)
        {
            (_heroClassIcon.SpriteName, _heroRoleIcon.SpriteName) = ("minimap_npc", "");
            return;
        }
        _nickName.Text = _heroName;
        _nickName.Tint = _heroName == MyHeroData.HeroName ? MY_HERO_COLOR : Formats.White;
        _killAndAssist.Text = $"{result.KillCount} / {result.AssistCount}";
        PvpLook.ShowClass(_heroClassIcon, result.HeroZParamID);
        OccupyRole.ShowIcon(_heroRoleIcon, result);
    }

    /// <summary>
    /// The fields are read at the tap, so SetData and SetTouchCallback may come later and in either
    /// order. A vacant place still reports, with 0 and an empty name.
    /// </summary>
    protected override void OnCreate() =>
        SceneObject.OnTap(() => _touchCallback?.Invoke(_heroIdx, _heroName), offset: false);
}
