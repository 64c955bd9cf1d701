/*
 * Creates a reward card in three steps: the currency's type picks a template, the
 * RewardCardVariant found on the new object is filled with what that kind needs, and the
 * RewardCard on the same object gets the amount and marks. Each template therefore has to carry a
 * RewardCard. The milestone switch decides between showing progress and showing the info mark.
 */
using System.Numerics;
using Core;
using Veltrane;

namespace Features.Cards;

/// <summary>Makes the small card that shows a reward, of whichever kind its currency asks for.</summary>
public class RewardCardSpawner : Component
{
    private const string CollectorTokenTag = "shrd_collector_token_tag";

    /// <summary>For lists of things to reach: what isn't reached is grey and locked, the rest has a checkmark.</summary>
    [Authored(Optional = true)]
    private bool _showMilestoneProgress;

    [Authored]
    private Template _businessTemplate = null!;

    [Authored]
    private Template _characterTemplate = null!;

    [Authored]
    private Template _currencyTemplate = null!;

    [Authored]
    private Template _eventCurrencyTemplate = null!;

    [Authored]
    private Template _collectorTemplate = null!;

    [Authored(Optional = true)]
    private Vector3 _spawnScale = Vector3.One;

    /// <summary>
    /// Applies to cards spawned from now on; those already made keep their scale.
    /// </summary>
    public void SetScale(Vector3 scale) => _spawnScale = scale;

    /// <param name="forceMainTheme">Takes the main game's colours also during an event.</param>
    public SceneObject SpawnRewardCard(ICurrency currency, bool unlocked, double currencyAmount, Node parent, bool forceMainTheme)
    {
        bool hasInfo = HasInfo(currency);
        SceneObject face = TemplateFor(currency.currencyData.CurrencyType).Create(parent);
        switch (face.Get<RewardCardVariant>())
        {
            case RewardCardCurrency plain:
                plain.Initialize(currency, currencyAmount, forceMainTheme, hasInfo);
                break;
            case RewardCardCharacter character:
                character.Initialize(currency, unlocked, currencyAmount, forceMainTheme, forceHideNewBadge: false);
                // This has to follow Initialize, which stores the currency for the dialog.
                if (hasInfo) character.EnableInfoModal();
                break;
            case RewardCardBusiness business:
                business.Initialize(currency, unlocked, currencyAmount, forceMainTheme);
                break;
            case RewardCardCollector collector:
                // Collectors take the colours of the moment, whatever the caller passed.
                collector.Initialize(currency, unlocked: true, currencyAmount, forceMainTheme: false);
                break;
            case RewardCardEventCurrency eventCurrency:
                eventCurrency.Initialize(currency, currencyAmount, forceMainTheme);
                break;
        }
        // Replaces the scale the template came with.
        face.Node.LocalScale = _spawnScale;

        RewardCard card = face.Get<RewardCard>()!;
        card.SetRewardAmount(currencyAmount);
        card.SetLocked(!unlocked);
        card.SetShowLocking(_showMilestoneProgress);
        // This mark depends only on whether the currency was ever obtained, so a locked reward can
        // have it too.
        card.ShowNew(!currency.obtained);
        // With progress shown, an unreached reward turns grey and the info mark isn't touched.
        // Otherwise the greyness isn't touched and the mark tells whether a tap opens a dialog.
        if (_showMilestoneProgress) card.SetGrayscale(!unlocked);
        else card.ShowInfo(hasInfo);
        return face;
    }

    /// <summary>
    /// An unsupported type throws before an object is created, so no half-made card is left under
    /// the parent.
    /// </summary>
    private Template TemplateFor(CurrencyType type) => type switch
    {
        CurrencyType.Currency => _currencyTemplate,
        CurrencyType.CardCharacter => _characterTemplate,
        CurrencyType.CardBusiness => _businessTemplate,
        CurrencyType.CardCollector => _collectorTemplate,
        CurrencyType.EventCurrency => _eventCurrencyTemplate,
        _ => throw new ArgumentException("Could not spawn reward card of type " + type),
    };

    /// <summary>
    /// Decides whether a tap explains the reward. A plain currency qualifies if it has the
    /// collector token tag and no event is running; a character qualifies if it isn't obtained yet
    /// and this spawner doesn't show progress. Businesses, collectors and event currencies have no
    /// dialog.
    /// </summary>
    private bool HasInfo(ICurrency currency) => currency.currencyData.CurrencyType switch
    {
        CurrencyType.Currency =>
            currency.ContainsTagOrRarity(CollectorTokenTag) && !PexilLoader.Instance.DependencyContainer!.Resolve<EntityStats>().IsInEvent,
        CurrencyType.CardCharacter => !currency.obtained && !_showMilestoneProgress,
        _ => false,
    };
}
