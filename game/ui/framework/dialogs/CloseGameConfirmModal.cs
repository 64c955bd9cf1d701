namespace UI.Modals;

/// <summary>Asks before the game is quit.</summary>
public class CloseGameConfirmModal : Modal
{
    [Authored]
    private Button cancelButton = null!;

    [Authored]
    private Button confirmButton = null!;

    public void OnCancelButton() => Close();

    public void OnConfirmButton()
    {
        Close();
        App.Quit();
    }

    protected override void OnStarted()
    {
        cancelButton.Clicked.Add(Close);
        confirmButton.Clicked.Add(OnConfirmButton);
    }
}
