using Core;
using Core.Analytics;

namespace Veltrane;

/// <summary>What the player keeps across the main game and every event.</summary>
public class SharedSaveData
{
    public UserSavedData UserSavedData = new();
    public Dictionary<string, CurrencySavedData> CurrencyLookup = [];
    public Dictionary<string, ConditionSavedData> ConditionsLookup = [];
    public FreeOffersSavedData FreeOffersSavedData = new();

    /// <summary>Made on first use by <see cref="AnalyticsSaveData.Instance"/>.</summary>
    public AnalyticsSaveData? AnalyticsSavedData;

    /// <summary>Carried along for the server, like the two retry flags below; the game never sets them.</summary>
    public string? ActualEventSegment;
    public bool AccountPendingDeletion;
    public bool UnlockedEvents;
    public bool MainSilentRetryUsed;
    public bool EventSilentRetryUsed;

    /// <summary>The committed-player milestone has been reported to the attribution service.</summary>
    public bool CommittedPlayerLoggedAF;
    public bool NameChangeIntroShown;
    public bool FreeNameChangeUsed;

    /// <summary>The server forbids this player to change names.</summary>
    public bool NameChangeRevoked;

    /// <summary>The tutorial has pointed the player to the social screen.</summary>
    public bool FacebookFTUESeen;
    public bool GamePassMapIntroSeen;
    public bool GamePassIntroSeen;

    /// <summary>Id of the event calendar item whose pop-up was last shown.</summary>
    public string LastSeenEventPopUpID = "";
    public Dictionary<string, EventSettingsSavedData> EventSettingsLookup = [];
    public RatingPromptSaveData RatingPromptSaveData = new();
    public SocialSaveData SocialSaveData = new();
    public NotificationPromptSaveData NotificationPromptSaveData = new();
    public TopicsSubscribedSaveData TopicsSubscribedSaveData = new();
    public CollectionsSaveData CollectionsSaveData = new();
    public DailyPacksSaveData DailyPacksSaveData = new();

    /// <summary>Whether it is still news to the player that one can choose a name, and true.</summary>
    public bool IsNameStillToOffer() => !NameChangeIntroShown && !FreeNameChangeUsed && !NameChangeRevoked;

    /// <summary>
    /// Forgets the account. What was unlocked and how often a rating was asked for stay. Nothing calls it, so a new field needs no line here.
    /// </summary>
    public void Cleanup()
    {
        UserSavedData = null!;
        FreeOffersSavedData = null!;
        AnalyticsSavedData = null;
        ActualEventSegment = null;
        SocialSaveData = null!;
        NotificationPromptSaveData = null!;
        TopicsSubscribedSaveData = null!;
        CollectionsSaveData = null!;
        CurrencyLookup.Clear();
        ConditionsLookup.Clear();
        EventSettingsLookup.Clear();
        AccountPendingDeletion = false;
        MainSilentRetryUsed = false;
        EventSilentRetryUsed = false;
        CommittedPlayerLoggedAF = false;
        NameChangeIntroShown = false;
        FreeNameChangeUsed = false;
        NameChangeRevoked = false;
        FacebookFTUESeen = false;
        GamePassMapIntroSeen = false;
        GamePassIntroSeen = false;
        LastSeenEventPopUpID = "";
    }
}
