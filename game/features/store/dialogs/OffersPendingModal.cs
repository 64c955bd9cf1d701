namespace UI.Modals;

/// <summary>Says that what the player earned with an offer is on its way.</summary>
public class OffersPendingModal : NoticeModal;
