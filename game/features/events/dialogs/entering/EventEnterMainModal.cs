namespace UI.Modals.EventModals;

/// <summary>The way into an event that has a leaderboard.</summary>
public class EventEnterMainModal : EventEnterModalBase;
