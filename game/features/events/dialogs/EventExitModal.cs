namespace UI.Modals.EventModals;

[Unfinished("an event can't be left")]
public class EventExitModal : Modal;
