/*
 * Tests how AuthoredData builds a database from files in memory and how a database hands its
 * records to a StaticDataManager. NewStaticData listens on the bus and writes down each id as it
 * is added, so the tests can compare the order.
 */
using Veltrane;

namespace Tests.Model.Content;

public class EntitiesDatabaseTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so files added by one test aren't there in the
    /// next.
    /// </summary>
    private readonly Dictionary<string, string> _files = new() { ["data/town/database.json"] = """{ "kind": "MainEntitiesDatabase" }""" };

    [Fact]
    public void Records_find_their_lists_from_any_file_and_load_in_the_lists_order()
    {
        using var host = new GameHost();
        // Nothing here has the id "rare", and loading works all the same: finding broken
        // references is left to ContentCheck.
        _files["data/town/a.json"] = """
            [
              // Written first, loaded last.
              { "kind": "TradeData", "id": "swap", "inputCurrencyTagId": "rare", "inputAmount": 3 },
              { "kind": "TagData", "id": "fish" },
            ]
            """;
        _files["data/town/days/001.json"] = """{ "kind": "TagData", "id": "bread" }""";
        var order = new List<string>();
        var staticData = NewStaticData(order);

        new AuthoredData(new ContentPack(_files)).Load<IStaticDataDatabase>("town").Load(staticData);

        // Tags come before trades although the trade is written first. Within the tags, a.json
        // comes before days/001.json.
        Assert.Equal(["fish", "bread", "swap"], order);
        Assert.Equal(3, staticData.GetData<TradeData>("swap")!.inputAmount);
        Assert.Equal(["fish", "bread"], staticData.GetAllData<ITagData>().Select(tag => tag.id));
    }

    [Fact]
    public void A_record_that_the_database_has_no_list_for_is_an_error_with_its_place()
    {
        _files["data/town/a.json"] = """
            [
              { "kind": "TagData", "id": "fish" },
              { "kind": "MainEntitiesDatabase" }
            ]
            """;
        var mistake = Assert.Throws<DataException>(() => new AuthoredData(new ContentPack(_files)).Load<IStaticDataDatabase>("town"));
        // The record stands on the third line, counting the bracket.
        Assert.StartsWith("data/town/a.json(3): ", mistake.Message);
    }

    [Fact]
    public void Missing_lists_and_entries_are_reported_and_the_rest_is_loaded()
    {
        using var host = new GameHost();
        host.Expect("Could not find data asset");
        var warnings = new List<string>();
        Log.Written += line => warnings.Add(line.Text);
        var order = new List<string>();

        new TwoLists().Load(NewStaticData(order));

        Assert.Equal(["after the gap"], order);
        Assert.Contains($"Trying to load null data ({typeof(IRarityData).FullName})", warnings);
    }

    private static StaticDataManager NewStaticData(List<string> order)
    {
        var pools = new EventPools();
        pools.AddEventToPool(() => new StaticDataAddedEvent());
        pools.AddEventToPool(() => new ExceptionEvent());
        var bus = new ActionManager(pools);
        // Single also demands that each event carries exactly one record.
        bus.SubscribeEventListener<StaticDataAddedEvent>(added => order.Add(added.data.Single().id));
        return new StaticDataManager(bus);
    }

    private sealed class TwoLists : EntitiesDatabase
    {
        public override void Load(IStaticDataManager staticDataManager)
        {
            // Nothing has filled the lists of the base class, which gives the warning about null
            // data. Then comes a list with a gap, whose second entry must still arrive.
            base.Load(staticDataManager);
            AddStaticData<ITagData>([null, new NamedTag()]);
        }
    }

    private sealed class NamedTag : StaticDataAsset<TagData, ITagData>
    {
        public NamedTag() => _data = new TagData("after the gap");
    }
}
