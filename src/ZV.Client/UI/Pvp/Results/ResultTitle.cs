namespace ZV.UI;

/// <summary>The word that opens a result screen, and its effect.</summary>
internal sealed class ResultTitle(Transform screen, Sprite word)
{
    private const int WinStep = 0;
    private const int OtherStep = 1;

    private readonly Dictionary<GameClearType, InterfaceEffect> _effects = new()
    {
        [GameClearType.GCT_Draw] = new("FX_UI_RVR_Draw"),
        [GameClearType.GCT_Lose] = new("FX_UI_RVR_Defeat"),
        [GameClearType.GCT_Win] = new("FX_UI_RVR_Victory", InterfaceEffect.Behind),
    };

    /// <summary>
    /// A clip opens with a step for a victory and one for anything else. Plays the one that applies, then reveals the
    /// screen.
    /// </summary>
    public static void PlayOpening(DungeonResult_AnimationController steps, bool isWin, Action reveal)
    {
        if (!isWin)
            steps.SkipAni(1);
        steps.AddAniStepEndCallback(WinStep, isWin ? RevealAndSkip : null);
        steps.AddAniStepEndCallback(OtherStep, isWin ? null : reveal);

        void RevealAndSkip()
        {
            reveal();
            steps.NextAniStep();
            steps.SkipAni(1);
        }
    }

    public void Show(string sprite, GameClearType outcome)
    {
        word.SpriteName = sprite;
        foreach (var (each, effect) in _effects)
            effect.Show(word, each == outcome, screen);
    }
}
