namespace Veltrane;

/// <summary>A label that shows in the settings, so that one can tell which update of the content is active.</summary>
public class AutomaticContentUpdateIndicatorBalance : IStaticData
{
    private string _id = Chance.NewId().ToString();
    private string _label = "";

    public AutomaticContentUpdateIndicatorBalance()
    {
    }

    public AutomaticContentUpdateIndicatorBalance(AutomaticContentUpdateIndicatorBalance other)
    {
        _id = other._id;
        _label = other._label;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string Label => _label;
}
