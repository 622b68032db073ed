/*
 * Draws a quest icon at its owner's tag, using the placing and hiding done by
 * UnitOverlay.lateUpdate. Init binds the tag and SetQuestMark chooses the sprite; until both have
 * run nothing shows, because _markType starts out as Hide. Opacity comes from the ray checks in
 * _cameraCheck, size and height from ShowDistance.
 */
namespace ZV.UI;

/// <summary>The mark over someone who has a quest for the player.</summary>
public sealed class QuestMarkItem : UnitOverlay
{
    // Above a name and its title.
    private const float Lift = 42;
    private const float CoveredAlpha = 0.4f;

    private Sprite spriteMark = null!;
    private QuestMarkType _markType;

    protected override bool IsWanted =>
        _markType != QuestMarkType.Hide
        && Manager.Instance.QuestMarkManager?.IsHideAll != true
        && WorldScreen.Main?.IsHidden != true;

    private static int COLLISION_LAYER_UNIT =>
        field != 0
            ? field
            : field = Layers.Mask("Prop", "Hero", "RemoteHero", "DynamicOccludee", "NPC", "Monster", "Enemy");

    /// <summary>
    /// The check interval stays 0, so the rays are cast at every update and the fading follows at
    /// once.
    /// </summary>
    public void Init(int tagIdx) => _baseData = UnitTagManager.Instance.GetUnitTagBase(tagIdx);

    public void SetQuestMark(QuestMarkType markerType)
    {
        _markType = markerType;
        // Hide keeps the last sprite, since IsWanted takes the mark out of sight.
        spriteMark.SpriteName = markerType switch
        {
            QuestMarkType.YellowQuestion => "Icon_MainQuest_question",
            QuestMarkType.YellowExclamation => "Icon_MainQuest_Exclamationmark",
            QuestMarkType.GrayExclamation => "Icon_Quest_Exclamationmark_off",
            QuestMarkType.GreenExclamation => "Icon_SubQuest_Exclamationmark2",
            QuestMarkType.BlueQuestion => "Icon_SubQuest_question",
            QuestMarkType.BlueExclamation => "Icon_SubQuest_Exclamationmark",
            QuestMarkType.GreenQuestion => "Icon_SubQuest_question2",
            QuestMarkType.GrayQuestion => "Icon_Quest_question_off",
            _ => spriteMark.SpriteName,
        };
    }

    protected override bool _cameraCheck()
    {
        // Scenery hides the mark fully, while units and props in the way only dim it to 0.4.
        var isHidden = IsBehind(SceneryLayers);
        spriteMark.Alpha =
            isHidden ? 0
            : IsBehind(COLLISION_LAYER_UNIT) ? CoveredAlpha
            : 1;
        return isHidden;
    }

    /// <summary>
    /// The lift shrinks with the mark: at scale 0.5 it is 21. The alpha passed in is ignored, as
    /// _cameraCheck owns the opacity.
    /// </summary>
    protected override void ShowDistance(float scale, float alpha) =>
        (spriteMark.Transform.LocalScale, spriteMark.Transform.LocalPosition) = (
            new(scale),
            Vector3.UnitY * Lift * scale
        );
}
