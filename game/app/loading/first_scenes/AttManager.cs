namespace Core;

/// <summary>The first scene's question whether the player may be tracked. Only some devices want it asked; this one doesn't.</summary>
public class AttManager : Component
{
    [Authored(Optional = true)]
    public SceneObject? contextScreen;

    [Authored(Optional = true)]
    public Button? continueButton;

    public void OnContinue()
    {
        if (continueButton.Exists()) continueButton!.Interactable = false;
    }

    protected override void OnStarted()
    {
        Debug.Log("ATT Manager: Skipping ATT prompt on Android");
        Scenes.Load("scene_firebase_checkdependencies");
    }
}
