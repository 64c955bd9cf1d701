namespace UI.Modals.EventModals;

/// <summary>The prizes of an event that has no leaderboard.</summary>
public class StartMiniEventModal : StartEventModalBase;
