/*
 * Checks that the player's save survives writing and reading and that its records behave as one
 * tree. Filled builds an object by reflection with a value in each field, so a field added to a
 * record is covered without a change here. The round trip, the search for properties and the
 * search for moments work on such trees, while the last tests use the state that the constructor
 * installs. MomentsAhead walks the written JSON and names the members still ahead of the clock.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Core;
using Core.Analytics;
using Core.Json;
using Features.GamePass;
using Server;
using Veltrane;

namespace Tests.Model.Content;

public sealed class SaveTreeTests : IDisposable
{
    /// <summary>A new moment in the save belongs into <see cref="SavedTimes"/>, unless it follows the calendar or nothing is counted from it.</summary>
    private static readonly string[] AmountsAndDatesOfTheCalendar =
    [
        "amount", "spendAmount", "currencyAmount", "tradeInputCurrencyAmount", "tradeOutputCurrencyAmount", "_eventRewardCurrencyAmounts", "CurrenciesEarned",
        "GameCurrency", "GameCurrencyRate", "EarningsPerSecond", "UntoldEarnings", "UntoldTimeAway",
        "cashPerSecond", "progress", "Progression", "DynamicTargetProgression",
        "attributedInstallCost", "lifetimeAdRevenue",
        "EventSave.EndTimestamp", "EventSave.ContentSavedData.payoutProjection.timeExpired", "MilestoneLookup.completedTime",
        "EventSettingsLookup._milestoneCompletionInfo.completionTime", "NotificationPromptSaveData.DateAccepted", "NotificationPromptSaveData.DateRejected",
        "plotPointSequenceCollectionSaveData._timedCreated", "plotPointSequenceCollectionSaveData._timeModified",
        "DailyPacksSaveData.Date",
    ];

    private readonly GameHost _host = new();
    private readonly PlayerSaveState _state = new();

    /// <summary>
    /// Makes this state the one that PlayerSaveState.Instance returns. Field initialisers run
    /// before the constructor, so the host already exists.
    /// </summary>
    public SaveTreeTests() => ProcessState.Set(_state);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_full_tree_written_read_and_written_again_gives_the_same_bytes()
    {
        var full = (PlayerSaveRoot)Filled(typeof(PlayerSaveRoot));
        // A double cannot hold this number exactly, so its digits are looked for in the text
        // below. The key is one of the two that Filled puts into a map.
        full.SharedSave.EventSettingsLookup["ev31"]._milestoneCompletionInfo![0]!.completionTime = long.MaxValue;
        // Infinity and NaN are not numbers in standard JSON, so the wire form has to carry them in
        // a way of its own.
        full.MainSave.EarningsPerSecond = double.PositiveInfinity;
        full.MainSave.CurrencyLookup["key"].amount = double.NaN;
        // Two options combined, which no single name of the enum covers.
        full.MainSave.CompletedMainPromoTypes = [PromotionData.IconOptions.SweetDeal | PromotionData.IconOptions.GlobalPromo];

        var written = JsonSerializer.Serialize(full, JsonForms.Wire);
        var read = JsonSerializer.Deserialize<PlayerSaveRoot>(written, JsonForms.Wire);

        // The texts are compared rather than the objects: NaN does not equal itself under ==, and
        // a value lost in reading would show as a different text.
        Assert.Equal(written, JsonSerializer.Serialize(read, JsonForms.Wire));
        Assert.Contains("9223372036854775807", written);
        // The backing field of an auto-property has a name that begins with this character. The
        // serialiser may write it escaped, so the escape is turned back before the search.
        Assert.DoesNotContain("<", written.Replace("\\u003C", "<"));
    }

    [Fact]
    public void Reading_drops_unknown_members_keeps_missing_ones_at_their_defaults_and_takes_quoted_numbers()
    {
        // The lower-case "mainsave" is an unknown member too: names are matched by case, or its
        // null could stand in for the real record.
        var root = JsonSerializer.Deserialize<PlayerSaveRoot>("""
            {
              "SerializedVersion": "1",
              "OfAnOlderGame": { "a": [1, 2] },
              "mainsave": null,
              "MainSave": { "CurrencyLookup": { "soft": { "amount": "12.5", "obtained": true } } }
            }
            """, JsonForms.Wire)!;

        Assert.Equal(1, root.SerializedVersion);
        Assert.Equal(12.5, root.MainSave.CurrencyLookup["soft"].amount);
        Assert.Empty(root.MainSave.GeneratorLookup);
        Assert.Empty(root.SharedSave.CollectionsSaveData.CollectionData);
        Assert.Equal(App.Version, root.Version);
    }

    [Fact]
    public void The_wire_form_has_the_declared_names_of_all_fields_and_of_nothing_else()
    {
        // Sequences are compared, so the order of the members is fixed along with their names. The
        // leading underscores belong to the wire form, and renaming such a field would change the
        // save.
        var written = JsonNode.Parse(JsonSerializer.Serialize(new EventSettingsSavedData(["ms1"]), JsonForms.Wire))!.AsObject();

        Assert.Equal(
            ["_milestoneCompletionInfo", "_areRewardsClaimable", "_eventRewardCurrencyAmounts", "_offered", "_rewardsClaimed"],
            written.Select(member => member.Key));
        Assert.Equal(["amount", "available", "obtained", "isNew", "unlocked", "upgradeLevel", "isUnlocked"],
            JsonNode.Parse(JsonSerializer.Serialize(new UpgradeableCurrencySavedData(), JsonForms.Wire))!.AsObject().Select(m => m.Key));
    }

    /// <summary>It would be lost without a word: only fields travel.</summary>
    [Fact]
    public void No_saved_record_and_no_answer_of_the_server_keeps_anything_in_a_property_of_its_own()
    {
        // The season pass reads its answers in its own way.
        var answers = typeof(ServerResponseDataObject).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ServerResponseDataObject)) && type.Namespace != typeof(GamePassUserData).Namespace);
        // Collects the record types met below each root and looks for auto-properties, recognised
        // by their backing field. It is looked up on the declaring type, since a private field of
        // a base class is not found through a derived one. The null test merely lets Filled run
        // inside an expression, so that its records can be used.
        var lost = answers.Prepend(typeof(PlayerSaveRoot))
            .SelectMany(type => Filled(type, out var records) is null ? [] : records)
            .SelectMany(type => type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(property => property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic) != null)
            .Select(property => $"{property.DeclaringType!.Name}.{property.Name}");

        Assert.Empty(lost.Distinct());
    }

    /// <summary>A moment that <see cref="SavedTimes"/> forgets stays a year ahead, and something waits for it that long.</summary>
    [Fact]
    public void Every_moment_in_the_save_follows_a_clock_that_was_a_year_ahead()
    {
        var ahead = TimeSpan.FromDays(365);
        // Each double and long becomes a moment one year ahead, whether or not it is a time.
        // TakeUp then moves the ones it knows within this same tree.
        var root = (PlayerSaveRoot)Filled(typeof(PlayerSaveRoot), out _, Clock.UtcNow + ahead);
        SavedTimes.TakeUp(root);

        // A number above half of NowMs is taken for milliseconds, a smaller one for seconds, and
        // it is reported if it is still ahead. The dot before each exception makes it match whole
        // member names: "amount" covers ".amount" but not ".spendAmount", which is listed
        // separately.
        string[] forgotten = [.. MomentsAhead(JsonSerializer.SerializeToNode(root, JsonForms.Wire), "")
            .Where(path => !AmountsAndDatesOfTheCalendar.Any(end => path.EndsWith($".{end}"))).Distinct()];
        Assert.True(forgotten.Length == 0, "SavedTimes, which only knows numbers, doesn't move\n" + string.Join('\n', forgotten));
    }

    [Fact]
    public void The_save_in_use_follows_the_player_into_an_event_and_back()
    {
        // The index is set in the event's record only. CurrentMilestoneIndex reads the save in
        // use, so it stays 0 until the inEvent flag switches over.
        _state.Root.EventSave.ContentSavedData.milestoneIndex = 3;
        Assert.Same(_state.Root.MainSave, PlayerSaveState.Instance.CurrentSave);
        Assert.Equal(0, _state.CurrentMilestoneIndex);

        _state.Root.SharedSave.UserSavedData.inEvent = true;
        Assert.Same(_state.Root.EventSave, PlayerSaveState.Instance.CurrentSave);
        Assert.Equal(3, _state.CurrentMilestoneIndex);
    }

    [Fact]
    public void Records_made_on_demand_wait_for_the_login_and_then_stay_the_same()
    {
        Assert.Null(OfferwallSaveData.Instance);
        Assert.Null(AnalyticsSaveData.Instance);
        Assert.Null(_state.Root.MainSave.OfferwallSaveData);

        _state.Initialized = true;
        // Even during an event the record lies in the main save, and not in the save in use.
        _state.Root.SharedSave.UserSavedData.inEvent = true;
        // Arguments are evaluated from left to right, so Instance is asked first and can make the
        // record before the field is read. In the other order the field could still be null.
        Assert.Same(OfferwallSaveData.Instance, _state.Root.MainSave.OfferwallSaveData);
        Assert.Same(AnalyticsSaveData.Instance, _state.Root.SharedSave.AnalyticsSavedData);
        // Needed as well, because two nulls would also pass as the same.
        Assert.NotNull(OfferwallSaveData.Instance);

        // Puts another state in place of this one. It has had no login yet, so the record is null
        // again.
        _state.Reset();
        Assert.NotSame(_state, PlayerSaveState.Instance);
        Assert.Null(OfferwallSaveData.Instance);
    }

    /// <summary>The paths of the members that hold one.</summary>
    private static IEnumerable<string> MomentsAhead(JsonNode? node, string path) => node switch
    {
        // In a map of numbers, the map says what they are.
        JsonObject members => members.SelectMany(member => MomentsAhead(member.Value, member.Key is "key" or "ev31" ? path : $"{path}.{member.Key}")),
        JsonArray items => items.SelectMany(item => MomentsAhead(item, path)),
        JsonValue value when value.GetValueKind() == JsonValueKind.Number && value.GetValue<double>() is var number
            && number > (number > TimerUtil.NowMs / 2 ? TimerUtil.NowMs : TimerUtil.Now) => [path],
        // No clock moves a date that is written out.
        JsonValue value when value.TryGetValue(out DateTime _) => [path],
        _ => [],
    };

    private static object Filled(Type type) => Filled(type, out _);

    /// <summary>An object with one entry in every list and map and a value in every field, and all record types met on the way.</summary>
    /// <param name="moment">Stands in every number that could be one: in seconds in those with a fraction, otherwise in milliseconds.</param>
    private static object Filled(Type type, out HashSet<Type> records, DateTime? moment = null)
    {
        // A local function cannot capture an out parameter, so Make adds to the same set through
        // this variable.
        var met = records = [];
        return Make(type);

        object Make(Type wanted)
        {
            // An optional value is filled like its underlying type, or it would stay null and go
            // untested.
            wanted = Nullable.GetUnderlyingType(wanted) ?? wanted;
            // A letter outside ASCII and a quotation mark, both of which have to survive escaping.
            if (wanted == typeof(string)) return "é\"text";
            if (wanted == typeof(bool)) return true;
            // Dates keep their default and ignore the moment. MomentsAhead names a written-out
            // date whatever its value.
            if (wanted == typeof(DateTime) || wanted == typeof(DateTimeOffset)) return Activator.CreateInstance(wanted)!;
            // The second value by magnitude, as the first is often the default and would hide a
            // loss. An enum therefore needs at least two.
            if (wanted.IsEnum) return Enum.GetValues(wanted).GetValue(1)!;
            // These two come before the general case for primitives, which would turn them into 7.
            // An int gets 7 even when a moment is given.
            if (moment is { } time && wanted == typeof(double)) return TimerUtil.ToTimestamp(time);
            if (moment is { } date && wanted == typeof(long)) return TimerUtil.ToTimestampMs(date);
            // Not zero, so that a number lost in reading differs from the default.
            if (wanted.IsPrimitive || wanted == typeof(decimal)) return Convert.ChangeType(7, wanted);
            if (wanted.IsArray)
            {
                var array = Array.CreateInstance(wanted.GetElementType()!, 1);
                array.SetValue(Make(wanted.GetElementType()!), 0);
                return array;
            }
            // Strings, arrays and plain values are dealt with above; what remains needs a
            // parameterless constructor.
            var made = Activator.CreateInstance(wanted)!;
            if (made is IDictionary map)
            {
                // The keys are strings, so a map has to be keyed by string. MomentsAhead leaves
                // both keys out of its paths, which keeps the paths the same for each entry.
                map["key"] = Make(wanted.GetGenericArguments()[1]);
                map["ev31"] = Make(wanted.GetGenericArguments()[1]);
            }
            else if (made is IList list)
            {
                list.Add(Make(wanted.GetGenericArguments()[0]));
            }
            else
            {
                // Only types that are neither map nor list count as records. Make follows their
                // fields to the end, so a record must not contain its own type, directly or
                // through others.
                met.Add(wanted);
                // Overwrites what the constructor has set. FieldsOf decides which fields are
                // filled.
                foreach (var field in FieldContract.FieldsOf(wanted)) field.SetValue(made, Make(field.FieldType));
            }
            return made;
        }
    }
}
