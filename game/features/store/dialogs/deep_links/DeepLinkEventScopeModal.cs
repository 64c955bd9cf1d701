namespace UI.Modals;

/// <summary>The link can only be redeemed inside an event.</summary>
public class DeepLinkEventScopeModal() : DeepLinkNoticeModal("event scope");
