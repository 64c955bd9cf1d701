namespace Tools;

/// <summary>Lets a template bind a handler to a key. It is called in every frame in which the key is held.</summary>
public class OnKeyPressMediator : Component
{
    public Key key = Key.Space;

    public Signal OnKeyPressed { get; } = new();

    protected override void OnFrame()
    {
        if (InputState.IsDown(key)) OnKeyPressed.Invoke();
    }
}
