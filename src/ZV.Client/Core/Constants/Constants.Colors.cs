/*
 * Holds the rim-light strengths and colours per enemy rank and the colours for grades, quests and
 * achievements. The colours are static readonly because a struct made by a constructor call cannot
 * be const, and they are built through Opaque, which sets the alpha to 255.
 */
namespace ZV;

public partial class Constants
{
    public const float NORMAL_RIM_POWER = 1;
    public const float ELITE_RIM_POWER = 1;
    public const float BOSS_RIM_POWER = 1;
    public const float RAID_BOSS_RIM_POWER = 1;
    /// <summary>
    /// The one strength that differs: 3 against 1, paired with the one rim colour that is not
    /// black.
    /// </summary>
    public const float FIELD_BOSS_RIM_POWER = 3;

    public static readonly Color32 NORMAL_RIM_COLOR = Opaque(0, 0, 0);
    public static readonly Color32 ELITE_RIM_COLOR = Opaque(0, 0, 0);
    public static readonly Color32 BOSS_RIM_COLOR = Opaque(0, 0, 0);
    public static readonly Color32 RAID_BOSS_RIM_COLOR = Opaque(0, 0, 0);
    public static readonly Color32 FIELD_BOSS_RIM_COLOR = Opaque(255, 157, 75);

    public static readonly Color32 COLOR_GRADE_1 = Opaque(207, 188, 182);
    public static readonly Color32 COLOR_GRADE_2 = Opaque(32, 171, 82);
    public static readonly Color32 COLOR_GRADE_3 = Opaque(42, 112, 208);
    public static readonly Color32 COLOR_GRADE_4 = Opaque(233, 184, 83);
    public static readonly Color32 COLOR_GRADE_5 = Opaque(223, 90, 25);
    public static readonly Color32 COLOR_GRADE_6 = Opaque(176, 26, 222);
    public static readonly Color32 COLOR_GRADE_7 = Opaque(249, 66, 211);
    /// <summary>
    /// Copies grade 7, so it must stay below it: static fields are set in textual order, and above
    /// it this would copy a zeroed colour.
    /// </summary>
    public static readonly Color32 COLOR_GRADE_8 = COLOR_GRADE_7;
    public static readonly Color32 COLOR_GRADE_9 = COLOR_GRADE_7;

    /// <summary>
    /// Declared as Color, not Color32, so the result of Opaque is converted on assignment.
    /// </summary>
    public static readonly Color COLOR_HELPERCARD_DESC = Opaque(255, 200, 0);
    public static readonly Color COLOR_QUEST_MAIN = Opaque(255, 217, 132);
    public static readonly Color COLOR_QUEST_SUB = Opaque(100, 253, 154);
    public static readonly Color COLOR_QUEST_DAILY = Opaque(89, 245, 255);
    public static readonly Color COLOR_QUEST_REPEAT = Opaque(87, 236, 2);
    public static readonly Color COLOR_QUEST_EVENT = Opaque(238, 71, 175);
    public static readonly Color COLOR_QUEST_GUILD = Opaque(255, 193, 51);
    public static readonly Color COLOR_ACHIEVEMENT = Opaque(255, 193, 178);

    private static Color32 Opaque(byte red, byte green, byte blue) => new(red, green, blue, byte.MaxValue);
}
