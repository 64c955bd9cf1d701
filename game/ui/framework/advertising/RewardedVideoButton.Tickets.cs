using Core;
using Core.Analytics;
using Veltrane;
using Vuxo.Audio;

namespace UI.Buttons;

// A ticket stands in for one video. While the player holds any, the button offers those.
public partial class RewardedVideoButton
{
    [Authored]
    private Button _adTicketsButton = null!;

    [Authored]
    private AdTicketState _adTicketUseAndEarnState = null!;

    [Authored]
    private AdTicketState _adTicketUseOnlyState = null!;

    [Authored]
    private AdTicketState _adTicketAddAndEarnState = null!;

    [Authored]
    private AdTicketState _adTicketAddOnlyState = null!;

    [Authored]
    private AdTicketState _adTicketDoitOnlyState = null!;

    [Authored]
    private string _ticketSound = null!;

    private PossibleAdTicketStates _currentAdTicketState = PossibleAdTicketStates.ADTICKETS_USEONLY;
    private int _earnMultiplier = 2;
    private int _frameOfLastTicket;

    public enum PossibleAdTicketStates
    {
        ADTICKETS_ADDONLY = 0,
        ADTICKETS_ADDANDEARN = 1,
        ADTICKETS_DOITONLY = 2,
        ADTICKETS_USEONLY = 3,
        ADTICKETS_USEANDEARN = 4,
    }

    /// <summary>Whether tickets are accepted and the player has any.</summary>
    public bool HasAdTickets => Initialize() && PexilRemoteConfig.Instance.EnableAdTickets && _entityStats.AdTicketsCurrencyAmount > 0;

    /// <summary>The number in the looks that promise earnings.</summary>
    public void SetEarnMultiplier(int multiplier) => _earnMultiplier = multiplier;

    /// <summary>Chooses how tickets are offered, and shows it with their present number.</summary>
    public void SetAdTicketState(PossibleAdTicketStates adTicketState)
    {
        _currentAdTicketState = adTicketState;
        _standardState.SetActive(false);
        foreach (PossibleAdTicketStates state in Enum.GetValues<PossibleAdTicketStates>()) OverlayOf(state).Object.SetActive(false);
        AdTicketState overlay = getAdTicketStateContainer();
        overlay.Object.SetActive(true);
        if (adTicketState is PossibleAdTicketStates.ADTICKETS_ADDANDEARN or PossibleAdTicketStates.ADTICKETS_USEANDEARN)
            overlay.SetEarnMultiplier(_earnMultiplier);
    }

    /// <summary>Says what to show for a video and for a ticket; the button then shows whichever the player can use.</summary>
    public void Offer(string videoText, PossibleAdTicketStates adTicketState)
    {
        SetAdTicketState(adTicketState);
        SetStandardState();
        SetText(videoText);
    }

    public AdTicketState getAdTicketStateContainer() => OverlayOf(_currentAdTicketState);

    private AdTicketState OverlayOf(PossibleAdTicketStates state) => state switch
    {
        PossibleAdTicketStates.ADTICKETS_ADDONLY => _adTicketAddOnlyState,
        PossibleAdTicketStates.ADTICKETS_ADDANDEARN => _adTicketAddAndEarnState,
        PossibleAdTicketStates.ADTICKETS_DOITONLY => _adTicketDoitOnlyState,
        PossibleAdTicketStates.ADTICKETS_USEONLY => _adTicketUseOnlyState,
        _ => _adTicketUseAndEarnState,
    };

    private void ShowAdTickets()
    {
        _standardState.SetActive(false);
        _retryButton.Object.SetActive(false);
        getAdTicketStateContainer().Object.SetActive(true);
        _adTicketsButton.Object.SetActive(true);
        _adTicketsButton.Interactable = true;
    }

    private void OnAdTicketsClick()
    {
        // A dialog that the first ticket closed is still there until the frame ends.
        if (!HasAdTickets || _frameOfLastTicket == GameTime.Frame) return;
        _frameOfLastTicket = GameTime.Frame;
        Sounds.PlaySound(_ticketSound);
        AnalyticsSaveData.Instance?.IncrementAdTickets();
        AnalyticsMediator.Report(platform => platform.OnAdTicketAdView(_placementId));
        _entityStats.RemoveCurrencyAmount(_entityStats.AdTicketCurrencyId!, 1, "Buy_1");
        _actionManager.DispatchEventImmediate(_actionManager.GetEvent<AdTicketConsumedEvent>());
    }
}
