/*
 * Ties the buttons, the text field and the frame together, and leaves checking and sending to the
 * derived class. The save button and a submitted field both end in Save, which lets one Request
 * run at a time, and that awaits Submit. Beginning to edit shows the active frame, ending it the
 * default one, and SetErrorState is there for a refused entry.
 */
namespace UI.Modals;

/// <summary>A dialog with one line to type, which the server may refuse. Its frame shows whether it rests, is edited or is wrong.</summary>
public abstract class TextEntryModal : Modal
{
    [Authored] protected Button cancelButton = null!;
    [Authored] protected Button saveButton = null!;
    [Authored] protected Label saveButtonText = null!;
    [Authored] protected TextBox inputField = null!;
    [Authored] protected Label placeholderText = null!;
    [Authored] protected Label responseMessageDefault = null!;
    [Authored] protected Label responseMessageError = null!;
    [Authored] protected SceneObject? iconError;
    [Authored] private SceneObject borderDefault = null!;
    [Authored] private SceneObject borderActive = null!;
    [Authored] private SceneObject glowActive = null!;
    [Authored] private SceneObject borderError = null!;
    [Authored] private SceneObject glowError = null!;

    /// <summary>
    /// True from the press until Submit has ended, whether well or badly.
    /// </summary>
    private bool _isRequesting;

    public override Button? PositiveButton => saveButton;

    public override Button? NegativeButton => cancelButton;

    protected virtual bool HasDefaultMessage => true;

    public override void Initialize()
    {
        base.Initialize();
        cancelButton.Clicked.Add(OnCloseModal);
        saveButton.Clicked.Add(Save);
        inputField.Submitted.Add(_ => saveButton.Press());
        inputField.EditBegan.Add(SetActiveState);
        inputField.EditEnded.Add(ResetState);
    }

    /// <summary>The player can type at once.</summary>
    public override void OnShown() => inputField.Edit();

    public virtual void OnCloseModal() => Close();

    public void ResetState()
    {
        ShowFrame(borderDefault);
        ShowMessages(isError: false);
    }

    /// <summary>
    /// Changes the frame alone, so an error message can still be read while the player corrects the
    /// text; ResetState takes it away when editing ends.
    /// </summary>
    public void SetActiveState() => ShowFrame(borderActive);

    public void SetErrorState()
    {
        ShowFrame(borderError);
        ShowMessages(isError: true);
    }

    protected abstract void UpdateButtonState();

    /// <summary>Checks what was typed, and sends it. Until the task ends the button does nothing: it would pay twice.</summary>
    protected abstract Task Submit();

    private void Save()
    {
        if (!_isRequesting && !IsClosed) Request().DoNotAwait();
    }

    private async Task Request()
    {
        _isRequesting = true;
        try
        {
            await Submit();
        }
        catch (Exception failure)
        {
            // Nobody awaits this task, so a failure is logged here. Catching it also lets the flag
            // be cleared below, without which the button would stay dead.
            Debug.LogError(failure.ToString());
        }
        _isRequesting = false;
    }

    private void ShowFrame(SceneObject border)
    {
        // The border serves as the key to its whole group: borderError, for instance, lights its
        // glow and icon and darkens the default and active parts. The icon may be missing from a
        // template.
        borderDefault.SetActive(border == borderDefault);
        foreach (SceneObject part in new[] { borderActive, glowActive }) part.SetActive(border == borderActive);
        foreach (SceneObject? part in new[] { borderError, glowError, iconError }) part?.SetActive(border == borderError);
    }

    private void ShowMessages(bool isError)
    {
        responseMessageError.Object.SetActive(isError);
        responseMessageDefault.Object.SetActive(!isError && HasDefaultMessage);
        UpdateButtonState();
    }
}
