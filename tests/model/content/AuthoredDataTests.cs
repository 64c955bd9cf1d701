using Veltrane;

namespace Tests.Model.Content;

public class AuthoredDataTests
{
    [Fact]
    public void Mistakes_name_their_file_and_line()
    {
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
        Fails("""
            [
              { "kind": "TradeData", "id": "t" },
              {
                "kind": "TradeData",
                "id": [1]
              }
            ]
            """, "(5)", "id");
        Fails("[]", "", "one record");
    }
}
