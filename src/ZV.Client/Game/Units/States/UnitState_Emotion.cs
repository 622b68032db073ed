/*
 * Dismounts the hero, hides its weapon and plays the emote that the caller names, whose end goes
 * to the caller's callback. Sounds reported by message are gathered and faded out on leaving, when
 * the weapon is shown again.
 */
namespace ZV;

/// <summary>A hero plays an emote, on foot and with empty hands.</summary>
public sealed class UnitState_Emotion(UnitRef owner) : HeroState(owner, Type.Emotion)
{
    private const float SoundFadeSeconds = 0.2f;

    private readonly List<SoundHelper> soundHelpers = [];
    private UnitStateData_Emotion? _unitStateData_Emotion;

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data)
    {
        // leave does not empty the list, so the last emote's sounds would otherwise be faded
        // again.
        soundHelpers.Clear();
        // After a jump or death no emote starts, and a rider is not dismounted.
        if (prev_state_type is Type.Jump or Type.Corpse)
            return;

        Logic.Ride.Dismount(Owner);
        _unitStateData_Emotion = state_data as UnitStateData_Emotion;
        if (_unitStateData_Emotion is not { } emote)
            return;

        Hero.SetVisibleWeapon(false);
        Owner.playAni(
            emote.EmotionAniName,
            force: true,
            no_blend: true,
            ani_finished_callback: emote.EmotionEndCallback
        );
    }

    public override void message(Message msg, params object?[]? args)
    {
        // A hit only runs the callback; this state does not end itself.
        if (msg == Message.PlaySound && args is [SoundHelper sound])
            soundHelpers.Add(sound);
        else if (msg == Message.Hit)
            _unitStateData_Emotion?.EmotionEndCallback?.Invoke();
    }

    public override void leave()
    {
        Hero.SetVisibleWeapon(true);
        for (var i = soundHelpers.Count - 1; i >= 0; i--)
            soundHelpers[i].OrNull()?.stopFadeOut(SoundFadeSeconds);
    }
}
