/*
 * Adds each starting amount of a content to the player's currencies and then marks the save as
 * started. Load must set the content before Do runs.
 */
using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>Gives the player what a content starts with.</summary>
public class NewContentAction(ICurrencyManager currencyManager) : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<NewContentAction>.Own;

    public IContent content { get; private set; } = null!;

    public void Load(IContent content) => this.content = content;

    public void Do()
    {
        foreach (CurrencyAmount amount in content.contentData.startingCurrencyAmounts)
        {
            currencyManager.AddCurrencyAmount(
                amount.currencyId, amount.currencyAmount, "starting_currency", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
        }

        // Set after the amounts are added; LoadContentAction reads it to decide whether to queue
        // this action.
        content.contentSavedData.hasStarted = true;
    }

    public override void OnReturnToPool() => content = null!;
}
