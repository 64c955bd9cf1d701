namespace UI.Modals;

/// <summary>Says that an offer isn't there any more.</summary>
public class PromoNotFoundModal : NoticeModal;
