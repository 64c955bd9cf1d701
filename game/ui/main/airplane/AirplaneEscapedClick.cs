namespace UI;

/// <summary>Tells the controller beside it when the plane's animation has come to the state in which it is gone.</summary>
public class AirplaneEscapedClick : Component
{
    [Authored]
    private string escapeState = null!;

    protected override void OnCreated() => Get<Animator>()!.StateEntered.Add(state =>
    {
        if (state.Is(escapeState)) Get<AirplaneController>()!.PlaneEscapedClick();
    });
}
