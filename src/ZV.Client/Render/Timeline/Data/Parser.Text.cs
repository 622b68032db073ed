/*
 * Reads the text form of a timeline one line at a time, as a small state machine. Read checks the
 * header and version, then _extract splits each line into _key and _value, and Obey acts on them.
 * The open track, event and parameter are held in fields between lines, and each is handed to its
 * owner only by its own end line. Order therefore matters: a parameter's type comes before its
 * values, and a text comes before the hash made from it.
 */
using System.Globalization;

namespace ZV.Timeline;

public static partial class Parser
{
    /// <summary>One reading of the text form, whose lines are "key:value".</summary>
    private sealed class TextForm(
        TextReader reader,
        System? system,
        Action<string, Track>? trackParsed,
        Func<string, int>? typeOf
    )
    {
        private const string End = "TimelineEnd";

        private static readonly char[] _padding = ['(', ')', ' ', '\t'];

        private string _key = "";
        private string _value = "";
        private Track? _track;
        private Event? _event;
        private ParamInfo? _parameter;
        /// <summary>
        /// Zero means that no hash is waiting.
        /// </summary>
        private int _pendingHash;

        private Track OpenTrack => _track ?? throw new InvalidDataException($"'{_key}' stands outside a track.");

        private int Integer => int.Parse(_value, CultureInfo.InvariantCulture);

        public bool Read()
        {
            if (reader.ReadLine()?.TrimStart('\uFEFF') != TXT_HEADER)
                return false;

            _extract(NextLine());
            // The global:: prefix is needed because plain System names the timeline's own class
            // here.
            if (global::System.Version.Parse(_value) != System.VERSION)
                return false;

            system?.LastestHandle = 0;
            // The end mark is compared with the raw line, before any trimming, so it must stand
            // without indentation.
            for (var line = NextLine(); line != End; line = NextLine())
            {
                _extract(line);
                Obey();
            }
            return true;
        }

        private string NextLine() =>
            reader.ReadLine() ?? throw new InvalidDataException($"The timeline lacks its '{End}'.");

        /// <summary>
        /// A line without a colon, such as "TrackEnd", replaces only the key. Trimming also takes a
        /// bracket off the end: "Value:(1, 2, 3)" leaves "(1, 2, 3" as the value, and Components
        /// removes the other bracket.
        /// </summary>
        private void _extract(string line) =>
            (_key, _value) = line.Trim(_padding).Split(':') switch
            {
                [var key] => (key, _value),
                [var key, var value] => (key, value),
                _ => (_key, _value),
            };

        private void Obey()
        {
            switch (_key)
            {
                case "Track":
                    _track = new Track { Name = _value };
                    break;
                case "TotalFrame":
                    OpenTrack.FrameCount = Integer;
                    break;
                case "Event":
                    BeginEvent();
                    break;
                case "Frame":
                    _event?.Frame = Integer;
                    break;
                case "Param":
                    BeginParameter();
                    break;
                case "ValueType":
                    _parameter?.Type = _value;
                    break;
                // The type picks the parser, so ValueType must already have been read; for an
                // unknown type the value is dropped. Each Value line adds one entry, which is how
                // a string array gets its elements.
                case "Value" when _parameter is not null && ParseValue(_parameter.Type) is { } value:
                    _parameter.Values.Add(ValueConverter.Encode(value));
                    break;
                case "ParamEnd" when _parameter is not null:
                    _event?.setParam(_parameter);
                    _parameter = null;
                    break;
                case "EventEnd" when _event is not null:
                    _track?.addEvent(_event);
                    _event = null;
                    break;
                case "TrackEnd":
                    var finished = OpenTrack;
                    // The finished track goes to the system first, then to the callback, and
                    // either may be absent.
                    system?.addTrack(finished.Name, finished);
                    trackParsed?.Invoke(finished.Name, finished);
                    _track = null;
                    break;
            }
        }

        private void BeginEvent()
        {
            // An unknown class leaves _event null, so the lines up to its EventEnd have no effect
            // and reading goes on. Without a system each handle is -1, and the track then keeps
            // the events in file order.
            _event = Create(_value);
            if (_event is null)
                Logger.warn(CreationFailure, _value);
            else
                (_event.Handle, _event.Type) = (
                    system is null ? -1 : system.LastestHandle++,
                    typeOf?.Invoke(_event.Name) ?? -1
                );
        }

        /// <summary>"Hash_X" takes the hash of the text X, whatever the file says.</summary>
        private void BeginParameter()
        {
            _parameter = new ParamInfo { Name = _value };
            // "Hash_BoneName" looks up BoneName on the open event and hashes the text it holds at
            // this moment, so that parameter's ParamEnd must have come earlier.
            _pendingHash =
                _value.Split('_') is ["Hash", var source, ..]
                && _event?.GetParam(source) is { Type: "System.String" } text
                    ? DummyBoneCollection.HashOf((string)ValueConverter.Decode(typeof(string), text.Values[0]))
                    : 0;
        }

        private object? ParseValue(string type) =>
            type switch
            {
                "System.Int32" => TakeInteger(),
                "System.Single" => Utility.FloatParse(_value),
                "System.Boolean" => bool.Parse(_value),
                "System.String" or "System.String[]" => _value,
                "System.Numerics.Vector3" => Components(3, nameof(Vector3)) is { } v ? new Vector3(v) : Vector3.Zero,
                "System.Numerics.Quaternion" => Components(4, nameof(Quaternion)) is { } q
                    ? new Vector4(q).AsQuaternion()
                    : Quaternion.Identity,
                _ => null,
            };

        private int TakeInteger()
        {
            // A waiting hash replaces the file's number, which is then not even parsed. It is
            // cleared so that it serves one value only.
            var value = _pendingHash != 0 ? _pendingHash : Integer;
            _pendingHash = 0;
            return value;
        }

        private float[]? Components(int count, string typeName)
        {
            // Surplus pieces are ignored, so "1,2,3,4" read as a Vector3 gives 1, 2, 3. Empty
            // pieces do not count: "1,,3" has two and fails. The caller then uses zero or the
            // identity instead of throwing.
            var pieces = _value.Trim(_padding).Split(',', StringSplitOptions.RemoveEmptyEntries);
            if (pieces.Length >= count)
                return Array.ConvertAll(pieces[..count], Utility.FloatParse);

            Logger.error("Timeline parsing error : '{0}' {1} 값이 이상함.!!", _value, typeName);
            return null;
        }
    }
}
