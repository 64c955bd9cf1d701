namespace UI.Modals;

/// <summary>Says that the account is marked, and where its files lie for whoever wants them gone.</summary>
public class AccountDeleteSuccessModal : Modal
{
    [Authored] private Button _confirmButton = null!;
    [Authored] private Label _dataFolder = null!;

    public override void Initialize()
    {
        base.Initialize();
        _confirmButton.Clicked.Add(Close);
        _dataFolder.Text = Path.GetFullPath(App.DataFolder);
    }
}
