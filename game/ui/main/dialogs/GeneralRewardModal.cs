namespace UI.Modals;

/// <summary>Tells of a reward that has been paid.</summary>
[Unfinished("the dialog and its template")]
public class GeneralRewardModal : Modal
{
    public void Show(
        string titleLocKey, string messageLocKey, string rewardDisplay, SpriteSprayerParameters? spriteSprayerParameters, string confirmButtonMessageLocKey, int multiplier)
    {
    }
}
