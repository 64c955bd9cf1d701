namespace UI.Modals.EventModals;

[Unfinished("an event can't be entered")]
public class EventEnterModal : Modal;
