/*
 * Queues won rewards and shows them one at a time at the animator's pace. AddItems fills the queue
 * and tells the animator its length; each PlayNextReward shows one item and sends it off through
 * the action manager, or triggers Close once the queue is empty. Completed ends the effect.
 * OnEnabled looks up the managers, so it must have run before AddItems.
 */
using System.Numerics;
using Core;
using Localization;
using Veltrane;
using Vuxo.Audio;

namespace UI;

/// <summary>Shows rewards one after the other where they were won, and lets each fly to its counter. Its clips set the pace.</summary>
public class RewardEffect : Component
{
    private static readonly int RewardCount = Animator.Id("RewardCount");
    private static readonly int Close = Animator.Id("Close");

    [Authored]
    private Label _amountDisplay = null!;

    [Authored]
    private Picture _badgeDisplay = null!;

    [Authored]
    private Animator _animator = null!;

    [Authored(Optional = true)]
    private bool _destroyOnComplete;

    [Authored(Optional = true)]
    private string soundSpawnEffect = "";

    /// <summary>Those that haven't flown yet.</summary>
    private readonly Queue<RewardDisplayItem> _displayItems = [];
    private ICurrencyManager _currencyManager = null!;
    private IActionManager _actionManager = null!;

    /// <summary>The last amount is shown first.</summary>
    public void AddItems(CurrencyAmount[]? amounts, string source)
    {
        if (amounts is null)
        {
            Debug.LogError("Amounts null!");
            return;
        }
        Sounds.PlaySound(soundSpawnEffect);
        // An entry with an empty id is logged and one whose currency isn't found is skipped
        // silently; the others are still queued.
        for (int i = amounts.Length - 1; i >= 0; i--)
        {
            if (string.IsNullOrEmpty(amounts[i].currencyId))
                Debug.LogError($"Reward amount at index {i} null!");
            else if (_currencyManager.GetCurrency(amounts[i].currencyId) is { } currency)
                _displayItems.Enqueue(new RewardDisplayItem(currency, currency.GetVisuals()?.IconReward, amounts[i].currencyAmount, source));
        }
        // Counts what is waiting, including items left from an earlier call.
        _animator.SetInt(RewardCount, _displayItems.Count);
    }

    public void PlayNextReward()
    {
        if (!_displayItems.TryDequeue(out RewardDisplayItem item))
        {
            _animator.SetTrigger(Close);
            return;
        }
        // Types other than the two plain currencies are shown as a number of pieces: 5 becomes
        // "x5".
        bool isCard = item.displayCurrency.currencyData.CurrencyType is not (CurrencyType.Currency or CurrencyType.EventCurrency);
        _badgeDisplay.Sprite = item.displaySprite;
        _amountDisplay.Text = (isCard ? "x" : "") + Translator.AbbreviateNumberShortClean(item.displayAmount);
        // Set after the dequeue, so it tells what is still to come: with three queued, the first
        // call sets 2.
        _animator.SetInt(RewardCount, _displayItems.Count);
        Spray(item);
    }

    /// <summary>
    /// Empties the queue without spraying, which is why OnDisabled sprays the remaining items
    /// before it calls this.
    /// </summary>
    public void Completed()
    {
        _displayItems.Clear();
        if (_destroyOnComplete) Object.Destroy();
    }

    protected override void OnEnabled()
    {
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        _currencyManager = services.Resolve<ICurrencyManager>();
        _actionManager = services.Resolve<IActionManager>();
    }

    /// <summary>
    /// Rewards whose turn hasn't come when the effect is cut short are still sent off.
    /// </summary>
    protected override void OnDisabled()
    {
        while (_displayItems.TryDequeue(out RewardDisplayItem item)) Spray(item);
        Completed();
    }

    /// <summary>
    /// The flight starts at the amount label.
    /// </summary>
    private void Spray(RewardDisplayItem item) =>
        _actionManager.Spray(item.displayCurrency, item.displayAmount, item.source, _amountDisplay.Node.Position.AsVector2());
}

/// <summary>
/// Holds all that showing and spraying one reward needs; the sprite is null when the currency has
/// no visuals.
/// </summary>
public readonly record struct RewardDisplayItem(ICurrency displayCurrency, Sprite? displaySprite, double displayAmount, string source);
