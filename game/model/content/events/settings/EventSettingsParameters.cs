namespace Veltrane;

/// <summary>What an <see cref="EventSettings"/> is made of.</summary>
public class EventSettingsParameters
{
    public required IEventSettingsData eventSettingsData { get; set; }

    public required EventSettingsSavedData eventSettingsSavedData { get; set; }

    public required IEventManager eventManager { get; set; }

    public required ICurrencyManager currencyManager { get; set; }

    public required ITimerService timerService { get; set; }

    /// <summary>Knows which prizes the player has already.</summary>
    public SharedContentExtendedData prizes { get; set; } = new();
}
