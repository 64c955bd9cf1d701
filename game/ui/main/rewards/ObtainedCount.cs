using Core;
using Veltrane;

namespace UI;

/// <summary>Keeps a label saying how many currencies of a tag the player has obtained, of those that there were when it was made.</summary>
public sealed class ObtainedCount(string tagOrRarityId, Label display)
{
    private readonly ICurrency[] _currencies = Services.Resolve<ICurrencyManager>().GetAllCurrenciesOfTagOrRarity(tagOrRarityId);

    private static DependencyContainer Services => PexilLoader.Instance.DependencyContainer!;

    public void ShowWhileEnabled(Component owner)
    {
        Show();
        owner.ListenWhileEnabled<CurrencyObtainedEvent>(Services.Resolve<IActionManager>(), _ => Show());
    }

    private void Show() => display.Text = $"{_currencies.Count(currency => currency.obtained)}/{_currencies.Length}";
}
