/*
 * Finds texts and graphics that don't fit, can't be read or were left without a sprite, and fails
 * with the whole list at once. Check measures a scene as it stands, then again with longer words
 * in its labels, and puts the old words back before it asserts. Sizes are only valid after
 * Layout.Update, which is why Problems calls it before measuring.
 */
using System.Numerics;
using UI.Modals;

namespace Tests.Ui;

/// <summary>Whether what is on the screen fits its place, and can be read.</summary>
internal static class Fit
{
    /// <summary>In canvas units, of which a window has two to a pixel.</summary>
    private const float SmallestLetters = 24;

    /// <summary>The tag of what is meant to reach out of its dialog, such as a glow.</summary>
    private const string Spills = "spills";

    /// <summary>Fails for what doesn't fit as it stands, or wouldn't with longer words.</summary>
    public static void Check(SceneObject root)
    {
        // The texts are copied before any is changed, since the labels themselves are about to
        // lose them. Literal labels keep their words, as they aren't translated.
        List<string> problems = [.. Problems(root), .. TooSmall(root), .. Blank(root)];
        (Label Label, string Text)[] texts = [.. root.GetAllInChildren<Label>().Where(label => !label.Literal).Select(label => (label, label.Text))];
        foreach ((Label label, string text) in texts) label.Text = LongWords.Translate(text);
        // AddRange runs the query to its end here, while the long words are still in place. Except
        // drops a problem whose wording was reported already.
        problems.AddRange(Problems(root).Except(problems).Select(problem => "With longer words, " + problem));
        foreach ((Label label, string text) in texts) label.Text = text;
        Layout.Update();
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    public static IEnumerable<string> Overflowing(IEnumerable<Label> labels) =>
        // A name that a player chose may be cut.
        from label in labels
        where label.Text != "" && (label.Overflow == TextOverflow.Overflow || !label.Literal) && !Fits(label)
        select $"{PathOf(label.Node)} has no room for: {label.Text}";

    private static List<string> Problems(SceneObject root)
    {
        Layout.Update();
        return [.. Overflowing(root.GetAllInChildren<Label>()), .. Leaving(root)];
    }

    private static IEnumerable<string> TooSmall(SceneObject root) =>
        from label in root.GetAllInChildren<Label>()
        where label.Text != "" && label.ShownFontSize < SmallestLetters
        select $"{PathOf(label.Node)} is too small to read, at {label.ShownFontSize:0}: {label.Text}";

    private static IEnumerable<string> Blank(SceneObject root) =>
        from picture in root.GetAllInChildren<Picture>()
        where picture is { Enabled: true, Sprite: null } && picture.Color == Color.White && picture.Get<Mask>() is null
        select $"{PathOf(picture.Node)} is a white box: it has no sprite";

    /// <summary>
    /// Only a dialog with a Panel and a Content inside it is examined; anything else yields
    /// nothing.
    /// </summary>
    private static IEnumerable<string> Leaving(SceneObject root)
    {
        if (root.Get<Modal>() is null || root.Node.Find("Panel") is not LayoutRect panel || panel.Find("Content") is not { } content) yield break;
        if (!Holds((LayoutRect)root.Node, panel)) yield return $"{PathOf(panel)} leaves the screen";
        foreach (Graphic widget in content.Object.GetAllInChildren<Graphic>())
        {
            if (!MaySpill(widget.Node, panel) && !Holds(panel, widget.Rect)) yield return $"{PathOf(widget.Node)} leaves its dialog";
        }
    }

    /// <summary>
    /// Climbs from the widget to the panel and lets it pass if it or something on the way is
    /// tagged, or if a parent clips its children, the panel included. The node must lie below the
    /// panel, or the climb would run out of parents.
    /// </summary>
    private static bool MaySpill(Node node, Node panel) =>
        node != panel && (node.Object.Tag == Spills || node.Parent!.Object.Get<Clip>() is not null || MaySpill(node.Parent, panel));

    private static bool Holds(LayoutRect outer, LayoutRect inner)
    {
        Span<Vector3> frame = stackalloc Vector3[4], corners = stackalloc Vector3[4];
        outer.WorldCorners(frame);
        inner.WorldCorners(corners);
        const float Rounding = 0.01f;
        // Corner 0 is the lower left and corner 2 the upper right, so these two are enough for
        // upright rectangles. The margin keeps rounding from being reported.
        return corners[0].X >= frame[0].X - Rounding && corners[0].Y >= frame[0].Y - Rounding
            && corners[2].X <= frame[2].X + Rounding && corners[2].Y <= frame[2].Y + Rounding;
    }

    /// <summary>
    /// A label may show its letters smaller than FontSize, but is measured at FontSize. With 40
    /// shown as 30 the scale is 0.75, so a room 300 wide is measured as 400 and the result is
    /// multiplied by 0.75 again.
    /// </summary>
    private static bool Fits(Label label)
    {
        float scale = label.ShownFontSize / label.FontSize;
        Rect room = label.Rect.Rect;
        Vector2 size = label.GetPreferredSize(label.Text, label.Wrap ? room.Width / scale : float.PositiveInfinity) * scale;
        // What lines leave free above and below their letters may reach out.
        return size.X <= room.Width + 2 && size.Y <= room.Height + label.ShownFontSize / 2 && !BreaksAWord(label, room.Width / scale);
    }

    /// <summary>
    /// The room comes in unscaled units, as words are measured at full size: in 400, a word of 410
    /// breaks. Text with tags is left out, because splitting would measure the tags as letters.
    /// </summary>
    private static bool BreaksAWord(Label label, float room) =>
        label.Wrap && !label.Text.Contains('<') && label.Text.Split(' ', '\n', '-', '\u2013').Any(word => label.GetPreferredSize(word).X > room + 2);

    private static string PathOf(Node node) => node.Parent is { } parent ? $"{PathOf(parent)}/{node.Object.Name}" : node.Object.Name;
}
