using Core;
using Veltrane;

namespace UI;

/// <summary>Keeps a label saying how many currencies of a tag the player has obtained, of those that there were when it was made.</summary>
public sealed class ObtainedCount(string tagOrRarityId, Label display)
{
    private readonly ICurrency[] _currencies = Services.Resolve<ICurrencyManager>().GetAllCurrenciesOfTagOrRarity(tagOrRarityId);
    private readonly Subscriptions _subscriptions = new();

    private static DependencyContainer Services => PexilLoader.Instance.DependencyContainer!;

    public void Start()
    {
        Show();
        _subscriptions.Add<CurrencyObtainedEvent>(Services.Resolve<IActionManager>(), _ => Show());
    }

    public void Stop() => _subscriptions.Clear();

    private void Show() => display.Text = $"{_currencies.Count(currency => currency.obtained)}/{_currencies.Length}";
}
