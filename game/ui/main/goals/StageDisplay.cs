namespace UI;

/// <summary>One dot in the row that shows how far a day is.</summary>
public class StageDisplay : Component
{
    [Authored]
    private Toggle _toggleDisplay = null!;

    public void SetGoalComplete(bool complete) => _toggleDisplay.IsOn = complete;
}
