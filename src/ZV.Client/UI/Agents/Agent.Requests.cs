namespace ZV.UI;

// Sending the agent out, and collecting.
public sealed partial class Agent
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _btnRequest.OnTap(() =>
            Prompts.Ask(T_MB_KIKIASSIST_TITLE_REQUEST, T_MB_KIKIASSIST_DESC_REQUEST.Text(_labelName.Text), _Request)
        );
        _btnAdditionalRequest.OnTap(_OnTouchBtnAdditionalRequest);
        _touchArea.OnTap(_OnTouchArea, offset: false);
    }

    private int _GetAdditionalRequestCost() => ServicePrices.ForAgent(Window.GetActiveAgentsCount()).Money;

    private void Redraw() => WorldScreen.IfOpen<WinAgent>()?.UpdateUI(false);

    private void _Request() => Logic.Agent.ReqStartAgent(this, Redraw);

    private void _OnTouchBtnAdditionalRequest()
    {
        var fee = ServicePrices.ForAgent(Window.GetActiveAgentsCount());
        Prompts.AskPrice(
            T_KIKIASSIST_TITLE_ADDITIONAL_REQUEST,
            T_KIKIASSIST_DESC_ADDITIONAL_REQUEST.Text(Utility.GetCostName(fee.Currency)),
            fee,
            _Request
        );
    }

    private void _OnTouchArea()
    {
        var state = GetState();
        if (state == State.Ready)
            Logger.error("키키지원단 시작상태 오류 : {0}", state);
        else if (state == State.Stage_0)
            Prompts.Notice(T_KIKIASSIST_TITLE_CANTGET, T_KIKIASSIST_DESC_CANTGET);
        else
            Prompts.Ask(
                T_KIKIASSIST_TITLE_REWARD,
                state == State.Stage_3
                    ? T_KIKIASSIST_DESC_REWARD.Text()
                    : T_KIKIASSIST_DESC_REWARD_UNDERTIME.Text(
                        SecondsOf(RowAt(1))[state - State.Stage_1] / TimeSpan.SecondsPerHour
                    ),
                () => Logic.Agent.ReqRewardAgent(this, Redraw)
            );
    }
}
