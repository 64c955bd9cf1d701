/*
 * Wires the clear button to the editor's ClearActions once, when the menu is created.
 */
namespace Quarn.Tools;

public class ActionMenu : MenuContextReceiver
{
    [Authored]
    private PlotPointEditor _editor = null!;

    [Authored]
    private Button _clearActionsButton = null!;

    protected override void OnCreated() => _clearActionsButton.Clicked.Add(_editor.ClearActions);
}
