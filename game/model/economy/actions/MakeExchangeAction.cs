/*
 * Trades in three steps: Load stores both amounts, Do takes the input from the player and pays out
 * the output, and OnReturnToPool drops both so that the pooled action holds on to neither.
 */
using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>Trades an amount of one currency for an amount of another.</summary>
public class MakeExchangeAction(ICurrencyManager currencyManager) : ExchangeEvent, IAction
{
    private const string Source = "exchange";

    public override Type[] dispatchAs => DispatchAs<MakeExchangeAction>.Own;

    public ICurrencyManager currencyManager { get; } = currencyManager;

    public void Load(CurrencyAmount input, CurrencyAmount output)
    {
        inputAmount = input;
        outputAmount = output;
    }

    public void Do()
    {
        // The price goes first, so if the removal throws, nothing has been paid out.
        currencyManager.RemoveCurrencyAmount(inputAmount.currencyId, inputAmount.currencyAmount, Source);
        currencyManager.AddCurrencyAmount(
            outputAmount.currencyId, outputAmount.currencyAmount, Source, Vector2.Zero, SprayVisuals.Enabled, ParticleCount.Default);
    }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        inputAmount = null!;
        outputAmount = null!;
    }
}
