/*
 * Carries the leaderboard's users; an answer without them leaves an empty array, not null.
 */
using Core;

namespace Server;

public class LeaderboardServerResponse : ServerResponseDataObject
{
    public SocialFriend[] LeaderboardUsers = [];
}
