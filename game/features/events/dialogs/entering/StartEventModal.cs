namespace UI.Modals.EventModals;

/// <summary>The prizes of an event's milestones and of its leaderboard.</summary>
public class StartEventModal : StartEventModalBase;
