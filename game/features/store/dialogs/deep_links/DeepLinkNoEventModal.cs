namespace UI.Modals;

/// <summary>The link leads to an event, and there is none.</summary>
public class DeepLinkNoEventModal() : DeepLinkNoticeModal("no event");
