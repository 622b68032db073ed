/*
 * Plays an animation on the NPC with the tag, and turns to monsters only when there is no such
 * NPC. An error is logged if neither is found.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// Animates a tag's NPC, or else its monsters, corpses included. Parameters: tag, animation, whether it loops.
/// </summary>
public sealed class Action_PlayAnimation : NamedAction
{
    private string _aniName = "";
    private bool _loop;

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _aniName);
        Read(_3, ref _loop);
    }

    protected override void _Execute(Message? message)
    {
        if (NpcTagged(_name) is { } npc)
        {
            npc.playAni(_aniName, _loop);
            // A looping animation switches the NPC's special idle animations off; they stay off
            // until a later run without a loop switches them on.
            if (_loop)
                npc.DisableSpciealIdleAni();
            else
                npc.EnableSpciealIdleAni();
            return;
        }

        var monsters = UnitManager.Instance.Monsters.FindAll(monster => monster.getMonsterTag() == _name);
        monsters.ForEach(monster => monster.playAni(_aniName, _loop));
        if (monsters.Count == 0)
            Logger.error("이벤트시스템, 애니메이션할 유닛을 찾는데 실패했다, _unitTag:{0}", _name);
    }
}
