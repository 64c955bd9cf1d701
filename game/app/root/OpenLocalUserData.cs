/*
 * Answers that the user is new at every query and discards usernames.
 */
namespace Core;

public class OpenLocalUserData
{
    public bool IsNew => true;

    public void SetUsername(string username)
    {
    }
}
