/*
 * Turns the messages of one protocol into C# text with three classes: the ids, a proxy that sends
 * and a stub that receives. Write lays out the frame and fills it with Senders and Receiver for
 * each message. Both go through the arguments in definition order, which is what keeps writing and
 * reading in step on the wire.
 */
namespace ZV.Generators.Protocol;

/// <summary>Writes the ids, the proxy and the stub of one direction of a protocol.</summary>
internal static class ProtocolWriter
{
    /// <summary>Where the records and enumerations that messages carry are defined.</summary>
    public const string RecordNamespace = "Shared";

    public static string Write(string protocol, List<MessageDefinition> messages)
    {
        string Each(Func<MessageDefinition, string> text) => string.Join("\n", messages.Select(text));
        // The constants go into both classes, because the generated senders and receivers each use
        // them unqualified.
        var names =
            Each(m => $"    public const string RmiName_{m.Name} = \"\";")
            + "\n    public const string RmiName_First = \"\";";

        // In this raw string double braces are holes and single braces are generated code. The
        // inserted lines carry their own leading spaces, since the holes stand at the margin.
        return $$"""
            using {{RecordNamespace}};

            namespace {{protocol}};

            /// <summary>The message ids of {{protocol}}.</summary>
            public static class Common
            {
            {{Each(m => $"    public const MessageId {m.Name} = (MessageId){m.Id};")}}
                public static readonly MessageId[] RmiIDList = [{{string.Join(", ", messages.Select(m => m.Name))}}];
            }

            /// <summary>Sends the messages of {{protocol}}.</summary>
            public class Proxy : RmiProxy
            {
            {{names}}
                public override MessageId[] GetRmiIDList() => Common.RmiIDList;
            {{Each(Senders)}}
            }

            /// <summary>Receives the messages of {{protocol}}; a handler that is not assigned answers false.</summary>
            public class Stub : RmiStub
            {
            {{names}}
                public override MessageId[] GetRmiIDList => Common.RmiIDList;
                protected override bool Dispatch(MessageId id, Message message, CallContext context)
                {
                    switch (id)
                    {
            {{Each(m =>
                $"            case Common.{m.Name}: ProcessReceivedMessage_{m.Name}(message, in context); return true;"
            )}}
                        default: return false;
                    }
                }
            {{Each(Receiver)}}
            }

            """;
    }

    /// <summary>
    /// Writes two overloads: the one for a single host wraps it in a collection and calls the one
    /// for many, which builds and sends the message.
    /// </summary>
    private static string Senders(MessageDefinition message)
    {
        // For arguments int x and int y, the parameters are ", int x, int y" and the arguments ",
        // x, y".
        var (name, parameters, arguments) = (message.Name, Parameters(message), Arguments(message));
        return $$"""

                public bool {{name}}(HostId remote, CallContext context{{parameters}}) => {{name}}([remote], context{{arguments}});
                public bool {{name}}(ReadOnlySpan<HostId> remotes, CallContext context{{parameters}})
                {
                    var __m = NewMessage(Common.{{name}}); {{Join(message, a => $"Marshaler.Write(__m, {a.Name}); ")}}
                    return Send(remotes, context, __m, RmiName_{{name}}, Common.{{name}});
                }
            """;
    }

    /// <summary>
    /// Writes the delegate, its default handler and the method that unpacks a message. In the
    /// generated call BeginCall is evaluated first, then the handler, and EndCall receives both
    /// results. Dispatch returns true for a known id whatever the handler answers. The "this."
    /// picks the handler even if an argument has the same name.
    /// </summary>
    private static string Receiver(MessageDefinition message)
    {
        var (name, arguments) = (message.Name, Arguments(message));
        // These values are put into an array just when NotifiesCalls is set, which spares the
        // boxing otherwise.
        var boxed = string.Join(", ", message.Arguments.Select(a => a.Name));
        return $$"""

                public delegate bool {{name}}Delegate(HostId remote, CallContext context{{Parameters(message)}});
                public {{name}}Delegate {{name}} = delegate { return false; };
                private void ProcessReceivedMessage_{{name}}(Message __m, in CallContext context)
                {
                    {{Join(message, a => $"Marshaler.{a.Reader}(__m, out {a.Type} {a.Name}); ")}}
                    EndCall(BeginCall(Common.{{name}}, RmiName_{{name}}, __m, context, NotifiesCalls ? [{{boxed}}] : null), this.{{name}}(context.Sender, context{{arguments}}));
                }
            """;
    }

    /// <summary>
    /// Each entry brings its own leading comma, so a message without arguments adds nothing after
    /// the fixed parameters.
    /// </summary>
    private static string Parameters(MessageDefinition message) => Join(message, a => $", {a.Type} {a.Name}");

    private static string Arguments(MessageDefinition message) => Join(message, a => $", {a.Name}");

    /// <summary>
    /// Adds no separator, so the given text must contain its own.
    /// </summary>
    private static string Join(MessageDefinition message, Func<Field, string> text) =>
        string.Concat(message.Arguments.Select(text));
}
