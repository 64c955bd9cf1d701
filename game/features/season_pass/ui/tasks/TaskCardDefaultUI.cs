/*
 * Keeps the bottom display hidden, whatever the base setup has just chosen.
 */
namespace Features.GamePass;

public class TaskCardDefaultUI : TaskCardUI
{
    public override TaskType TaskType => TaskType.Default;

    protected override void SetupBottomDisplay()
    {
        base.SetupBottomDisplay();
        _bottomDisplay.SetActive(false);
    }
}
