using Veltrane;

namespace MobileConsole;

/// <summary>The names under which the console gives currencies and cards.</summary>
public class GiveItemDatabase : IDataAsset
{
    public const string Key = "GiveItemDatabase";

    public List<GiveItem> CurrencyGiveItems = [];
    public List<GiveItem> UpgradeCardGiveItems = [];

    private Lookup? _lookup;

    public enum ItemType
    {
        None = 0,
        Currency = 1,
        UpgradeCard = 2,
    }

    /// <summary>The id of the item with exactly this name, or an empty text. Currencies go before cards.</summary>
    public string GetItem(string input, out ItemType itemType)
    {
        _lookup ??= new Lookup(IdsByName(CurrencyGiveItems), IdsByName(UpgradeCardGiveItems));
        itemType = _lookup.Currencies.TryGetValue(input, out string? id) ? ItemType.Currency
            : _lookup.Cards.TryGetValue(input, out id) ? ItemType.UpgradeCard
            : ItemType.None;
        return id ?? "";
    }

    public override string ToString() => $"<b>Currencies</b>\n{Lines(CurrencyGiveItems)}<b>Upgrade Cards</b>\n{Lines(UpgradeCardGiveItems)}";

    private static Dictionary<string, string> IdsByName(List<GiveItem> items) => items.ToDictionary(item => item.ItemName, item => item.ItemId);

    private static string Lines(List<GiveItem> items) => string.Concat(items.Select(item => item.ItemName + "\n"));

    public class GiveItem
    {
        public string ItemName = "";
        public string ItemId = "";
    }

    private sealed record Lookup(Dictionary<string, string> Currencies, Dictionary<string, string> Cards);
}
