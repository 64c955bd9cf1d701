/*
 * Reads the offer's settings from the remote configuration under keys held in its fields. Each
 * property asks again on every access, and NewPlayerOfferCondition takes its copy in Load.
 */
using Core;

namespace Veltrane;

/// <summary>Names the keys of the remote configuration that decide about the offer.</summary>
public class NewPlayerOfferConditionData : ConditionData
{
    private string _isActive = "";
    private string _level = "";
    private string _duration = "";
    private string _killSwitch = "";

    public int NewPlayerOfferLevel => Read(_level, 6);

    /// <summary>In days.</summary>
    public int NewPlayerOfferDuration => Read(_duration, 3);

    public bool NewPlayerOfferKillSwitch => Read(_killSwitch, false);

    /// <summary>
    /// With the defaults of both switches the offer stays off, since it needs this one to be true.
    /// </summary>
    public bool NewPlayerOfferActive => Read(_isActive, false);

    public override ICondition CreateCondition() => new NewPlayerOfferCondition(this, ConditionSaveData);

    /// <summary>
    /// The default also fixes the type that is read: 6 makes it an int, false a bool.
    /// </summary>
    private static T Read<T>(string key, T defaultValue) where T : notnull =>
        PexilRemoteConfig.Instance.GetValue(allowedToChangeWhilePlaying: true, key, defaultValue);
}

public class NewPlayerOfferConditionDataAsset : ConditionDataAsset<NewPlayerOfferConditionData>;
