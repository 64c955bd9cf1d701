using Quarn.Framework;

namespace Quarn.Tools;

/// <summary>Asks where a sequence belongs and what starts it. Confirming saves nothing.</summary>
public class SaveSequenceDialog : BasicDialog
{
    private const string DEFAULT_FILE_SELECT_TEXT = "Select File Location";

    [Authored]
    private Button _fileLocationButton = null!;

    [Authored]
    private Label _fileLocationText = null!;

    [Authored]
    private Dropdown _collectionsDropdown = null!, _activationConditionDropdown = null!;

    private int _chosenActivation, _chosenCollection;
    private string _chosenOutput = "";

    private string sequenceId => Path.GetFileNameWithoutExtension(_chosenOutput);

    protected override void OnCreated()
    {
        base.OnCreated();
        _fileLocationButton.Clicked.Add(OnFileLocationButton);
        _activationConditionDropdown.Changed.Add(chosen => _chosenActivation = chosen);
        _collectionsDropdown.Changed.Add(chosen => _chosenCollection = chosen);
    }

    protected override void Toggle(bool active)
    {
        base.Toggle(active);
        if (!active) return;
        _activationConditionDropdown.Options = [.. _editor.dataProvider.GetAllAssets<IPlotPointActivationConditionData>().Select(asset => asset.name)];
        _collectionsDropdown.Options = [.. _editor.dataProvider.GetAllData<IPlotPointSequenceCollectionData>().Select(collection => collection.id)];
        ChooseOutput(_editor.sequenceSavePath);
    }

    // Silently: the user's own choice stays remembered.
    private static void Force(Dropdown dropdown, string option)
    {
        if (dropdown.Options.IndexOf(option) is >= 0 and var index) dropdown.SetSilently(index);
    }

    private void OnFileLocationButton()
    {
        const string message = "Enter file name and choose a unique location to save the new sequence to.";
        if (_editor.SaveFileLocation("Choose Save Location", sequenceId, "asset", message, _chosenOutput, out string output)) ChooseOutput(output);
    }

    private void ChooseOutput(string path)
    {
        _chosenOutput = path;
        _fileLocationText.Text = path == "" ? DEFAULT_FILE_SELECT_TEXT : path;
        bool exists = _editor.dataProvider.GetAllAssets<IPlotPointSequenceData>().Any(asset => asset.id == sequenceId);
        _activationConditionDropdown.SetSilently(_chosenActivation);
        _collectionsDropdown.SetSilently(_chosenCollection);
        _activationConditionDropdown.Interactable = _collectionsDropdown.Interactable = !exists;
        if (exists) ForceValues();
    }

    /// <summary>A sequence that exists keeps its collection and its condition.</summary>
    private void ForceValues()
    {
        if (_editor.GetCollectionForSequence(sequenceId) is not { } collection)
        {
            Debug.LogWarning("[SaveSequenceDialog] Sequence Asset found but could not find SequenceCollection Asset. Sequence:\n" + _chosenOutput);
            return;
        }
        Force(_collectionsDropdown, collection.id);
        Force(_activationConditionDropdown, collection.activators.First(activator => activator.plotPointSequenceId == sequenceId).plotPointActivationConditionId);
    }
}
