using System.Globalization;
using System.Numerics;
using Core;
using Localization;
using Server;
using UI;
using Veltrane;

namespace MobileConsole;

/// <summary>Gives the player any amount of a currency or card that the <see cref="GiveItemDatabase"/> names.</summary>
public static class GiveCommand
{
    public static readonly ConsoleCommandInfo Info = new("Give", "Gives the player a particular item", "Give <item> <amount>");

    /// <summary>To be called whenever the game's services are made anew.</summary>
    public static void Initialize(DependencyContainer dependencyContainer)
    {
        State state = ProcessState.Of<State>();
        if (AuthoredData.Game.Exists(GiveItemDatabase.Key)) state.ItemDatabase ??= AuthoredData.Game.Load<GiveItemDatabase>(GiveItemDatabase.Key);
        else Debug.LogError("No ItemDatabase was found...");
        state.EntityStats = dependencyContainer.Resolve<EntityStats>();
    }

    public static void Execute(string[] args)
    {
        if (ProcessState.Of<State>() is not { ItemDatabase: { } items, EntityStats: { } stats }) MobileConsoleHandler.LogMessage("The game hasn't loaded yet");
        else if (args is []) RefuseName();
        else if (args[0] is "?" or "help") MobileConsoleHandler.LogMessage($"Give Item List:\n{items}");
        else if (args is [_]) RefuseAmount();
        else Give(stats, items.GetItem(args[0], out _), args[1]);
    }

    private static void Give(EntityStats stats, string currencyId, string amountText)
    {
        if (currencyId == "")
        {
            RefuseName();
        }
        else if (!double.TryParse(amountText, NumberStyles.Float, Translator.DeviceCulture, out double amount) || !double.IsFinite(amount))
        {
            RefuseAmount();
        }
        else
        {
            stats.AddCurrencyAmount(currencyId, amount, "console", Vector2.Zero, SprayVisuals.Enabled, ParticleCount.Default);
            UserService.Instance.UserSaver.RequestSave(immediately: true, critical: false).DoNotAwait();
        }
    }

    private static void RefuseName()
    {
        MobileConsoleHandler.LogMessage("Invalid item name");
        MobileConsoleHandler.LogMessage("Type 'give ?' for a list of valid names");
    }

    private static void RefuseAmount() => MobileConsoleHandler.LogMessage("Invalid amount");

    private sealed class State
    {
        public GiveItemDatabase? ItemDatabase;
        public EntityStats? EntityStats;
    }
}
