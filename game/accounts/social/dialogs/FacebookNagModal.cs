namespace UI.Modals;

/// <summary>Invites a player who leaves the friends' tab without any.</summary>
public class FacebookNagModal : FacebookPromptModal;
