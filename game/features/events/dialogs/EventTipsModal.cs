namespace UI.Modals;

/// <summary>Will explain an event to who enters it for the first time. There is no template of it yet.</summary>
[Unfinished("the whole dialog")]
public class EventTipsModal : Modal;
