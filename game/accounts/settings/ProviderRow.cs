namespace UI;

/// <summary>A service in the settings: its button to log in, or who is logged in there. A link can't be undone here.</summary>
public class ProviderRow : Component
{
    [Authored] public Button LoginButton = null!;
    [Authored] public Label NameDisplay = null!;
    [Authored] public Picture ProfilePicDisplay = null!;
    [Authored] private SceneObject _loggedInDisplay = null!;
    [Authored] private SceneObject _loggedOutDisplay = null!;

    public void Show(bool isLoggedIn)
    {
        _loggedInDisplay.SetActive(isLoggedIn);
        _loggedOutDisplay.SetActive(!isLoggedIn);
    }
}
