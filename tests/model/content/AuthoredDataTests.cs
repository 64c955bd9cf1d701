/*
 * Checks how authored JSON is read: errors must name the file and line, and a record may take its
 * values from another by "like". The texts are put into a ContentPack in memory, then loaded
 * singly by id or, through Read, as a database folder. Line numbers in the expectations count from
 * 1 within the text, so adding a line to a sample moves them.
 */
using Veltrane;

namespace Tests.Model.Content;

public class AuthoredDataTests
{
    [Fact]
    public void Mistakes_name_their_file_and_line()
    {
        // An id of "a" leads to data/a.json. An empty place or reason matches anything, so that
        // part goes unchecked.
        void Fails(string text, string place, string reason)
        {
            var data = new AuthoredData(new ContentPack(new Dictionary<string, string> { ["data/a.json"] = text }));
            var message = Assert.Throws<DataException>(() => data.Load<IDataAsset>("a")).Message;
            Assert.StartsWith("data/a.json" + place, message);
            Assert.Contains(reason, message);
        }

        Fails("""
            {
              "kind": "TradeData",
              "id": "t",
              "inputAmounts": 3
            }
            """, "(4)", "inputAmounts");
        Fails("""
            [
              { "kind": "TradeData", "id": "t" },
              { "kind": "TardeData", "id": "u" }
            ]
            """, "(3)", "TardeData");
        Fails("""{ "kind": "TradeData", "id": 5 }""", "(1)", "id");
        Fails("""{ "id": "t" }""", "(1)", "kind");
        Fails("""
            [
              { "kind": "TradeData", "id": "t" },
              {
                "kind": "TradeData",
                "id": "u" "v"
              }
            ]
            """, "(5)", "");
        // The bad value is on the third line of its record but the fifth of the file, and the
        // file's line is what must be named.
        Fails("""
            [
              { "kind": "TradeData", "id": "t" },
              {
                "kind": "TradeData",
                "id": [1]
              }
            ]
            """, "(5)", "id");
        // An empty list has no record to point at, so only the file is named.
        Fails("[]", "", "one record");
    }

    [Fact]
    public void A_record_that_is_like_another_sets_only_what_differs()
    {
        List<AuthoredRecord> records = Read("""
            [
              { "id": "third", "like": "second", "max": 9 },
              { "kind": "CurrencyRewardData", "id": "first", "currencyId": "first", "min": 2, "max": 3 },
              { "id": "second", "like": "first", "min": 1 }
            ]
            """);

        // Records keep the file's order though "third" builds on "second" and that on "first",
        // both further down. "third" gets min 1 from "second" and sets max 9 itself. The
        // currencyId equalled the id of "first", and it follows the id of each record made from
        // it.
        Assert.Equal([("third", "third", 1, 9), ("first", "first", 2, 3), ("second", "second", 1, 3)],
            records.Select(record => ((CurrencyRewardDataAsset)record.Asset).Data).Cast<CurrencyRewardData>().Select(data => (data.id, data.currencyId, data.min, data.max)));
    }

    [Theory]
    [InlineData("nobody", "doesn't exist")]
    [InlineData("a", "like itself")]
    [InlineData("b", "like itself")]
    public void A_record_that_is_like_nothing_or_like_itself_is_named(string other, string reason)
    {
        string message = Assert.Throws<DataException>(() => Read($$"""
            [
              { "id": "b", "like": "a" },
              { "id": "a", "like": "{{other}}" }
            ]
            """)).Message;

        Assert.StartsWith("data/town/a.json(2): ", message);
        Assert.Contains(reason, message);
    }

    private static List<AuthoredRecord> Read(string text) =>
        new AuthoredData(new ContentPack(new Dictionary<string, string> { ["data/town/a.json"] = text })).ReadDatabase("town");
}
