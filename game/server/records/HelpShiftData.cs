namespace Server;

/// <summary>The player's conversation with the support desk.</summary>
public class HelpShiftData
{
    public string? HelpShiftConversationState;
    public string? HelpShiftIssueId;
    public string? HelpShiftPublishId;
    public string? HelpShiftIssueState;
}
