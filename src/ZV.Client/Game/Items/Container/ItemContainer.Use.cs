/*
 * Takes the use of a skill item from its checks to the server's answer and the cooldown. Delayed
 * items cast first, and ExecuteUseItemCallback sends their request later; other items send the
 * request at once and cast when the answer is a success. In both cases the closing step waits in
 * _reserve_useItem_result_callback until ExecuteUseItemResultCallback runs it or drops it. While
 * that field is set, CheckUse turns down further uses.
 */
using ZV.UI;

namespace ZV;

// Using an item that casts a skill. At most one use waits for the server at a time.
public sealed partial class ItemContainer
{
    private Action? _reserve_useItem_callback;
    private Action? _reserve_useItem_result_callback;

    public void UseSkillItem(
        UnitRef caster,
        UnitRef target,
        int zparamID,
        bool quickSlotUse,
        Action<Item>? successCallback
    )
    {
        // A use that fails here ends silently, without a message or a callback.
        if (
            GetItemByZParam(zparamID) is not { } item
            || !_CheckValidate_UseItem(item)
            || Design.GetData_Skill(item.Data.SkillID) is not { } skill
        )
            return;

        var property = new Skill.Property(skill);
        property.CalcTotalSkillAniLength(caster);
        if (
            Skill.Executor.checkValidate(caster, property) != Skill.Executor.CheckResult.Success
            || !CheckUse(item, caster)
        )
            return;

        // The answer may come before the request returns, so its callback is in place first.
        if (item.Data.DelayedUse == 1)
        {
            _reserve_useItem_callback = Request;
            _reserve_useItem_result_callback = Finish;
            // The cast comes before the message because the message needs the closest enemy from
            // its CastingInfo.
            var casting = Cast(caster, target, property);
            Logic.WorldSync.sendHeroSkillStart(
                casting.ClosestEnemy,
                property.ID,
                0,
                caster.get().getPosition(),
                caster.get().getDirection()
            );
        }
        // Attacks spend the magic stone; its quick slot only switches it on and off.
        else if (!quickSlotUse || zparamID != Holdings.MagicStone)
        {
            _reserve_useItem_result_callback = () =>
            {
                // The caster may be gone by the time the answer comes. The cast is then skipped,
                // but Finish still runs because the item has been used.
                if (Ref.check(caster))
                    Cast(caster, target, property);
                Finish();
            };
            Request();
        }

        void Request()
        {
            // A quick slot names the kind of item, a normal use the exact stack by its Idx.
            if (quickSlotUse)
                Logic.Items.RequestUseItem_QuickSlot(zparamID, null);
            else
                Logic.Items.RequestUseItem(item.Idx, null);
        }

        // Reached only on a successful answer, so a refused use starts no item cooldown and does
        // not call successCallback.
        void Finish()
        {
            StartGroupCooldown(item);
            successCallback?.Invoke(item);
        }
    }

    /// <summary>Sends the use that waited for its cast to complete.</summary>
    public void ExecuteUseItemCallback() => OneShot.Run(ref _reserve_useItem_callback);

    public void ExecuteUseItemResultCallback(bool use_success)
    {
        // The field is copied and cleared before the call, so the callback can itself start
        // another use without CheckUse refusing it.
        var pending = _reserve_useItem_result_callback;
        ResetUseItemResultCallback();
        if (use_success)
            pending?.Invoke();
    }

    /// <summary>
    /// Joins a pending callback or, if there is none, becomes the pending one, which blocks further
    /// uses until it is run or reset.
    /// </summary>
    public void AddUseItemResultCallback(Action callback) => _reserve_useItem_result_callback += callback;

    public void ResetUseItemResultCallback() => _reserve_useItem_result_callback = null;

    /// <summary>
    /// Comparing with true makes a missing client count as not connected.
    /// </summary>
    private static bool _CheckValidate_UseItem(Item item) =>
        Network.Interface.client<Network.IGame>()?.isConnected() == true
        && item.ZParamID != 0
        && item.ItemStack > 0
        && item.GetRemainCoolTime() <= 0;

    private static CastingInfo Cast(UnitRef caster, UnitRef target, Skill.Property property)
    {
        // Without a server, or in PVP_Single, the client processes the skill's effects itself;
        // otherwise they are left to the server.
        var isLocal = Main.PlayWithoutServer || ModeType == GameMode.Type.PVP_Single;
        var casting = CastingInfo.createForceTarget(caster, target);
        Skill.Executor.execute(
            caster,
            casting,
            property,
            startCoolTime: true,
            stop_moving: false,
            isLocal ? Skill.Object.EffectProcessType.Self : Skill.Object.EffectProcessType.Server
        );
        return casting;
    }

    /// <summary>
    /// The first matching case decides, so the player sees at most one message. A use refused
    /// because another is pending shows none, and only a caster that is not a hero is logged.
    /// </summary>
    private bool CheckUse(Item item, UnitRef caster)
    {
        var unit = caster.get();
        if (_reserve_useItem_result_callback is not null)
        {
            if (unit is not Hero)
                Logger.error("UseSkillItem 히어로가 아닌 유닛이 아이템을 사용하려고 함, itemID:{0}", item.ZParamID);
        }
        else if (item.IsPotion && unit is Hero && unit.getHP() == unit.getMaxHP())
        {
            Prompts.Tell(T_MB_MESSAGE_FULL_HP_NOTICE);
        }
        else if (item.Data.OnlyNormalStance == 1 && (unit.IsFighting || Logic.DuelPVP.IsDuel()))
        {
            Prompts.Tell(
                item.MiddleCategory switch
                {
                    IC_Middle_TeleportScroll => T_SYSTEM_MAP_TELEPORT_CANT_USE_BATTLE,
                    IC_Middle_Non_PvP => T_MESSAGE_UNABLE_USE_INBATTLE,
                    _ => T_SYSTEM_MESSAGE_CANT_USING_TOWNPORTAL_BATTLE,
                }
            );
        }
        else if (
            item.MiddleCategory == IC_Middle_TeleportScroll
            && Main.EnableQuest
            && Me.QuestContainer.FindCurrentMainQuest()?.GetTargetMoveType() == QuestMoveType.CantMoveMap
        )
        {
            Prompts.Notice(T_MB_MESSAGE_TELEPORTSCROLL_ERROR);
        }
        else
        {
            return true;
        }
        return false;
    }
}
