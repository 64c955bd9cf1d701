/*
 * Checks a link's data in stages when constructed and stops after the first stage with errors, so
 * later checks keep "n/a". Each check writes its outcome to Checks and adds its code to _errors,
 * from which ErrorCode is made. Callers ask ErrorCode first: Reward is also null when checking
 * stopped early, and it is set even when its own parts were found wrong.
 */
using System.Globalization;

namespace Server;

/// <summary>What the attribution data of a link comes to: a reward, the way into the event, or the codes of what is wrong with it.</summary>
internal sealed class DeepLinkReading
{
    private const string SourceKey = "media_source", ExpiryKey = "deep_link_sub1";

    private string _errors = "";

    public DeepLinkReading(IReadOnlyDictionary<string, object?> data)
    {
        Checks.missingmediasourcestring = Check(!data.ContainsKey(SourceKey), "DMSM-");
        Checks.missingvaluestring = Check(!data.ContainsKey(DeepLinkManager.ValueKey), "DVM-");
        Checks.missingsub1string = Check(!data.ContainsKey(ExpiryKey), "DSM");
        if (_errors != "") return;

        // The keys are known to exist here; the indexer would throw for a missing one. A null
        // value is formatted as empty text and so fails the checks below.
        string source = $"{data[SourceKey]}", value = $"{data[DeepLinkManager.ValueKey]}", expiry = $"{data[ExpiryKey]}";
        Checks.mediasourceempty = Check(source == "", "DMSE-");
        Checks.valuestringempty = Check(value == "", "DVE");
        Checks.sub1stringempty = Check(expiry == "", "DSE-");
        if (_errors != "") return;
        Checks.mediasourcenotadeeplink = Check(!source.Contains("deeplink"), "DMSND");
        if (_errors != "") return;
        // Both accepted names contain "deeplink", so the check before only picks the code: "email"
        // gives DMSND, "deeplink_other" gives DMSNS.
        Checks.mediasourcenotsupported = Check(!source.Contains("deeplink_reward_popup") && !source.Contains("deeplink_event"), "DMSNS");
        if (_errors != "") return;

        string eventFlag = DeepLinkManager.GetValueFromAppsFlyerValueInRange(value, "_4EV_", "_5TO_");
        // Noted without a code, so a missing flag alone doesn't refuse the link, which is then
        // read as a reward.
        Checks.missingeventflag = Check(eventFlag == "", code: "");
        if (!eventFlag.Equals("true", StringComparison.OrdinalIgnoreCase)) Reward = ReadReward(source, value, expiry);
    }

    public DeepLinkAnalyticErrorObject Checks { get; } = new();

    /// <summary>Null for a sound link.</summary>
    public string? ErrorCode => _errors == "" ? null : _errors.TrimEnd('-');

    /// <summary>Null for a link that opens the event.</summary>
    public DeepLinkDataObject? Reward { get; }

    /// <summary>Null for what is no finite positive number.</summary>
    public static double? ReadAmount(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double amount) && double.IsFinite(amount) && amount > 0 ? amount : null;

    /// <summary>
    /// From "1CURR_gold_2AMNT_50_3ID_abc_4EV_false_5TO_" come the currency "gold", the amount "50"
    /// and the id "_abc".
    /// </summary>
    private DeepLinkDataObject ReadReward(string source, string value, string expiry)
    {
        var link = new DeepLinkDataObject
        {
            // With the underscore behind its marker: servers and histories know it so.
            deepLinkId = DeepLinkManager.GetValueFromAppsFlyerValueInRange(value, "_3ID", "_4EV"),
            currencyId = DeepLinkManager.GetValueFromAppsFlyerValueInRange(value, "1CURR_", "_2AMNT"),
            currencyAmount = DeepLinkManager.GetValueFromAppsFlyerValueInRange(value, "_2AMNT_", "_3ID"),
            mediaSource = source,
            expiryDateString = expiry,
            originalDeepLinkString = value,
        };
        Checks.missingid = Check(link.deepLinkId == "", "IDE-");
        Checks.missingcurrencyid = Check(link.currencyId == "", "CIE-");
        Checks.missingcurrencyamount = Check(ReadAmount(link.currencyAmount) is null, "CAE-");
        return link;
    }

    private string Check(bool hasFailed, string code)
    {
        // Codes are joined in the order of the checks: a link without id and amount gives
        // "IDE-CAE-", which ErrorCode trims to "IDE-CAE".
        if (hasFailed) _errors += code;
        return hasFailed ? "true" : "false";
    }
}
