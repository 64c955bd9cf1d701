/// <summary>
/// Tells whether a button is active in the tree and interactable.
/// </summary>
public static class ButtonExtensions
{
    public static bool Clickable(this Button button) => button.Object.ActiveInTree && button.Interactable;
}
