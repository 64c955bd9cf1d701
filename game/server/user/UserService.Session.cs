namespace Server;

public partial class UserService
{
    /// <summary>An open session with the game server. Each of its kinds of calls has its own numbers.</summary>
    public class Session
    {
        public int SequenceID;
        public int GamepassSequenceID;
        public int TopicSequenceID;
        public int GamepassTopicSequenceID;
        public required string SessionID;

        /// <summary>The player as the server knew them at the session's start.</summary>
        public required PlayerDataObject PlayerData;

        internal static Session From(SessionStartResponseData response, PlayerDataObject player) => new()
        {
            SequenceID = response.seq,
            GamepassSequenceID = response.gamepass_seq,
            TopicSequenceID = response.topic_seq,
            GamepassTopicSequenceID = response.gamepass_topic_seq,
            SessionID = response.sid!,
            PlayerData = player,
        };

        internal int NextSequence(string sequenceType) => sequenceType switch
        {
            "gamepass_seq" => ++GamepassSequenceID,
            "topic_seq" => ++TopicSequenceID,
            "gamepass_topic_seq" => ++GamepassTopicSequenceID,
            _ => ++SequenceID,
        };
    }
}
