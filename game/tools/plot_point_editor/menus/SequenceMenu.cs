/*
 * Wires the buttons that start and save a sequence to the editor.
 */
namespace Quarn.Tools;

public class SequenceMenu : MenuContextReceiver
{
    [Authored]
    private PlotPointEditor _editor = null!;

    [Authored]
    private Button _newSequenceButton = null!, _saveSequenceButton = null!;

    protected override void OnCreated()
    {
        _newSequenceButton.Clicked.Add(_editor.NewSequence);
        // Saving waits for the first onSequenceLoaded; nothing here disables the button again
        // afterwards.
        _saveSequenceButton.Interactable = false;
        _editor.controller.onSequenceLoaded += _ => _saveSequenceButton.Interactable = true;
    }
}
