using System.Linq.Expressions;
using System.Reflection;
using ZV.Network;
using ZV.UI;

namespace ZV.Tests;

public sealed class EveryRequestTests : OfflineTest
{
    /// <summary>Nothing waits for these.</summary>
    private static readonly string[] _unanswered =
    [
        nameof(ILoginSender.ReqWriteAccountFlag),
        nameof(ILoginSender.ReqPellquorEventInfo),
        nameof(IContentsSender.ReqGetSvnRevision),
    ];

    [Fact]
    public void NoCallerIsLeftWaiting()
    {
        (Type Role, object Sender)[] senders =
        [
            (typeof(IGameSender), Server),
            (typeof(IContentsSender), Contents),
            (typeof(ILoginSender), Interface.sender<ILoginSender>()),
        ];
        List<string> faults = [];
        foreach (var (role, sender) in senders)
        {
            foreach (var request in role.GetMethods().Where(method => !_unanswered.Contains(method.Name)))
            {
                if (!request.GetParameters().Any(parameter => IsCallback(parameter.ParameterType)))
                    continue;

                if (LeavesWaiting(sender, request))
                    faults.Add($"{request.Name} is never answered");
                // A new matching group is announced on a card, and there is no HUD here to hold one.
                var errors = TakeErrors().Where(error => !error.Contains($"] {nameof(HelperCard_AskIntention)}"));
                faults.AddRange(errors.Select(error => $"{request.Name}: {error}"));
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// A request without a callback is answered to its controller, which needs the world; here it need only be taken
    /// up.
    /// </summary>
    [Fact]
    public void EveryQuestionWithoutCallbackIsTakenUp()
    {
        string[] notices =
        [
            "Req_SafeEscapeHero",
            "Req_GreatBattle_Board",
            "Req_GreatBattle_Result",
            "Req_Infinity_UseFairySkill",
            "ReqPeddlerShopInfo",
        ];
        var dropped = typeof(GameSender_Internal)
            .GetMethods()
            .Where(method => method.Name.StartsWith("Req") && method.DeclaringType == typeof(SilentGameSender));
        Assert.Empty(dropped.Select(method => method.Name).Except(notices));
    }

    private static bool IsCallback(Type type) => type.IsSubclassOf(typeof(Delegate));

    private static object? Argument(Type type, Action called)
    {
        if (!IsCallback(type))
            return type == typeof(string) ? "" : Activator.CreateInstance(type);

        var parameters = type.GetMethod("Invoke")!
            .GetParameters()
            .Select(parameter => Expression.Parameter(parameter.ParameterType));
        return Expression.Lambda(type, Expression.Invoke(Expression.Constant(called)), parameters).Compile();
    }

    private bool LeavesWaiting(object sender, MethodInfo request)
    {
        var answered = false;
        Prompts.BeginWait();
        request.Invoke(
            sender,
            [.. request.GetParameters().Select(parameter => Argument(parameter.ParameterType, () => answered = true))]
        );
        Await();
        return !answered && Manager.Instance.IsWaitingNetworkResponse();
    }
}
