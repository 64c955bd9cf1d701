/*
 * Checks the authored data by reading each database twice: file by file, so that one mistake
 * doesn't hide the others, and then as a whole. The constructor does all the work and leaves its
 * findings in _problems, which Problems returns without repeats. It fills _databases first,
 * because ids, rules and references are looked up across contents. Then CheckIds, CheckRules and
 * CheckLooks test what a type can't express, while Follow and FollowValue call each other to walk
 * down a record's fields by reflection and let the attributes on them decide what is looked up.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Core.Json;
using Veltrane;

namespace Tests.Model.Content;

/// <summary>Reads all authored data and finds what leads nowhere: ids, slots, phrases, art and templates that don't exist.</summary>
public sealed class ContentCheck
{
    // What a record needs and leaves out stays null, also where it begins empty.
    private static readonly JsonSerializerOptions Form = new(JsonForms.Authored)
    {
        TypeInfoResolver = JsonForms.Authored.TypeInfoResolver!.WithAddedModifier(info =>
        {
            // Runs after the constructor and before the JSON fills the object, so a needed field
            // that is still null afterwards was left out of the file. Follow reports it then.
            if (info.CreateObject is { } create) info.CreateObject = () => WithoutNeeded(create());
        }),
    };

    private readonly List<string> _problems = [];
    /// <summary>
    /// Must be complete before the first lookup: VisibleFrom and SlotsOf search it, and a database
    /// not yet in it would make good references look broken.
    /// </summary>
    private readonly List<Database> _databases = [];
    private readonly string[]? _phrases;

    private ContentCheck(AuthoredData data, string[]? phrases)
    {
        _phrases = phrases;
        // Starts with every file and loses the record files of each database. The database.json
        // files stay in, so they are followed at the end too, like files that belong to no
        // database.
        var alone = data.Files.ToHashSet();
        foreach (var key in data.Databases)
        {
            var files = data.Files.Where(file => file.StartsWith($"data/{key}/", StringComparison.Ordinal)).ToLookup(file => file.EndsWith("/database.json"));
            alone.ExceptWith(files[false]);
            // Only a database.json that gives exactly one record counts. If it can't be read, the
            // list is empty and the database is left out with its records; Load below still goes
            // over the key.
            if (Read(files[true]) is [var database]) _databases.Add(new Database(database.Asset.GetType(), Read(files[false])));
            // What is wrong with single files is known by now; this finds what is wrong with them together.
            Try(() => data.Load<IDataAsset>(key));
        }
        foreach (var database in _databases)
        {
            CheckIds(database);
            foreach (var entity in database.Entities) CheckRules(entity, database);
            foreach (var record in database.Records) Follow(record.Asset, record, database);
            // An event sets only what it changes.
            if (database.Kind == typeof(VisualDataDatabase)) CheckLooks(database);
        }
        foreach (var record in Read(alone)) Follow(record.Asset, record, null);

        // A file that fails adds its problem and counts as having no records, and the next one is
        // still read.
        List<AuthoredRecord> Read(IEnumerable<string> files) => [.. files.SelectMany(file => Try(() => data.ReadFile(file, Form)) ?? [])];
    }

    /// <summary>One line for each problem, beginning with its file.</summary>
    /// <param name="phrases">The keys that there are, in lower case; without them, nobody looks for phrases.</param>
    public static List<string> Problems(AuthoredData data, string[]? phrases = null) => [.. new ContentCheck(data, phrases)._problems.Distinct()];

    /// <summary>
    /// Empties the needed fields of a new object and goes on into its inline objects, which must
    /// already exist when their owner has been made. Changes the object it is given and returns it
    /// for CreateObject.
    /// </summary>
    private static object WithoutNeeded(object made)
    {
        foreach (var field in FieldContract.FieldsOf(made.GetType()))
        {
            if (field.IsDefined(typeof(NeededAttribute))) field.SetValue(made, null);
            else if (field.IsDefined(typeof(InlineAttribute))) WithoutNeeded(field.GetValue(made)!);
        }
        return made;
    }

    /// <summary>
    /// Turns a DataException into a problem and null. Any other exception passes through and ends
    /// the check.
    /// </summary>
    private T? Try<T>(Func<T> read) where T : class
    {
        try
        {
            return read();
        }
        catch (DataException mistake)
        {
            _problems.Add(mistake.Message);
            return null;
        }
    }

    private void CheckIds(Database database)
    {
        // Type and id together make the key, so records of two types may share an id. However many
        // share both, there is one line, placed at the last and pointing to the first.
        foreach (var same in database.Entities.GroupBy(entity => (entity.Asset.GetType(), entity.Id)).Where(group => group.Count() > 1))
            _problems.Add($"{same.Last().Record.Place}: there is another {Name(same.Key.Item1)} \"{same.Key.Id}\" in {same.First().Record.Place}");
        foreach (var entity in database.Entities)
        {
            if (string.IsNullOrEmpty(entity.Id)) _problems.Add($"{entity.Record.Place}: the record has no id");
            if (entity.Is(typeof(IStageData))) CheckStageId(entity.Id, entity.Record);
            if (entity.Data is IGeneratorBalanceData { rampingCoefficient: <= 1 })
                _problems.Add($"{entity.Record.Place}: rampingCoefficient: at 1 or less the player's cash buys units without end");
            if (entity.Data is IUnlockableData { defaultAvailable: false } unlockable) CheckStageId(unlockable.availableStageId, entity.Record);
        }
    }

    /// <summary>What reads well and still goes wrong in play.</summary>
    private void CheckRules(Entity entity, Database database)
    {
        // Only the first case that fits runs, so data that fits two is checked by the upper one
        // alone.
        switch (entity.Data)
        {
            case AscensionRewardData rewards:
                // The stage is over when it pays.
                foreach (var id in rewards.ascensionRewardGroups.SelectMany(group => group.rewardIds))
                    if (VisibleFrom(database).Any(other => other.Id == id && other.Data is RandomRarityCurrencyRewardData or IDynamicRangeRewardData))
                        _problems.Add($"{entity.Record.Place}: \"{id}\" can't be paid after the end of a stage: put it into a crate");
                break;
            // Matches an empty currencyId, not null. A goal that collects any upgradeable currency
            // may leave it empty.
            case IGoalData { currencyId: "" } and (CollectCurrencyGoalData or SpendCurrencyGoalData or GetUpgradesForSpecificCurrencyGoalData)
                and not CollectUpgradeableCurrencyGoalData { any: true }:
                _problems.Add($"{entity.Record.Place}: the goal names no currency");
                break;
            case IStageData stage:
                foreach (var id in stage.goalDataSequences.SelectMany(slot => slot.goalIds))
                    if (VisibleFrom(database).Any(other => other.Id == id && HasNoWords(other.Data)))
                        _problems.Add($"{entity.Record.Place}: \"{id}\" can't be put into words on the screen: no day can have it");
                // Counts the goals of all slots together. One slot with one goal and
                // numberOfGoalsRequired 2 gives 1 < 2, which is reported.
                int goals = stage.goalDataSequences.Sum(slot => slot.goalIds.Length);
                // An event has no evening to wait for.
                if (!string.IsNullOrEmpty(stage.ascensionRewardId) && goals < stage.numberOfGoalsRequired)
                    _problems.Add($"{entity.Record.Place}: numberOfGoalsRequired: the day has only {goals} goals, and would never end");
                break;
            case GachaRewardData { cardCountOverride: > 0 } crate:
                // The most a crate can give: each slot counts its richest items, as many as it
                // picks. Items of up to 3, 2 and 1 cards with two picks make 3 + 2 = 5. A total
                // below cardCountOverride is reported just like one above it.
                double cards = crate.gachaSlots.Sum(slot => slot.GachaItems.Select(item => MostCards(item.rewardId, database)).OrderDescending().Take(slot.GachaItemPickCount).Sum());
                if (cards != crate.cardCountOverride)
                    _problems.Add($"{entity.Record.Place}: cardCountOverride: the crate holds up to {cards} cards");
                break;
            case IModifierCategoryData { operation: not (ModifierOperator.PLUS or ModifierOperator.MULTIPLY) and var operation }:
                _problems.Add($"{entity.Record.Place}: operation: \"{operation}\" is neither \"+\" nor \"*\"");
                break;
            // Compares the number of options with all stores, also those that VisibleFrom would
            // hide. The store meets itself too, without effect, as its list isn't longer than
            // itself.
            case IStoreData store:
                // All contents share the store's screen.
                if (_databases.SelectMany(other => other.Entities).Any(other => other.Data is IStoreData { SkipTimeOptions: var options } && options.Length > store.SkipTimeOptions.Length))
                    _problems.Add($"{entity.Record.Place}: skipTimeOptions: another content has more: each needs all of StoreScreen.xml's timeSkipCurrencies, in their order");
                break;
            case IEventSettingsData settings:
                foreach (var same in settings.currencyRewards.CountBy(pair => pair.rewardCurrencyId).Where(same => same.Value > 1))
                    _problems.Add($"{entity.Record.Place}: two exchanges pay {same.Key}: the first would pay twice");
                break;
        }
    }

    /// <summary>
    /// The upper limit of a reward, as far as it consists of cards. A currency reward counts only
    /// when its currency is upgradeable, so that arm has to come before the general one. An id
    /// without a range reward counts 0.
    /// </summary>
    private double MostCards(string rewardId, Database database) =>
        VisibleFrom(database).Select(entity => entity.Data).OfType<IRangeRewardData>().FirstOrDefault(reward => reward.id == rewardId) switch
        {
            CurrencyRewardData reward when !VisibleFrom(database).Any(entity => entity.Id == reward.currencyId && entity.Data is IUpgradeableCurrencyData) => 0,
            { } reward => reward.max,
            null => 0,
        };

    // The season pass has its own words for these.
    private static bool HasNoWords(object? goal) => goal
        is BuyTimedCurrencyGoalData or UseTimeSkipGoalData or WatchRewardAdsGoalData or CollectFromRepeaterGoalData
        or CompleteGoalsTypeGoalData or CompleteMilestonesTypeGoalData
        or ICardTypeGoalData { CurrencyType: CurrencyType.CardCollector };

    // The number of a stage is read from there.
    private void CheckStageId(string? id, AuthoredRecord record)
    {
        // Null and anything shorter than three characters fail as well. "town_001" passes;
        // "town_day1" ends in "ay1" and doesn't.
        if (id is not [.., >= '0' and <= '9', >= '0' and <= '9', >= '0' and <= '9'])
            _problems.Add($"{record.Place}: the stage id \"{id}\" doesn't end in three digits");
    }

    /// <summary>Finds looks without a picture or a name that most others of their kind have.</summary>
    private void CheckLooks(Database database)
    {
        foreach (var kind in database.Records.GroupBy(record => record.Asset.GetType()))
        {
            var looks = kind.Key.GetProperty(nameof(CurrencyVisualDataAsset.VisualData))!;
            foreach (var field in FieldContract.FieldsOf(looks.PropertyType))
            {
                // A field that holds neither text nor a name gives null for all records. Then all
                // are lacking, and the majority test below drops the field.
                AuthoredRecord[] lacking = [.. kind.Where(record => string.IsNullOrEmpty(NameIn(field.GetValue(looks.GetValue(record.Asset)))))];
                // One of three is reported, as 1 * 2 < 3. One of two isn't, and a kind with a
                // single record never is.
                if (lacking.Length * 2 < kind.Count()) Array.ForEach(lacking, record => Report(record, field, "it has none, and most others of its kind do"));
            }
        }
    }

    /// <summary>Looks at every field of a record and of the records in it.</summary>
    private void Follow(object owner, AuthoredRecord record, Database? database)
    {
        if (owner is IModifierData { affectAll: false, modifiableId: null or "" })
            _problems.Add($"{record.Place}: a modifier names neither a modifiableId nor affectAll, and would change nothing");
        foreach (var field in FieldContract.FieldsOf(owner.GetType()))
        {
            var value = field.GetValue(owner);
            // Reads the nullable annotation of the field at run time. The checks below still run
            // on the null but find nothing to look up, so there is no second line for it.
            if (value is null && new NullabilityInfoContext().Create(field).ReadState == NullabilityState.NotNull) Report(record, field, "it needs one");
            if (field.GetCustomAttribute<GuidReferenceAttribute>() is { } reference)
            {
                // A string isn't an IEnumerable<string>, so a single id is wrapped into a list of
                // one. An empty id means no reference. An id that exists only under another type
                // counts as missing.
                foreach (var id in value as IEnumerable<string> ?? [value as string ?? ""])
                    if (id != "" && !VisibleFrom(database).Any(entity => entity.Id == id && reference.types.Any(entity.Is) && !reference.excludes.Any(entity.Is)))
                        Report(record, field, $"there is no {string.Join(" or ", reference.types.Select(Name))} \"{id}\"");
            }
            else if (field.IsDefined(typeof(PhraseAttribute)))
            {
                // Text with a space in it is taken as written out, not as a key. Without a list of
                // phrases the comparison is null == false, which is false, so nothing is reported.
                if (value?.ToString() is { Length: > 0 } key && !key.Contains(' ') && _phrases?.Contains(key.ToLowerInvariant()) == false)
                    Report(record, field, $"no table in content/text has \"{key}\"");
            }
            else if (field.GetCustomAttribute<VisualDataSlotAttribute>() is { } slot)
            {
                if (!SlotsOf(slot.Type).Contains((int)value!)) Report(record, field, $"{slot.Type} has no visuals in slot {value}");
            }
            else
            {
                // A string would be walked character by character, so it stays whole. A null
                // becomes a list with one null, which FollowValue passes over.
                foreach (var item in value is IEnumerable items and not string ? items.Cast<object?>() : [value]) FollowValue(item, record, field, database);
            }
        }
    }

    private void FollowValue(object? value, AuthoredRecord record, FieldInfo field, Database? database)
    {
        var type = value?.GetType();
        if (type is not { IsPrimitive: false, IsEnum: false } || value is string) return;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Named<>))
        {
            var wanted = type.GetGenericArguments()[0];
            if (NameIn(value) is { Length: > 0 } name && !Assets.Has(wanted, name))
                Report(record, field, $"there is no {wanted.Name} \"{name}\"");
        }
        else if (type.Assembly == typeof(AuthoredData).Assembly)
        {
            // Only types from the assembly of the authored data are walked into, which ends the
            // walk at framework types. The outer record is passed on, so problems deep inside
            // carry its place. No visited objects are remembered, so records have to form a tree.
            Follow(value!, record, database);
        }
    }

    /// <summary>The text, or the name of an asset.</summary>
    private static string? NameIn(object? value) => value as string ?? value?.GetType().GetProperty(nameof(Named<object>.Name))?.GetValue(value) as string;

    private void Report(AuthoredRecord record, FieldInfo field, string problem) =>
        _problems.Add($"{record.Place}: {field.Name.TrimStart('_')}: {problem}");

    /// <summary>A content sees itself and what is shared; shared data may speak of any content.</summary>
    private IEnumerable<Entity> VisibleFrom(Database? database) => _databases
        .Where(other => database == null || other == database || other.Kind == typeof(SharedEntitiesDatabase) || database.Kind == typeof(SharedEntitiesDatabase))
        .SelectMany(other => other.Entities);

    // An event can only change slots that the main game has.
    private IEnumerable<int> SlotsOf(VisualDataSlotType type) => _databases
        .Where(database => database.Kind == typeof(VisualDataDatabase))
        .SelectMany(database => database.Records)
        .Where(record => record.Asset.GetType() == VisualsOf(type))
        .Select(record => ((IHasSlot)record.Asset).slot);

    /// <summary>
    /// Types not named here count as currency looks, and so would a new one until it gets its own
    /// arm.
    /// </summary>
    private static Type VisualsOf(VisualDataSlotType type) => type switch
    {
        VisualDataSlotType.Generator => typeof(GeneratorVisualDataAsset),
        VisualDataSlotType.Character => typeof(CharacterVisualDataAsset),
        VisualDataSlotType.Cooler => typeof(CoolerVisualDataAsset),
        VisualDataSlotType.Modifier => typeof(ModifierCategoryVisualDataAsset),
        VisualDataSlotType.Stage => typeof(StageVisualDataAsset),
        VisualDataSlotType.Rarity => typeof(RarityVisualDataAsset),
        VisualDataSlotType.Collector => typeof(CollectorVisualDataAsset),
        _ => typeof(CurrencyVisualDataAsset),
    };

    /// <summary>
    /// An interface IRewardData becomes RewardData, and a class TagDataAsset becomes TagData.
    /// </summary>
    private static string Name(Type type) =>
        (type is { IsInterface: true, Name: ['I', ..] } ? type.Name[1..] : type.Name) is var name && name.EndsWith("Asset") ? name[..^5] : name;

    /// <summary>
    /// Kind is the type of the record in database.json. Equality compares the lists by reference,
    /// so two events of the same kind remain different databases in VisibleFrom.
    /// </summary>
    private sealed record Database(Type Kind, List<AuthoredRecord> Records)
    {
        public List<Entity> Entities { get; } =
            [.. Records.Where(record => record.Asset is IGuidReferenceableAsset).Select(record => new Entity((IGuidReferenceableAsset)record.Asset, record))];
    }

    private sealed record Entity(IGuidReferenceableAsset Asset, AuthoredRecord Record)
    {
        public string? Id => Asset.id;

        /// <summary>
        /// Fetched by name, since the type of the data differs from asset to asset. The class of
        /// each entity must have a public Data property.
        /// </summary>
        public object? Data => Asset.GetType().GetProperty("Data")!.GetValue(Asset);

        public bool Is(Type type) => type.IsInstanceOfType(Data);
    }
}
