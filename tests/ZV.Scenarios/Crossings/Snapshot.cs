using System.Collections;
using System.Globalization;
using System.Linq.Expressions;
using System.Reflection;
using System.Text.RegularExpressions;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// All that a hero and its account own, as values by their path: what the game holds, and what the server answers.
/// </summary>
internal sealed partial class Snapshot
{
    /// <summary>
    /// A number of seconds that pass only while the hero is played, as it is for a few in each crossing.
    /// </summary>
    private const string PlayTime = "ReqGetEventConnectedTimeInfo[1]";

    private readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);
    private readonly HashSet<object> _around = new(ReferenceEqualityComparer.Instance);
    private readonly DateTime _taken = Time.LocalNow;

    [GeneratedRegex("(Info|Infos|List|Data|Datas|Heroes)(_OneDay)?$")]
    private static partial Regex Asking { get; }

    /// <summary>A number of seconds.</summary>
    [GeneratedRegex(
        @"(Remain\w*(Time|Sec)\w*|^ReqGetMyGuildDonateInfo\[1\]|^Req_GuildQuestList\[1\]|^ReqGetEventShopInfo\[0\].*Second)$"
    )]
    private static partial Regex CountingDown { get; }

    /// <summary>
    /// What nobody owns: the moment and the place, badges, and the lobby's and the strangers' records.
    /// </summary>
    [GeneratedRegex(
        @"(?i)(timer|timeCheck\w*|elapsedTime|chargeRemainTime|received\w*Time|updateTime|lastRefresh\w*|lastPlay\w*|reminder_cooltime_groups\[0\]|prvBattlePower|createUnixTime"
            + @"|margin\w*|unitIdx|ZoneZParamID|\.HP|applyRemainTime|banner\w*|newBadge|db_data\.RemainTime|SellLimitValue2)$"
            + @"|^Me\.(RankContainer|BossEventContainer|CurrentAccountData|AccountDataList|AccountHeroDictionary|CurrentHeroList|LastZone"
            + @"|ShopDataContainer|TotalCharacter|EventContainer\.eventBanner|GuildContainer\.list|GuildWarContainer|QuestContainer\.priority)"
            + @"|^ReqCostDatas.*CostSet|ConnectedTime_NextTime$|^Stats\..*BattlePower"
    )]
    private static partial Regex Passing { get; }

    /// <summary>Tells the elements of a list apart.</summary>
    [GeneratedRegex("(ZParamID|EventID|Index|Type|Param|PageNum|Order|HeroName|GuildName|SlotIdx|HeroIdx|HIDX)$")]
    private static partial Regex Naming { get; }

    /// <summary>
    /// Asks the server every question that needs no more than an answer, and opens the shops and the Storage.
    /// </summary>
    public static Snapshot Take(Player player)
    {
        Dictionary<string, object?[]> answers = [];
        // Some answers are as the hero was when last kept.
        OfflineAccount.KeepHeroInPlay();

        foreach (var question in typeof(IGameSender).GetMethods().Where(IsQuestion))
            question.Invoke(
                Server,
                [
                    .. question
                        .GetParameters()
                        .Select(slot => Catch(slot.ParameterType, told => answers[question.Name] = told)),
                ]
            );
        Server.ReqGetShopGoodsList(
            [.. Design.GetAllData_ShopGoods().Values.Select(row => row.TabIndex).Distinct()],
            (_, goods, _) => answers["Shops"] = [goods]
        );
        Logic.WareHouse.RequestItemListInWarehouse(null);
        player.Wait(0.5f);

        Snapshot snapshot = new();
        snapshot.Add("Me", Me);
        snapshot.Add("Stats", MyHero!.getStat());
        snapshot.Add("PowerStats", MyHero.GetStatForBattlePower());
        snapshot.Add("Buffs", MyHero.getBuffManager().getAllBuff().Select(buff => buff.Property.Name).Order());
        foreach (var (question, told) in answers)
            snapshot.Add(question, told);
        return snapshot;
    }

    /// <summary>
    /// The paths that have another value there. A clock that has run out meanwhile is still the same.
    /// </summary>
    public List<string> ChangesTo(Snapshot later) =>
        [.. _values.Keys.Union(later._values.Keys).Where(path => !IsKept(path, later)).Order(StringComparer.Ordinal)];

    public bool IsKept(string path, Snapshot later) =>
        (_values.GetValueOrDefault(path), later._values.GetValueOrDefault(path)) switch
        {
            (Clock clock, null) => clock.End <= later._taken,
            var (now, then) => Equals(now, then),
        };

    public string Tell(string path, Snapshot later) =>
        $"{path}: {_values.GetValueOrDefault(path, "-")} > {later._values.GetValueOrDefault(path, "-")}";

    /// <summary>The friends are told at each entry, and to ask again would put right what the game holds.</summary>
    private static bool IsQuestion(MethodInfo request) =>
        Asking.IsMatch(request.Name)
        && request.Name != nameof(IGameSender.ReqGetFriendInfo)
        && request.GetParameters() is [_, ..] parameters
        && parameters.All(parameter => parameter.ParameterType.IsSubclassOf(typeof(Delegate)));

    private static Delegate Catch(Type callback, Action<object?[]> told)
    {
        var parameters = callback
            .GetMethod("Invoke")!
            .GetParameters()
            .Select(parameter => Expression.Parameter(parameter.ParameterType))
            .ToArray();
        var values = parameters.Select(parameter => Expression.Convert(parameter, typeof(object)));
        var call = Expression.Invoke(Expression.Constant(told), Expression.NewArrayInit(typeof(object), values));
        return Expression.Lambda(callback, call, parameters).Compile();
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type is null || type == typeof(object) ? [] : [.. FieldsOf(type.BaseType), .. type.GetFields(Member.Declared)];

    private static string PlainNameOf(FieldInfo field) =>
        field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name.TrimStart('_');

    private static bool IsRecord(object? value) =>
        value is not null && !IsSimple(value) && !value.GetType().Name.StartsWith("Data_");

    private static bool IsSimple(object value) => IsSimpleType(value.GetType());

    private static bool IsSimpleType(Type type) => type.IsValueType || type == typeof(string);

    /// <summary>What it is, so that neither a list's order nor the number that an item has got matters.</summary>
    private static string KeyOf(object? element, int place)
    {
        if (element is null or IEnumerable || IsSimple(element))
            return $"{place}";

        var fields = FieldsOf(element.GetType()).ToList();
        var names = fields.FindAll(field => Naming.IsMatch(PlainNameOf(field)) && IsSimpleType(field.FieldType));
        return names.Count > 0 ? string.Join(' ', names.Select(field => field.GetValue(element)))
            : fields.Select(field => field.GetValue(element)).FirstOrDefault(IsRecord) is { } inner
                ? KeyOf(inner, place)
            : $"{place}";
    }

    private void Add(string path, object? value)
    {
        if (value is null or Delegate or Type or Unit or EngineObject or WeakReference || Passing.IsMatch(path))
            return;

        if (value is DateTime time)
        {
            AddClock(path, time);
        }
        else if (path == PlayTime)
        {
            _values[path] = new Clock(DateTime.UnixEpoch.AddSeconds((int)value), Tolerance: 90);
        }
        else if (value is int or long or float && CountingDown.IsMatch(path))
        {
            AddClock(path, Time.LocalNow.AddSeconds(Convert.ToDouble(value)));
        }
        else if (IsSimple(value))
        {
            _values[path] = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        }
        else if (IsRecord(value) && _around.Add(value))
        {
            AddParts(path, value);
            _around.Remove(value);
        }
    }

    private void AddClock(string path, DateTime end)
    {
        if (end > _taken)
            _values[path] = new Clock(end);
    }

    private void AddParts(string path, object value)
    {
        if (value is IDictionary entries)
            foreach (DictionaryEntry entry in entries)
                Add($"{path}[{entry.Key}]", entry.Value);
        else if (value is IEnumerable elements)
            foreach (
                var kind in elements.Cast<object?>().Index().GroupBy(element => KeyOf(element.Item, element.Index))
            )
            foreach (var (twin, (_, element)) in kind.Index())
                Add($"{path}[{kind.Key}{(twin > 0 ? $"#{twin}" : "")}]", element);
        else
            foreach (var field in FieldsOf(value.GetType()))
                Add($"{path}.{PlainNameOf(field)}", field.GetValue(value));
    }

    /// <summary>
    /// When something ends. Counting down to it does not change it, though loading a map can hold the count up a
    /// little.
    /// </summary>
    private readonly record struct Clock(DateTime End, int Tolerance = 10)
    {
        public bool Equals(Clock other) => (End - other.End).Duration().TotalSeconds < Tolerance;

        public override int GetHashCode() => 0;

        public override string ToString() => $"{End:s}";
    }
}
