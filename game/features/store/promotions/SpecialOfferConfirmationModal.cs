namespace UI.Modals;

/// <summary>The dialog of a promotion in its second look.</summary>
public class SpecialOfferConfirmationModal : PromotionConfirmationModal;
