using Shared;

namespace ZV.UI;

/// <summary>A reward on the bar of claimed missions.</summary>
public sealed class OnedayRewardSlot : Behaviour
{
    private const string FX_FORE = "FX_UI_Daily_02";
    private const string FX_BACK = "FX_UI_Daily_03";
    private const string FX_REWARD = "FX_UI_Daily_Reward";

    private ItemSlot _slot = null!;
    private Transform _fxParent = null!;

    public void SetRewardSlot(AchievementInfo? info)
    {
        Clear();
        this.SetShown(info is not null);
        if (info is null)
            return;

        WinOnedayMission.ShowReward(_slot, info);
        _slot.SetCustom(info.State == AchievementState.Received);
        _slot.SetDimmed(info.State == AchievementState.Received);
        if (info.State != AchievementState.Completed)
            return;

        AddEffect(FX_FORE, 5);
        AddEffect(FX_BACK, InterfaceEffect.Behind);
        _slot.SetCallbackWhenTouch(_ =>
            WinOnedayMission.Claim(
                info,
                showPopup: true,
                () =>
                {
                    WinOnedayMission.EndClaim();
                    this.OrNull()?.AddEffect(FX_REWARD, 10);
                }
            )
        );
    }

    public void Clear()
    {
        _slot.EmptySlot();
        _fxParent.DestroyChildren();
    }

    private void AddEffect(string path, int queueOffset) =>
        new InterfaceEffect(path, queueOffset).Show(_slot.GetFrameSprite(), parent: _fxParent);
}
