using System.Collections;
using UI.Modals;
using Veltrane;

namespace Core;

// Dialogs that open by themselves when something happens in the model.
public partial class ScreenManager
{
    private void BindToActions()
    {
        if (_dependencyContainer?.TryResolveNullable<ActionLayer>() is not { } actions) return;
        actions.OnCurrencyUnlocked += OnCurrencyUnlocked;
        actions.OnCurrencyUpgraded += OnCurrencyUpgraded;
        actions.OnOfferwallClosedEvent += OnOfferwallClosed;
    }

    private void UnbindFromActions()
    {
        if (_dependencyContainer?.TryResolveNullable<ActionLayer>() is not { } actions) return;
        actions.OnCurrencyUnlocked -= OnCurrencyUnlocked;
        actions.OnCurrencyUpgraded -= OnCurrencyUpgraded;
        actions.OnOfferwallClosedEvent -= OnOfferwallClosed;
    }

    private void OnCurrencyUnlocked(CurrencyObtainedEvent obtained)
    {
        if (preventUpgradeableModals || obtained.asUpgradeableCurrency is not { } card) return;
        switch (card.currencyData.CurrencyType)
        {
            case CurrencyType.CardCollector:
                ShowModal<NewCollectorModal>(forceToTopOfQueue: false)?.Initialize(card);
                break;
            // The characters that a content starts with need no introduction.
            case CurrencyType.CardCharacter when obtained.source != "starting_currency":
                ShowModal<NewCharacterModal>(forceToTopOfQueue: false)?.Initialize(card);
                break;
        }
    }

    private void OnCurrencyUpgraded(IUpgradeableCurrency card)
    {
        switch (card.currencyData.CurrencyType)
        {
            case CurrencyType.CardCharacter:
                ShowModal<CharacterUpgradeSuccessModal>(forceToTopOfQueue: false)?.Initialize(card);
                break;
            case CurrencyType.CardBusiness:
                ShowModal<GeneralUpgradeSuccessModal>(forceToTopOfQueue: false)?.Initialize(card, showMainScreenUpgradeAnimation: true);
                break;
        }
    }

    private void OnOfferwallClosed(OfferwallClosedEvent closed)
    {
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return null;
            ShowModal<OffersPendingModal>(forceToTopOfQueue: true);
        }
    }
}
