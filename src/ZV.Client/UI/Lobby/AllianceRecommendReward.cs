/*
 * Fills a panel with the item of a fixed post entry and shows a tooltip when that item is touched.
 * Init looks up the post and its item; SetOpenUICallback stores what should follow, and Close,
 * reached by the confirm button, Enter or the back key, hides the panel and runs it.
 */
namespace ZV.UI;

/// <summary>Shows the gift for joining the recommended realm.</summary>
public sealed class AllianceRecommendReward : Component
{
    public ItemSlot RewardItem = null!;
    public Label RewardItemName = null!;
    public SceneObject ConfirmButton = null!;
    public RecommendRewardToolTip ToolTip = null!;

    private Action? _OpenUICallback;

    public void Init()
    {
        // If the post or its item is missing, the error is logged and the slot, the name and the
        // touch action stay as they were.
        if (Design.GetData_PostInfo(_ID_PostInfo.Post_RecommendUnion) is not { } post)
        {
            Logger.error("추천 연맹 보상 데이터를 얻어올 수 없습니다. ID : Post_RecommendUnion");
            return;
        }

        if (Design.GetData_Item(post.ItemID) is not { } item)
        {
            Logger.error("추천 연맹 보상 아이템 데이터를 얻어올 수 없습니다. ID : Post_RecommendUnion");
            return;
        }

        RewardItem.SetInfo(item.ID, post.ItemAmount);
        RewardItemName.Text = Names.Item(item.ID);
        RewardItem.SetCallbackWhenTouch(_ =>
        {
            ToolTip.SetShown(true);
            ToolTip.SetPotionSimpleInfo(item);
            ToolTip.SetMode();
        });
    }

    /// <summary>It runs once, when the panel closes.</summary>
    public void SetOpenUICallback(Action? callback) => _OpenUICallback = callback;

    /// <summary>The back key: it closes the tooltip, else the panel, and else is left to the caller.</summary>
    public void CheckAllianceRecommendUI(Action? callback)
    {
        // The tooltip is tested first, so with both open one press closes only the tooltip and the
        // next closes the panel.
        if (ToolTip.SceneObject.ActiveInHierarchy)
        {
            ToolTip.SetShown(false);
            Manager.Instance.LowerShield();
        }
        else if (this.IsShown())
        {
            Close();
        }
        else
        {
            callback?.Invoke();
        }
    }

    protected override void OnCreate() => ConfirmButton.OnTap(Close).AnswerTo(Key.Enter);

    private void Close()
    {
        this.SetShown(false);
        // Passed by reference so that the field can be emptied as it runs; a second Close then has
        // nothing to call.
        OneShot.Run(ref _OpenUICallback);
    }
}
