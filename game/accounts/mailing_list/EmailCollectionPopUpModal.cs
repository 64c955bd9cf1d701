namespace UI.Modals;

/// <summary>Offers the mailing list. There is none to sign up for yet.</summary>
[Unfinished("the whole dialog")]
public class EmailCollectionPopUpModal : Modal;
