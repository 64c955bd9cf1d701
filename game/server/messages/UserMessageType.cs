using Core;
using UI;
using Veltrane;

namespace Server;

public enum UserMessageResult
{
    /// <summary>It has taken effect.</summary>
    Processed = 0,

    /// <summary>Not yet: the server tells it again.</summary>
    Pending = 1,
}

/// <summary>What a message says, read from its JSON text, and what follows from it.</summary>
public abstract class UserMessageType
{
    protected static Task<UserMessageResult> Processed { get; } = Task.FromResult(UserMessageResult.Processed);

    protected static Task<UserMessageResult> Pending { get; } = Task.FromResult(UserMessageResult.Pending);

    public virtual Task<UserMessageResult> Process(DependencyContainer dependencies) => Pending;

    /// <summary>Pays without the dialogs that new cards would open.</summary>
    protected static void Quietly(ScreenManager screens, Action pay)
    {
        screens.preventUpgradeableModals = true;
        try
        {
            pay();
        }
        finally
        {
            screens.preventUpgradeableModals = false;
        }
    }

    /// <summary>False for a currency that the loaded content doesn't have.</summary>
    protected static bool TryAdd(ICurrencyManager currencies, string currencyId, double amount, string source, SprayVisuals visuals) =>
        currencies.CurrencyExists(currencyId) && currencies.TryAddCurrencyAmount(currencyId, amount, source, default, visuals, ParticleCount.Default);
}
