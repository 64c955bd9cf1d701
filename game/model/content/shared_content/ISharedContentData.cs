using Localization;

namespace Veltrane;

/// <summary>The ids that the main game and the events share: currencies, placements of videos, rarities, tags and conditions.</summary>
public interface ISharedContentData : IStaticData
{
    /// <summary>Premium currency.</summary>
    string HardCurrencyId { get; }

    /// <summary>Stands in for watching a video.</summary>
    string AdTicketCurrencyId { get; }

    string Timeskip1HourCurrencyId { get; }

    string Timeskip4HourCurrencyId { get; }

    string Timeskip24HourCurrencyId { get; }

    string PayoutRewardedVideoId { get; }

    string TappableRewardedVideoId { get; }

    string MultiplierRewardedVideoId { get; }

    string WelcomeBackBonusRewardedVideoId { get; }

    string OfferwallId { get; }

    string GameCurrencyRarity { get; }

    string SoftCurrencyRarity { get; }

    string HardCurrencyRarity { get; }

    string CharacterRarityLegendary { get; }

    string CharacterRarityEpic { get; }

    string CharacterRarityRare { get; }

    string CharacterRarityCommon { get; }

    string GeneratorRarityCommon { get; }

    string CharacterPowerTag { get; }

    /// <summary>Characters that come from events.</summary>
    string EventRewardTag { get; }

    string CharacterTag { get; }

    string CollectorTag { get; }

    string CollectorTokenTag { get; }

    string GeneratorTag { get; }

    /// <summary>Characters that come from special offers.</summary>
    string SpecialOfferTag { get; }

    /// <summary>Characters that come from the season pass.</summary>
    string GamePassRewardTag { get; }

    /// <summary>The key of the downloadable texts, by which they are released.</summary>
    string TranslationsDocument { get; }

    /// <summary>The path from which the texts are loaded.</summary>
    string TranslationsDocumentPath { get; }

    NumberMapping NumberMapping { get; }

    string CharacterScreenUnlockConditionId { get; }

    string BusinessScreenUnlockConditionId { get; }

    string StoreScreenUnlockConditionId { get; }

    string SocialScreenUnlockConditionId { get; }

    string DroneUnlockConditionId { get; }

    /// <summary>The store's free crate.</summary>
    string TimerTrunkUnlockConditionId { get; }

    string OfferwallUnlockConditionId { get; }

    string AutomateUnlockConditionId { get; }

    string AdvertisingUnlockConditionId { get; }

    string TradesUnlockConditionId { get; }

    string BankUnlockConditionId { get; }

    string BoostUnlockConditionId { get; }

    SharedContentExtendedData SharedContentExtendedData { get; }
}
