using Server;

namespace Services.Push;

public class TopicsSubscribedResponseData : ServerResponseDataObject
{
    /// <summary>The topics that the server holds for the player. The name is spelt as the server has it.</summary>
    public string[]? _topicsSubcribed;
}
