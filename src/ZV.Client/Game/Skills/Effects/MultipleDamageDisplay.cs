/*
 * Delays and splits the numbers of a hit; the target's HP has already been lowered in full by
 * then. `ready` stores a rule for an attacker and attack id, `SkillEffectProcessor` asks `check`
 * and hands a matching hit to `addData`, and `update` must run regularly to send out the parts
 * that are due. The rules and the queued parts sit in two static lists with separate lifetimes,
 * and `clear` empties both.
 */
namespace ZV;

/// <summary>
/// Shows one hit of the player's hero as several smaller numbers, to match an animation with several blows.
/// </summary>
public static class MultipleDamageDisplay
{
    /// <summary>Seconds for which an attack's hits are split.</summary>
    public const float TIMEOUT = 3;

    /// <summary>
    /// Rules that `ready` added, each kept until its time runs out in `update`.
    /// </summary>
    private static readonly List<SplitData> _all_data = [];
    private static readonly List<DisplayData> _display_list = [];

    /// <summary>Of the hit that is being applied.</summary>
    public static int CurrentAttackID { get; set; }
    /// <summary>
    /// Ambient state: `SkillEffectProcessor` reads both ids while it applies a result, so they must
    /// be set before that.
    /// </summary>
    public static int CurrentEffectID { get; set; }

    /// <summary>The numbers that are still to be shown.</summary>
    internal static IEnumerable<DamageData> Waiting => _display_list.SelectMany(display => display.DamageList);

    /// <summary>
    /// Adding the same pair twice keeps both rules, and `Find` returns the older one until it
    /// expires.
    /// </summary>
    public static void ready(int attacker_idx, int attack_id, _ID_Skill skillID, int split_count, float interval) =>
        _all_data.Add(new(attacker_idx, attack_id, split_count, interval));

    public static bool check(int attacker_idx, int attack_id) => Find(attacker_idx, attack_id) is not null;

    public static void addData(
        int attack_id,
        _ID_Skill skillID,
        int skill_effect_id,
        UnitRef attacker,
        UnitRef defender,
        int damage,
        int elem,
        bool is_critical,
        bool is_evade,
        bool use_magic_stone
    )
    {
        if (attacker.InWorld() is not { } unit || Find(unit.UnitIdx, attack_id) is not { } rule)
            return;

        var display = new DisplayData(attacker, defender, []);
        var effect = Skill.Property.convertEffectData(skill_effect_id);
        // `Math.Round` takes halves to the even number, and the last part absorbs the difference.
        // 10 over 4 gives a share of 2 and parts 2, 2, 2, 4; 7 over 4 gives 2, 2, 2, 1.
        var share = (int)Math.Round((double)damage / rule.SplitCount);
        for (var i = 0; i < rule.SplitCount; i++)
        {
            // Rounding up must not leave the last part negative.
            var part = i == rule.SplitCount - 1 ? damage : Math.Min(share, damage);
            damage -= part;
            // A small hit can run out early: 3 over 5 gives 1, 1, 1, 0, 0, and the empty parts are
            // marked as evaded. Times start at 0, so the first part goes out at the next `update`.
            display.DamageList.Add(
                new DamageData
                {
                    SkillID = skillID,
                    EffectData = effect,
                    Damage = part,
                    ElementalType = elem,
                    IsCritical = is_critical,
                    IsEvade = part < 1 || is_evade,
                    UseMagicStone = use_magic_stone,
                    Time = rule.DisplayInterval * i,
                    Interval = rule.DisplayInterval,
                    HitID = i,
                }
            );
        }
        _display_list.Add(display);
    }

    public static void update(float elapsed_time)
    {
        // Runs backwards so that removing an entry does not make the loop skip its neighbour.
        for (var i = _display_list.Count - 1; i >= 0; i--)
        {
            if (!Advance(_display_list[i], elapsed_time))
                _display_list.RemoveAt(i);
        }

        foreach (var rule in _all_data)
            rule.RemainderTime -= elapsed_time;
        // An expired rule only stops new hits from being split. Parts already queued carry their
        // own times and go on showing.
        _all_data.RemoveAll(static rule => rule.RemainderTime <= 0);
    }

    public static void clear()
    {
        _all_data.Clear();
        _display_list.Clear();
    }

    private static SplitData? Find(int attacker, int attack) =>
        _all_data.Find(rule => rule.AttackerIdx == attacker && rule.AttackID == attack);

    /// <returns>Whether parts are left to show.</returns>
    private static bool Advance(DisplayData display, float elapsed_time)
    {
        var (attacker, defender, parts) = display;
        // Once either unit's reference fails the check, the whole display is dropped, along with
        // the parts not yet shown.
        if (!Ref.check(attacker) || !Ref.check(defender))
            return false;

        // Backwards again because of the removal, so parts due in the same update go out last
        // first. With an interval of 0.1 and a step of 0.25, parts 2, 1 and 0 are sent in that
        // order.
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            var part = parts[i];
            part.Time -= elapsed_time;
            if (part.Time > 0)
                continue;

            parts.RemoveAt(i);
            Logic.Combat.occurDamage(
                attacker,
                defender,
                new(part.Damage, Logic.Combat.GetBoneEffectStrength(part.SkillID))
                {
                    Element = part.ElementalType,
                    IsCritical = part.IsCritical,
                    IsEvaded = part.IsEvade,
                    HitID = part.HitID,
                }
            );
            // Evaded parts, including the empty ones, show their number without a hit effect.
            if (!part.IsEvade)
                Skill.Object.hitFXProc(attacker, defender, part.EffectData, part.UseMagicStone, part.IsCritical);
        }
        return parts.Count > 0;
    }

    /// <summary>One number of a split hit.</summary>
    public sealed class DamageData
    {
        public _ID_Skill SkillID { get; set; }
        public Skill.EffectZParamData? EffectData { get; set; }
        public bool IsCritical { get; set; }
        public bool IsEvade { get; set; }
        public bool UseMagicStone { get; set; }
        public int Damage { get; set; }
        public int ElementalType { get; set; }

        /// <summary>Seconds until it shows.</summary>
        public float Time { get; set; }
        public float Interval { get; set; }

        /// <summary>Its place among the parts, from 0.</summary>
        public int HitID { get; set; }
    }

    /// <summary>
    /// A record class, not a struct, so `update` can count `RemainderTime` down through its loop
    /// variable.
    /// </summary>
    private sealed record SplitData(int AttackerIdx, int AttackID, int SplitCount, float DisplayInterval)
    {
        public float RemainderTime { get; set; } = TIMEOUT;
    }

    private sealed record DisplayData(UnitRef Attacker, UnitRef Defender, List<DamageData> DamageList);
}
