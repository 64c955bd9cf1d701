namespace Core.Utils.Constants;

public static class PlayerPrefKeyConstants
{
    /// <summary>Preference: the switch for the classic layout on tablets.</summary>
    public const string TABLET_CLASSIC_MODE_IS_ON = "tabletClassicModeIsOn";
}
