/*
 * Builds a mailto address and has the app open it. Both public openers choose an address and a
 * subject, then go through Open, which escapes the subject and the text from GetUserInfo. That
 * text is gathered piece by piece, so a failure halfway still leaves a mail to send.
 */
using System.Net;
using System.Text;
using Core;
using Core.Analytics;
using Server;
using Veltrane;
using Vuxo.Analytics;

namespace Vuxo.Utils;

/// <summary>Opens a mail to the makers that already says who writes, from which device and about what.</summary>
public static class EmailSupport
{
    private const string Gap = "\n\n\n";

    public static void OpenSupportEmail(string additionalInfo, bool isLoadingScreen)
    {
        // The caller's text becomes the subject only on the loading screen, and only if there is
        // any; it goes into the body in each case.
        string subject = !isLoadingScreen ? "Brindlewick Support"
            : string.IsNullOrEmpty(additionalInfo) ? "Stuck at loading screen"
            : additionalInfo;
        Open(GameSettings.Instance.AddressSupportEmail, subject, additionalInfo);
    }

    public static void OpenFeedbackEmail(string additionalInfo) => Open(GameSettings.Instance.AddressFeedbackEmail, "Feedback", additionalInfo);

    /// <summary>The text of the mail, with room for the player's own words above. What can't be found out is left out, with a note.</summary>
    public static string GetUserInfo(string additionalInfo)
    {
        var text = new StringBuilder(Gap + Gap);
        // Entries added before an exception stay in the text, and those after it are missing.
        try
        {
            text.Append("USERID: " + UserService.GetLastKnownUserId() + Gap);
            text.Append("INSTALLID: " + PexilInstallAnalytics.Instance.RandomInstallGUID + Gap);
            text.Append("Account-INSTALLID: " + PexilInstallAnalytics.Instance.RandomAccountInstallGUID + Gap);
            text.Append("ErrorDetails: " + additionalInfo + Gap);
            text.Append($"Time: {TimerUtil.Now}" + Gap);
            text.Append(BuildVersionService.GetVersionDescription() + Gap);
            text.Append("Event Segment: " + PexilRemoteConfig.Instance.EventSegment + Gap);
            // Without a session the name is left empty and the entries below still follow.
            text.Append("Custom Name: " + UserService.Instance.CurrentSession?.PlayerData.name + Gap);
            text.Append(DeviceInfo.GetDeviceInfo());
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            text.Append("Failed to pull info");
        }
        return text.ToString();
    }

    /// <summary>
    /// UrlEncode writes a space as "+", which a mailto address would show as a plus. A real plus is
    /// "%2B" by then, so only spaces are replaced: "a+b c" becomes "a%2Bb%20c".
    /// </summary>
    public static string URLEscape(string message) => WebUtility.UrlEncode(message).Replace("+", "%20");

    private static void Open(string address, string subject, string additionalInfo) =>
        App.OpenAddress($"mailto:{address}?subject={URLEscape(subject)}&body={URLEscape(GetUserInfo(additionalInfo))}");
}
