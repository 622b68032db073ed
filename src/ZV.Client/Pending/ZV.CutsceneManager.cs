/*
 * Starts cutscenes by name, with an optional end callback, and reports on playback and skipping.
 */
namespace ZV;

public class CutsceneManager : Behaviour
{
    public void InitActor_InGameMonster(MonsterRef monster) => NotBuilt.Call();

    public bool IsPlayingCutScene => NotBuilt.Value<bool>();

    public bool TouchedSkip => NotBuilt.Value<bool>();

    public Sequence? CurrentCutscene => NotBuilt.Value<Sequence?>();

    public void Play(string cutsceneName, Action? endAction, bool isSkippable, int nextTalkID) => NotBuilt.Call();

    /// <summary>
    /// Has its own storage: CurrentCutscene asks NotBuilt and does not read a value assigned here.
    /// </summary>
    public Sequence? _currCutscene { get; set; }

    public void Play_CharacterSelect(string cutsceneName, Action? endAction, bool isSkippable) => NotBuilt.Call();
}
