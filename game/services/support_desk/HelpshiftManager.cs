using Core.Utils;

namespace Services.SupportDesk;

/// <summary>The way to the support's desk, which isn't open yet.</summary>
[Unfinished("the conversation and its unread count")]
public class HelpshiftManager : SceneObjectSingleton<HelpshiftManager>
{
    public void ShowReceivedMessageConversation(string message)
    {
    }

    /// <summary>Called whenever the game has become playable.</summary>
    public void Initialize()
    {
    }
}
