/*
 * Shows, hides and fades a unit by its distance from the camera. UpdateDistanceFromCamera turns
 * the squared distance into a level, and ChangeLodLevel answers with a fade or a change of
 * materials; while a fade runs, the same update only advances it. Fades end in Settle, which sets
 * opacity, state, renderers and effects together. Near units wear their original materials,
 * farther and fading ones the simple set.
 */
namespace ZV;

/// <summary>Draws monsters, townspeople, traps, wings and fairies, which fade and lose detail with distance.</summary>
public sealed class UnitRender : MeshRender
{
    /// <summary>Opacity a second.</summary>
    private const float FadeSpeed = 2;

    public eQualityLevel m_renderLevel { get; private set; } = eQualityLevel.High;

    public override void Show() => Settle(shown: true);

    public override void Hide() => Settle(shown: false);

    public override void ShowMesh(bool visible, bool instantly)
    {
        // An instant change skips the checks below, so it also brings back a Dissolved unit.
        if (instantly)
            base.ShowMesh(visible, instantly);
        else if (
            m_renderState == eRenderState.Dissolved
            || m_renderState == (visible ? eRenderState.Show : eRenderState.Hidden)
        )
            return;
        // Fades run in the distance update, so without that there are none.
        else if (!m_distanceLod)
            Settle(visible);
        else if (visible)
            StartFadeIn();
        else
            StartFadeOut();
    }

    public override void UpdateDistanceFromCamera(float sqrDistance)
    {
        // A change of level would swap the dissolve materials for another set.
        if (m_renderState == eRenderState.Dissolved || _material_effect_type == eMaterialEffectType.Dissolve)
            return;

        if (m_renderState is eRenderState.FadeIn or eRenderState.FadeOut)
        {
            Fade();
            return;
        }
        // An unchanged distance needs no work, unless the level was reset to None.
        if (!m_visible || !m_distanceLod || (sqrDistance == m_sqrDistance && m_lodLevel != eLodLevel.None))
            return;

        m_sqrDistance = sqrDistance;
        // With the default limits, 15 units (225) give Level_0, 30 (900) give Level_1 and 40
        // (1600) give Level_2.
        ChangeLodLevel(
            sqrDistance < m_level1Distance ? eLodLevel.Level_0
            : sqrDistance < m_level2Distance ? eLodLevel.Level_1
            : eLodLevel.Level_2
        );
        UpdateSmrLevel();
    }

    public void ChangeLodLevel(eLodLevel level)
    {
        // Asked before the comparison of levels, because a unit hidden by other means may still
        // hold its old level.
        if (level != eLodLevel.Level_2 && m_renderState == eRenderState.Hidden)
        {
            StartFadeIn();
        }
        else if (level == m_lodLevel)
        {
            return;
        }
        else if (level == eLodLevel.Level_2)
        {
            // The level is not stored yet; EndFadeOut does that once the unit is gone.
            StartFadeOut();
        }
        else
        {
            ChangeRenderLevel(level == eLodLevel.Level_0 ? eQualityLevel.High : eQualityLevel.Low);
            m_lodLevel = level;
        }
    }

    public void ChangeRenderLevel(eQualityLevel quality)
    {
        // Requests for the present level are dropped, so m_renderLevel must match what the parts
        // wear.
        if (quality == m_renderLevel)
            return;

        m_renderLevel = quality;
        if (quality == eQualityLevel.High)
            RestoreAllMaterials();
        else
            ChangeAllMaterials(m_simpleShader);
    }

    public void StartFadeIn()
    {
        ActiveAllRenderers(true);
        ChangeRenderLevel(eQualityLevel.Low);
        // Starts from the current opacity: a fade out reversed at 0.4 climbs from 0.4.
        ChangeFadeRate(m_fadeRate);
        (m_renderState, m_lodLevel) = (eRenderState.FadeIn, eLodLevel.Level_1);
    }

    public void EndFadeIn() => Show();

    public void StartFadeOut()
    {
        ShowAllFx(false);
        ChangeRenderLevel(eQualityLevel.Low);
        m_renderState = eRenderState.FadeOut;
    }

    public void EndFadeOut()
    {
        Hide();
        m_lodLevel = eLodLevel.Level_2;
    }

    /// <summary>
    /// Applies the current state again to all parts, which newly registered ones need.
    /// </summary>
    public void ChangeShowState()
    {
        if (m_renderState == eRenderState.Dissolved)
            return;

        ChangeRenderLevel(m_renderState == eRenderState.Show ? eQualityLevel.High : eQualityLevel.Low);
        if (m_renderState is eRenderState.Show or eRenderState.Hidden)
            Settle(m_renderState == eRenderState.Show);
        else
            ChangeFadeRate(m_fadeRate);
    }

    public override void UpdateMesh(SceneObject model)
    {
        // Comes before the new renderers, which arrive in their original materials; a level left
        // at Low would make a later change to Low do nothing.
        ChangeRenderLevel(eQualityLevel.High);
        SetOrinalMaterials(model.GetComponentsInChildren<Renderer>(includeInactive: true));
        Activate();
        if (m_distanceLod)
            ChangeShowState();
        else
            Show();
    }

    public void PauseLod()
    {
        m_active = false;
        RestoreAllMaterials();
    }

    public void ResumeLod() => m_active = true;

    public override void ResetOriginalMaterial() => RestoreAllMaterials();

    private void Settle(bool shown)
    {
        (m_fadeRate, m_renderState) = shown ? (1, eRenderState.Show) : (0, eRenderState.Hidden);
        // Hiding skips this, since the renderers are switched off and StartFadeIn writes the
        // opacity before they matter again.
        if (shown)
            ChangeFadeRate(1);
        ActiveAllRenderers(shown);
        ShowAllFx(shown);
    }

    private void Fade()
    {
        var rising = m_renderState == eRenderState.FadeIn;
        // A full fade takes half a second. Overshoot does no harm: at 1.05 or -0.05 the fade ends,
        // and Settle sets exactly 1 or 0.
        m_fadeRate += Time.Delta * (rising ? FadeSpeed : -FadeSpeed);
        if (rising && m_fadeRate >= 1)
            EndFadeIn();
        else if (!rising && m_fadeRate <= 0)
            EndFadeOut();
        else
            ChangeFadeRate(m_fadeRate);
    }
}
