using Server;

namespace UI.Modals;

/// <summary>As much of a save as a player needs to know it again.</summary>
public class UserPreview : ServerResponseDataObject
{
    /// <summary>From 1.</summary>
    public int Stage;
    public double CurrencyHard;
    public double CurrencySoft;

    /// <summary>When it was last saved, in seconds since 1970, UTC.</summary>
    public double LastSync;
}
