using System.Collections;

namespace Core.Utils;

[Unfinished("the player is never asked for a rating")]
public class RatingManager
{
    public bool ShouldPromptRating(bool verboseLogging) => false;

    public IEnumerator RequestRating()
    {
        yield break;
    }
}
