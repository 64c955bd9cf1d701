namespace UI.Modals;

/// <summary>Says that what the player earned in the offer wall is on its way. There is no template of it yet.</summary>
[Unfinished("the whole dialog")]
public class OffersPendingModal : Modal;
