/*
 * Shows one friend's row, whose picture may still be loading. WaitForPicture clears the old
 * picture and enables the component, OnFrame polls the friend's task, and ShowPicture ends the
 * wait.
 */
using Core;

namespace UI;

/// <summary>One row of the friends' leaderboard.</summary>
public class ListLeaderboard : Component
{
    [Authored] public Picture ProfilePicture = null!;
    [Authored] public Picture Background = null!;
    [Authored] public Label ProfileName = null!;
    [Authored] public Label Score = null!;
    [Authored] public Label Rank = null!;
    [Authored] public SceneObject NewBadge = null!;

    /// <summary>
    /// Set only while a picture is awaited; replacing it makes a reused row forget the previous
    /// friend's download.
    /// </summary>
    private Task<Sprite?>? pictureTask;

    /// <summary>Without one, the silhouette behind it shows.</summary>
    public void ShowPicture(Sprite? picture)
    {
        (ProfilePicture.Sprite, ProfilePicture.Enabled) = (picture, picture != null);
        (pictureTask, Enabled) = (null, false);
    }

    public void WaitForPicture(SocialFriend friend)
    {
        ShowPicture(null);
        if (string.IsNullOrEmpty(friend.PictureUrl)) return;
        (pictureTask, Enabled) = (friend.PictureTask, true);
        // Checked at once, so a picture that is already loaded appears without waiting a frame.
        OnFrame();
    }

    protected override void OnFrame()
    {
        // A failed or cancelled download counts as no picture.
        if (pictureTask is null) Enabled = false;
        else if (pictureTask.IsCompleted) ShowPicture(pictureTask is { IsCompletedSuccessfully: true } ? pictureTask.GetAwaiter().GetResult() : null);
    }
}
