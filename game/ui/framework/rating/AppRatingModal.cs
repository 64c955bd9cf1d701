namespace UI.Modals;

[Unfinished("there are no stars to give")]
public class AppRatingModal : Modal
{
    public static void PromptForRating()
    {
    }
}
