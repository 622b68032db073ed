namespace ZV.UI;

public class WigBattleController : Widget
{
    public void SetTargetLock(UnitRef mainHero, UnitRef? target) => NotBuilt.Call();

    public void SetStackIncreaseSkill(Dictionary<_ID_Skill, int> stacks) => NotBuilt.Call();

    public void HideAllStackNumber() => NotBuilt.Call();

    public void ResetStackMaxCount() => NotBuilt.Call();

    public void SetInfinityTowerSkillQuickslotIcon(int index, _ID_Skill skillID, float remainCooltime) =>
        NotBuilt.Call();

    public List<QuickslotButton> infinityTowerQuickSlots = [];

    public static Action<int>? AutoBattleButtonCallback { get; set; }

    public static Action<bool>? PVP_ButtonCallback { get; set; }

    public bool IsEnabled => NotBuilt.Value<bool>();

    public bool IsAuto => NotBuilt.Value<bool>();

    public bool RunSecondSkillDelay => NotBuilt.Value<bool>();

    public void SetReservedSlot(QuickslotID slot_id, bool delete) => NotBuilt.Call();

    public void UseStack(QuickslotID slot, Skill.Property skill) => NotBuilt.Call();

    public void SetCoolTime(QuickslotID slot, float time) => NotBuilt.Call();

    public void DisableAutoBattleButton() => NotBuilt.Call();

    public float GetQuickslotCoolTime(QuickslotID id) => NotBuilt.Value<float>();

    public void SetHideCoolTime(QuickslotID id, bool enable) => NotBuilt.Call();

    public void ClickAutoBattle(bool on) => NotBuilt.Call();
}
