/*
 * Checks how StaticDataManager files records by type and id, and what it announces on the bus. The
 * constructor wires a real bus to the manager and collects reported errors and added ids in two
 * lists, which the tests compare in order. The nested types give one record several types to be
 * found by: its own class, IThing and IStaticData.
 */
using Veltrane;

namespace Tests.Model.Content;

public class StaticDataManagerTests
{
    private readonly ActionManager _bus;
    private readonly StaticDataManager _staticData;
    private readonly List<string> _reported = [];
    private readonly List<string> _added = [];

    public StaticDataManagerTests()
    {
        // The bus takes its events and actions from these pools, so a type that a test sends or
        // expects needs a factory here.
        var pools = new EventPools();
        pools.AddEventToPool(() => new ExceptionEvent());
        pools.AddEventToPool(() => new StaticDataAddedEvent());
        pools.AddEventToPool(() => new ClearContentAction());
        _bus = new ActionManager(pools);
        // Both listeners are in place before Load, so nothing the manager sends from then on is
        // missed.
        _bus.SubscribeEventListener<ExceptionEvent>(error => _reported.Add(error.exception!.Message));
        _bus.SubscribeEventListener<StaticDataAddedEvent>(added => _added.AddRange(added.data.Select(record => record.id)));
        _staticData = new StaticDataManager(_bus);
        _staticData.Load();
    }

    [Fact]
    public void A_record_is_found_by_the_type_it_was_added_as_and_by_its_interfaces_but_not_by_base_classes()
    {
        _staticData.AddData(new Special("a"));
        // The type argument decides, not the object: "b" is a Special but is filed under IThing
        // and IStaticData only.
        _staticData.AddData<IThing>(new Special("b"));

        Assert.Equal(["a"], _staticData.GetAllData<Special>().Select(record => record.id));
        Assert.Equal(["a", "b"], _staticData.GetAllData<IThing>().Select(record => record.id));
        Assert.Equal(["a", "b"], _staticData.GetAllData<IStaticData>().Select(record => record.id));
        Assert.False(_staticData.HasData<Thing>("a"));
        Assert.True(_staticData.HasData<Special>("a"));
    }

    [Fact]
    public void The_first_record_of_an_id_wins_type_by_type_while_the_event_carries_both()
    {
        var plain = new Thing("same");
        var special = new Special("same");
        _staticData.AddDataCollection([plain, new Thing("same"), new Thing("other")]);
        // IThing already has a "same" from the collection, so this record is filed under Special
        // alone. The event still lists it, as it does the duplicate Thing.
        _staticData.AddData(special);

        Assert.Same(plain, _staticData.GetData<Thing>("same"));
        Assert.Same(plain, _staticData.GetData<IThing>("same"));
        Assert.Same(special, _staticData.GetData<Special>("same"));
        Assert.Equal(["same", "same", "other", "same"], _added);
        Assert.Equal(["other"], _staticData.GetData<IThing>(thing => thing.id != "same").Select(thing => thing.id));
    }

    [Fact]
    public void A_miss_is_reported_and_gives_null()
    {
        Assert.Null(_staticData.GetData<Thing>("a"));
        // No Thing has been added yet, so even an empty list of ids is a miss, and its message
        // ends after "ids ".
        Assert.Null(_staticData.GetDataForIds<Thing>([]));
        _staticData.AddData(new Thing("a"));
        Assert.Null(_staticData.GetData<Thing>("b"));
        // One missing id makes the whole result null, although "a" is there.
        Assert.Null(_staticData.GetDataForIds<Thing>(["a", "b"]));

        var type = typeof(Thing).FullName;
        Assert.Equal(
            [
                $"Data type: {type} not found with id a",
                $"Data type: {type} not found with ids ",
                $"Data id: {type} not found with id b",
                $"Data type: {type} not found with ids a, b",
            ],
            _reported);
        // Now that the type is known, an empty list of ids gives an empty result. Queries for all
        // records or by a predicate give an empty result even for an unknown type, so the count of
        // reports stays at four.
        Assert.Empty(_staticData.GetDataForIds<Thing>([])!);
        Assert.Empty(_staticData.GetAllData<Special>());
        Assert.Empty(_staticData.GetData<Special>(_ => true));
        Assert.Equal(4, _reported.Count);
    }

    [Fact]
    public void Clearing_the_content_forgets_everything_until_data_is_added_again()
    {
        _staticData.AddData(new Thing("a"));
        // The action has run by the time QueueAction returns, as the next line relies on.
        _bus.QueueAction(_bus.GetAction<ClearContentAction>());
        Assert.False(_staticData.HasData<Thing>("a"));

        var later = new Thing("a");
        _staticData.AddData(later);
        Assert.Same(later, _staticData.GetData<IThing>("a"));
    }

    private interface IThing : IStaticData;

    private class Thing(string id) : IThing
    {
        public string id { get; } = id;

        public bool isContentSpecific => false;
    }

    private sealed class Special(string id) : Thing(id);
}
