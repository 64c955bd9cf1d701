/*
 * Looks up the collector that a card belongs to and fills the dialog with its portrait, payout,
 * token and level progress. Initialize keeps the collector in _collector, and CloseModal uses it
 * to lead the player there after closing.
 */
using Core;
using Features.Cards;
using Veltrane;

namespace UI.Modals;

/// <summary>Introduces a collector whose card the player has just got, and leads to it.</summary>
public class NewCollectorModal : CollectorPortraitModal
{
    [Authored]
    private Label _exchangeDisplay = null!;

    [Authored]
    private Slider _levelProgress = null!;

    [Authored]
    private Label _cardCountDisplay = null!;

    [Authored]
    private Label _levelDisplay = null!;

    [Authored(Optional = true)]
    private bool _changeTitleColor, _changeCollectorNameColor;

    private ICollectorEntity? _collector;

    /// <param name="character">The collector's card.</param>
    public void Initialize(IUpgradeableCurrency character)
    {
        base.Initialize();
        _collector = DependencyContainer.Resolve<ICollectorManager>().CollectorOf(character);
        ICurrency token = CurrencyOf(_collector.collectorBalanceData.buyCurrencyId);
        ShowPortrait(character.GetVisuals()!, character);
        SetTheme(character.RarityLooks().Colors, _changeTitleColor, _changeCollectorNameColor);
        ShowCollector(_collector, token, CurrencyOf(_collector.collectorBalanceData.payoutCurrencyId), $" x{_collector.payout}");
        bool isInEvent = DependencyContainer.Resolve<EntityStats>().IsInEvent;
        // Comes after ShowCollector, which fills the stub, so that in an event hiding it has the
        // last word. The exchange rate is left empty for the same case.
        if (isInEvent) _tokenStub.Object.SetActive(false);
        _exchangeDisplay.Text = isInEvent ? "" : CollectorFacts.ExchangeRate(token, character);
        // With no cards held the bar is hidden, but the count below is still written, such as "0 /
        // 5".
        _levelProgress.Object.SetActive(character.Get() > 0);
        _levelProgress.Value = character.levelProgress;
        _cardCountDisplay.Text = $"{character.Get()} / {character.CardsNeeded()}";
        // Levels count from 0 in the data and from 1 for players, so 0 reads as 1.
        _levelDisplay.Text = character.currentLevel.ToStringFromZeroIndexed();
    }

    /// <summary>Closes, and shows where the collector stands.</summary>
    public void CloseModal()
    {
        Close();
        // Without a collector, as before Initialize, closing is all that happens.
        if (_collector is null) return;
        CollectorFacts.ShowInTown(_collector, _screenManager);
    }
}
