namespace ZV;

public class AnimatorAgent
{
    public bool Always_animate => NotBuilt.Value<bool>();
    public AnimationSet? OriginalController => NotBuilt.Value<AnimationSet?>();
    public Action<string, bool>? OnChangedTrack { get; set; }
    public Action<string>? OnPlayAniException { get; set; }

    public void Init(Animator animator) => NotBuilt.Call();

    public void Update(float elapsed_time) => NotBuilt.Call();

    public void PlayAni(
        string name,
        bool loop,
        bool isCorpse,
        float speed,
        bool force,
        bool no_blend,
        float time,
        Action? ani_finished_callback
    ) => NotBuilt.Call();

    public void NextAni(string name, bool loop, float speed, bool force, bool no_blend, Action? aniFinishCallback) =>
        NotBuilt.Call();

    public void PlayReservedAni() => NotBuilt.Call();

    public void StopAni(string next_ani, bool loop) => NotBuilt.Call();

    public void ClearReservedNextAni() => NotBuilt.Call();

    public bool IsAnimationFinished(string ani_name) => NotBuilt.Value<bool>();

    public bool IsExistAni(string name) => NotBuilt.Value<bool>();

    public float GetAniTime(string name) => NotBuilt.Value<float>();

    public float GetRemainAniTime() => NotBuilt.Value<float>();

    public string GetCurrentAniName() => NotBuilt.Value<string>();

    public void SetAniSpeed(float speed) => NotBuilt.Call();

    public void SetGlobalAniSpeed(float speed) => NotBuilt.Call();

    public void EnableAlwaysAnimate() => NotBuilt.Call();

    public void DisableAlwaysAnimate() => NotBuilt.Call();

    public void ChangeAnimatorController(AnimationSet? controller) => NotBuilt.Call();
}
