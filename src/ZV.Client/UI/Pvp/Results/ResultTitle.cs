namespace ZV.UI;

/// <summary>The word that opens a result screen, and its effect.</summary>
internal sealed class ResultTitle(Transform screen, Sprite word)
{
    private const int WinStep = 0;
    private const int OtherStep = 1;

    private readonly Dictionary<GameClearType, SceneObject?> _effects = new()
    {
        [GameClearType.GCT_Draw] = Make("RVR_Draw", screen, word, 1),
        [GameClearType.GCT_Lose] = Make("RVR_Defeat", screen, word, 1),
        [GameClearType.GCT_Win] = Make("RVR_Victory", screen, word, -1),
    };

    /// <summary>A clip opens with a step for a victory and one for anything else. Plays the one that applies, then reveals the screen.</summary>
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
        foreach (var effect in _effects.Values)
            effect?.SetActive(false);
        _effects.GetValueOrDefault(outcome)?.SetActive(true);
    }

    private static SceneObject? Make(string name, Transform screen, Sprite word, int order)
    {
        var effect = FXUIHelper.GetFxUI(PvpLook.Effects + name, screen, word, 0, order);
        effect?.SetActive(false);
        return effect;
    }
}
