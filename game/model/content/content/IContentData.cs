namespace Veltrane;

public interface IContentData : IStaticData
{
    /// <summary>The cash that businesses pay out.</summary>
    string GameCurrencyId { get; }

    /// <summary>The currency that card upgrades cost.</summary>
    string SoftCurrencyId { get; }

    /// <summary>What the player gets once, when the content starts.</summary>
    CurrencyAmount[] startingCurrencyAmounts { get; }

    ContentExtendedData ContentExtendedData { get; }

    /// <summary>In play order.</summary>
    string[] StageIds { get; }

    /// <summary>The last playable stage when the remote configuration names none.</summary>
    int DefaultMaxStageIndex { get; }

    string[] CollectorEntityIds { get; }

    /// <summary>The shortest wait between two trade offers, in seconds.</summary>
    float TradeCooldownMin { get; }

    float TradeCooldownMax { get; }

    string[] TradeDataIds { get; }

    /// <summary>The timed reward behind the rewarded videos.</summary>
    string TimedVideoRewardId { get; }

    string TimedRewardId { get; }

    /// <summary>The timed reward behind the store's free crate.</summary>
    string TimedStoreRewardId { get; }

    /// <summary>The boost that a multiplier video grants.</summary>
    string MultiplierVideoTimedBoostId { get; }

    string BankConfigurationId { get; }

    /// <summary>The content's record in its own branch of the save.</summary>
    ContentSavedData LoadSave();
}
