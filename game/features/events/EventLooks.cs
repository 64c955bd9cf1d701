using Veltrane;

namespace UI;

/// <summary>What the button and the dialogs of events all ask of an event.</summary>
public static class EventLooks
{
    /// <summary>Its pictures and colours; the main game's while those aren't loaded.</summary>
    public static EventPreviewVisualData Preview(this IEventCalendarItem item) =>
        VisualDataManager.Instance.GetPreviewData(item.ContentInfo.visualDataId ?? "");

    public static bool HasLeaderboard(this IEventCalendarItem item) => item.EventSettings.GetLeaderboardRewards().Length > 0;

    /// <summary>Without a sprite, the picture keeps the one that it was authored with.</summary>
    public static void ShowIfAny(this Picture picture, Sprite? sprite) => picture.Sprite = sprite ?? picture.Sprite;
}
