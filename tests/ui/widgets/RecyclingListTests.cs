/*
 * Drives a scrolling list that creates rows only for the visible stretch of its data. NewList
 * authors a view of 400 units whose controller, NumberList, supplies the count, the row size and
 * the template, and whose rows, NumberRow, record what the list tells them. The tests move the
 * list by position, jump, drag or reload, step the host so that rows are rebuilt, then read the
 * rows back through Shown and TopOf. Row n starts at 20 + n * 110, which most of the expected
 * numbers rest on.
 */
using System.Numerics;
using ScrollExtension.Core;

namespace Tests.Ui.Widgets;

public sealed class RecyclingListTests : AuthoredFixture
{
    /// <summary>
    /// Lies inside the list, so drags from here grab it.
    /// </summary>
    private static readonly Vector2 Middle = new(270, 480);

    /// <summary>Rows of 100 in a view of 400, with gaps of 10 and 20 at both ends.</summary>
    private ScrollRectExtension NewList(int count, string extras = "", bool loads = true)
    {
        var list = Author<ScrollRectExtension>($"""
            <Object size="300 400">
              <Picture /><ScrollView content="#Content" /><RectMask />
              <NumberList row="#Row" count="{count}" />
              <ScrollRectExtension scrollRect="#." controller="#." scrollContent="#Content" />{extras}
              <Object name="Content"><ScrollVerticalContent spacing="10" topPadding="20" bottomPadding="20" /></Object>
              <Template name="Row" anchor="fill-top" height="100"><Picture takesTaps="false" /><NumberRow /></Template>
            </Object>
            """);
        // Without this call the list stays unloaded by the test, which the early smooth jump
        // needs.
        if (loads) list.ReloadData();
        Host.Step(2);
        return list;
    }

    public sealed class NumberList : ScrollViewControllerBase
    {
        [Authored] public Template row = null!;
        [Authored] public int count;
        public override int GetDataCount() => count;
        /// <summary>
        /// The height must agree with the 100 of the row template, since the list places rows by
        /// this value. The width of 0 plays no part in a vertical list.
        /// </summary>
        public override Vector2 GetCellViewSize(int dataIndex) => new(0, 100);
        public override Template GetCellTemplateFor(int dataIndex) => row;
        /// <summary>
        /// Copies the index into Number, so Shown reveals which data a reused row was last filled
        /// with, not merely which index it carries.
        /// </summary>
        public override void SetData(IScrollCellView cell) => ((NumberRow)cell).Number = cell.DataIndex;
    }

    public sealed class NumberRow : Component, IScrollCellView
    {
        public int Number { get; set; }
        public float Place { get; private set; }
        public LayoutRect RTransform => Rect;
        public int TemplateId { get; set; }
        public int ContentIndex { get; set; }
        public int DataIndex { get; set; }
        public bool Active { get; set; }
        public void OnChangedVisibility(bool visible) { }
        /// <summary>
        /// Keeps the last reported place, measured from the top of the view in view heights, so a
        /// row partly above the edge is negative.
        /// </summary>
        public void OnPositionChanged(float normalizedPosition) => Place = normalizedPosition;
    }

    /// <summary>
    /// Relies on ContentObjects running from the first visible row to the last.
    /// </summary>
    private static int[] Shown(ScrollRectExtension list) => [.. list.ScrollContent.ContentObjects.Cast<NumberRow>().Select(row => row.Number)];

    /// <summary>
    /// Anchored y falls as rows go down, so the sign is turned to give a distance from the top.
    /// Single throws if the row isn't currently shown or is shown twice.
    /// </summary>
    private static float TopOf(ScrollRectExtension list, int row) =>
        -list.ScrollContent.ContentObjects.Single(cell => cell.DataIndex == row).RTransform.AnchoredPosition.Y;

    [Fact]
    public void Rows_lie_where_the_data_says_and_exist_only_while_they_are_seen()
    {
        ScrollRectExtension list = NewList(100);
        Assert.Equal([0, 1, 2, 3], Shown(list));
        Assert.Equal((20, 130, 240), (TopOf(list, 0), TopOf(list, 1), TopOf(list, 2)));

        list.ScrollPosition = 4000;
        Host.Step();
        // The view covers 4000 to 4400. Row 35 ends at 3970 and is gone, row 36 spans 3980 to
        // 4080, and row 39 starts at 4310.
        Assert.Equal([36, 37, 38, 39], Shown(list));
        Assert.Equal(20 + 36 * 110, TopOf(list, 36));
        list.ScrollPosition = 3900;
        Host.Step();
        Assert.Equal([35, 36, 37, 38], Shown(list));
        // Row 35 starts at 3870, 30 above the view, which gives -30 / 400 = -0.075.
        Assert.Equal((3870 - 3900) / 400f, ((NumberRow)list.ScrollContent.First!).Place, 0.001f);
        // Bounds the live rows after scrolling both ways: four are seen and at most one more child
        // may linger, however long the data is.
        Assert.InRange(list.ScrollRect.Content.ChildCount, 4, 5);
    }

    [Theory]
    [InlineData(4, 460)]
    [InlineData(1, 140)]
    public void The_content_is_as_long_as_its_rows(int count, float length)
    {
        ScrollRectExtension list = NewList(count);
        Assert.Equal((length, count), (list.ContentSize, Shown(list).Length));
        Host.Drag(Middle, Middle + new Vector2(0, 150));
        Host.Run(2);
        // The drag pulls past the end and the list must come back. For one row, 140 - 400 is below
        // zero, so it rests at 0.
        Assert.Equal(MathF.Max(0, length - 400), list.ScrollPosition, 0.1f);
    }

    [Fact]
    public void Nothing_to_show_is_fine()
    {
        ScrollRectExtension list = NewList(0);
        Assert.Empty(Shown(list));
        // With no rows, a position query for any index answers 0 and the active index is -1,
        // rather than throwing.
        Assert.Equal((0, -1), (list.GetCellPosition(3, default), list.GetActiveIndex(default)));
    }

    [Fact]
    public void Jumps_bring_a_row_to_its_place()
    {
        ScrollRectExtension list = NewList(50);
        var warnings = new List<string>();
        Log.Written += line => warnings.Add(line.Text);
        // Valid indices are 0 to 49, so 50 and -1 are refused with a warning each and no jump.
        Assert.False(list.TryJumpTo(50, ScrollRectExtension.Alignment.TopOrLeft));
        Assert.False(list.TryJumpSmoothTo(-1, default));
        Assert.Equal(2, warnings.Count(text => text == "[Scroll Rect Extension] Given data index to jump is outside data count."));

        Assert.True(list.TryJumpTo(49, ScrollRectExtension.Alignment.TopOrLeft));
        Host.Step();
        // Row 49 starts at 5410 but the list can scroll only to 5530 - 400 = 5130, so the jump
        // stops at the end with the row in view.
        Assert.Equal((list.ScrollSize, 49), (list.ScrollPosition, Shown(list)[^1]));
        // GetCellPosition takes -1 for the last row, unlike the jumps, which refuse it.
        Assert.Equal(list.GetCellPosition(49, default), list.GetCellPosition(-1, default));

        list.JumpTo(0, default);
        Host.Step();
        int arrived = 0;
        list.TryJumpSmoothTo(20, ScrollRectExtension.Alignment.TopOrLeft, () => arrived++);
        // The smooth jump does not travel all the way: it starts at once three rows beyond the
        // target, at 2550 for row 23, and glides back to row 20 at 2220.
        Assert.Equal(20 + 23 * 110, list.ScrollPosition, 0.1f);
        Host.Run(0.1);
        Assert.InRange(list.ScrollPosition, 20 + 20.5f * 110, 20 + 22.5f * 110);
        Host.Run(0.15);
        Assert.Equal((20 + 20 * 110, 1), (MathF.Round(list.ScrollPosition), arrived));
        Assert.Equal(20, Shown(list)[0]);
    }

    [Fact]
    public void A_smooth_jump_before_the_first_load_arrives_too()
    {
        ScrollRectExtension list = NewList(50, loads: false);
        Assert.True(list.TryJumpSmoothTo(20, ScrollRectExtension.Alignment.TopOrLeft));
        // The jump has to outlive the list's first load, which happens without ReloadData being
        // called here.
        Host.Run(0.3);
        Assert.Equal(20, Shown(list)[0]);
    }

    [Fact]
    public void New_data_is_shown_from_wherever_one_likes()
    {
        ScrollRectExtension list = NewList(50);
        ((NumberList)list.Controller).count = 30;
        // The argument 1 loads the list at its end, where NormalizedScrollPosition reads 0: the
        // two scales run in opposite directions.
        list.ReloadData(1);
        Host.Step();
        Assert.Equal((29, 0), (Shown(list)[^1], MathF.Round(list.NormalizedScrollPosition, 3)));
        list.Spacing = 0;
        Host.Step();
        // Changing the spacing lays the list out again from the top, so row 1 starts at 20 + 100 +
        // 0 = 120.
        Assert.Equal((0, 120), (Shown(list)[0], TopOf(list, 1)));
    }

    [Fact]
    public void A_list_that_is_let_go_flies_on_and_can_snap_to_a_row()
    {
        ScrollRectExtension list = NewList(50, """<SimpleSnapModule />""");
        Host.Run(1);
        Host.Drag(Middle, Middle + new Vector2(0, 150), 0.1);
        float atRelease = list.ScrollPosition;
        Host.Run(0.2);
        // Separates flight from drag: the list must gain over 50 units after the finger has left.
        Assert.True(list.ScrollPosition > atRelease + 50);
        Host.Run(6);
        int row = list.GetActiveIndex(default);
        // Six seconds leave time for the flight to die down and the snap to finish, after which
        // the list rests on a row's own position.
        Assert.Equal(list.GetCellPosition(row, default), list.ScrollPosition, 1f);
    }

    [Fact]
    public void The_ready_made_list_takes_the_data_beside_it()
    {
        Template readyMade = Lantern.Templates.Get("LongList");
        Template row = ((NumberList)NewList(1).Controller).row;
        // Created inactive so that the controller can be added and filled before activation;
        // otherwise the list would wake without its data source.
        SceneObject made = readyMade.Create(Root, active: false);
        var data = made.Add<NumberList>();
        (data.row, data.count) = (row, 1000);
        made.SetActive(true);
        made.Get<ScrollRectExtension>()!.ReloadData();
        Host.Step(2);
        Assert.InRange(Shown(made.Get<ScrollRectExtension>()!).Length, 10, 13);
    }
}
