namespace UI.Modals;

/// <summary>Tells of an event that is running.</summary>
[Unfinished("the dialog and its template")]
public class EventPopUpModal : Modal;
