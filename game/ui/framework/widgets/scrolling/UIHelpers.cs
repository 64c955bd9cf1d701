using System.Collections;
using System.Numerics;

namespace UI.Utils;

public static class UIHelpers
{
    /// <summary>The steps of a routine that brings the content to this height, exactly, in so many seconds.</summary>
    public static IEnumerator SmoothVerticalScrollContentsToPosition(ScrollView theScrollRect, float targetPosition, float scrollTime, float offset)
    {
        float final = targetPosition + offset;
        for (var stretch = new GameStretch(scrollTime); !stretch.IsOver;)
        {
            MoveContents(theScrollRect, float.Lerp(theScrollRect.Content.LocalPosition.Y, final, Ease.InOut.Apply(stretch.Share)));
            yield return null;
        }
        MoveContents(theScrollRect, final);
    }

    public static void ResetContentsVerticalScroll(ScrollView theScrollRect) => MoveContents(theScrollRect, 0);

    private static void MoveContents(ScrollView view, float height) =>
        view.Content.LocalPosition = new Vector3(view.Content.LocalPosition.X, height, 0);
}
