/*
 * Holds a crate's pictures, opening template, name and store theme, and hands them out through
 * properties. The named template and images turn into plain ones as they are read. Override lays
 * an event's record over this one, but only for the template and the three images.
 */
using Localization;

namespace Veltrane;

/// <summary>A crate of cards.</summary>
public class CoolerVisualData : VisualRecord, ICoolerVisualData
{
    private string _id = "";

    [Phrase]
    private string _name = "";
    private string? _contentId;
    private Named<Template> _coolerController;
    private Named<Sprite> _imageSmall;
    private Named<Sprite> _imageLargeClosed;
    private Named<Sprite> _imageLargeOpen;
    private CoolerStoreTheme _storeTheme = new();
    private int _newBadgesInPreview;

    public override string id => _id;

    public string name => Translator.Phrase(_name);

    public string? contentId => _contentId;

    public Template? CoolerController => _coolerController;

    public Sprite? ImageSmall => _imageSmall;

    public Sprite? ImageLargeClosed => _imageLargeClosed;

    public Sprite? ImageLargeOpen => _imageLargeOpen;

    public CoolerStoreTheme StoreTheme => _storeTheme;

    public int NewBadgesInPreview => _newBadgesInPreview;

    public override void Override(IVisualData overrideVisuals)
    {
        var other = (CoolerVisualData)overrideVisuals;
        // The event's value goes first and the own one second. Id, name, content id, theme and
        // badge count stay as they are.
        _coolerController = Prefer(other._coolerController, _coolerController);
        _imageSmall = Prefer(other._imageSmall, _imageSmall);
        _imageLargeClosed = Prefer(other._imageLargeClosed, _imageLargeClosed);
        _imageLargeOpen = Prefer(other._imageLargeOpen, _imageLargeOpen);
    }
}
