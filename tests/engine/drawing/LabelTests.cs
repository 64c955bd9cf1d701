using System.Numerics;

namespace Tests.Engine.Drawing;

public class LabelTests : DrawingFixture
{
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("<b>a</b><size=60%>b</size><color=#12345678>c</color><color=\"#00000000\">d</color><#FFFFFF>e</color>", "abcde")]
    [InlineData("2 < 3, a<b> bold </b>, <unknown> and <", "2 < 3, a bold , <unknown> and <")]
    [InlineData("<color=rubbish>x</color></color></size>", "x")]
    [InlineData("<sprite=\"Coin\" index=0>5<sprite=\"Coin\" index=1 color=#FF0000 tint=1 >", "\uFFFC5\uFFFC")]
    public void Tags_are_read_and_what_is_none_stays(string text, string characters) =>
        Assert.Equal(characters, new RichText(text, isLiteral: false).Characters);

    [Fact]
    public void Tags_nest_and_end_with_their_own_kind()
    {
        var text = new RichText("<color=red>1<size=50%>2<color=blue>3</size>4</color>5</color>6", isLiteral: false);
        Assert.Equal(
            [(1, Color.Parse("red")), (0.5f, Color.Parse("red")), (0.5f, Color.Parse("blue")), (1, Color.Parse("blue")), (1, Color.Parse("red")), (1, (Color?)null)],
            text.Stretches.Select(stretch => (stretch.Look.Size, stretch.Look.Color)));
    }

    [Fact]
    public void A_right_to_left_sign_needs_no_letter()
    {
        Label label = Text("50\u066A", 400, 40);
        Assert.True(label.PreferredWidth > 0);
    }

    [Fact]
    public void Letters_keep_their_size_while_another_program_writes()
    {
        var text = new ShapedText(new RichText("Town", isLiteral: true), Font.Default, default);
        float[] heights = [HeightAt(10), HeightAt(100)];
        Parallel.For(0, 4000, i => Assert.Equal(heights[i % 2], HeightAt(i % 2 == 0 ? 10 : 100)));

        float HeightAt(float fontSize)
        {
            var lines = new TextLines();
            lines.Break(text, fontSize, 1000, 1);
            using var block = new TextBlock();
            block.Build(text, lines, 1, 0);
            return block.Parts[0].Letters.Bounds.Height;
        }
    }

    [Fact]
    public void A_literal_text_shows_its_tags()
    {
        Label label = Text("<b>Mallory</b>", 400, 40);
        float bold = label.PreferredWidth;
        label.Literal = true;
        Assert.True(label.PreferredWidth > bold * 1.5f);
    }

    [Fact]
    public void Hidden_and_coloured_words_keep_their_place()
    {
        const string Hidden = "<color=\"#00000000\">Avocado</color> To <color=\"#00000000\">Vera</color>";
        Label label = Text("Avocado To Vera", 400, 40);
        float whole = label.PreferredWidth;
        label.Text = Hidden;
        Assert.Equal(whole, label.PreferredWidth);
        label.Text = "A<color=red>voca</color>do To Vera";
        Assert.Equal(whole, label.PreferredWidth);
    }

    [Fact]
    public void Lines_break_between_words_and_a_rectangle_of_the_preferred_size_holds_the_text()
    {
        Label label = Text("The bakery opens when the lake is calm", 100, 40);
        Vector2 size = label.GetPreferredSize(label.Text, 100);
        Assert.InRange(size.X, 60, 100);
        Assert.Equal(size.Y, label.PreferredHeight);
        label.Rect.SetSize(size);
        Assert.Equal(size.Y, label.PreferredHeight);

        label.Rect.SetSize(new Vector2(label.PreferredWidth, 10));
        Assert.Equal(MathF.Ceiling(20 * 1.25f), label.PreferredHeight);
    }

    [Fact]
    public void A_new_line_begins_with_its_first_letter()
    {
        Label label = Text("million", 200, 60);
        float word = label.PreferredWidth;
        label.Text = "1\n  million";
        Assert.Equal(word, label.PreferredWidth);
    }

    [Theory]
    [InlineData("The duck will take this parcel back for good.", 400, "The duck will take this|parcel back for good.")]
    [InlineData("Unbreakableword a", 182, "Unbreakableword|a")]
    public void Balanced_lines_leave_no_word_alone_and_break_none(string words, float room, string expected)
    {
        var text = new ShapedText(new RichText(words, isLiteral: true), Font.Default, default);
        var lines = new TextLines();
        lines.Break(text, 20, room, 1);
        lines.Balance(text, 1);
        Assert.Equal(expected, string.Join('|', lines.All.ToArray().Select(line => words[line.First..line.End].Trim())));
    }

    [Fact]
    public void A_text_shrinks_until_it_fits()
    {
        Label label = Text("Grand reopening", 100, 25);
        (label.AutoSize, label.Wrap, label.MinFontSize) = (true, false, 5);
        Assert.InRange(label.ShownFontSize, 10, 15);
        label.Rect.SetSize(new Vector2(400, 25));
        Assert.Equal(20, label.ShownFontSize);
        label.Rect.SetSize(new Vector2(5, 25));
        Assert.Equal(5, label.ShownFontSize);
    }

    [Fact]
    public void A_group_makes_room_for_a_new_text()
    {
        LayoutRect row = Box(0, 0, 200, 30);
        row.Object.Add<HorizontalGroup>().ChildControlWidth = true;
        Label label = Text("1", 10, 10, row), next = Text("x", 10, 10, row);
        Layout.Update();
        float before = next.Rect.LocalPosition.X;
        label.Text = "1000";
        Layout.Update();
        Assert.Equal(label.PreferredWidth, label.Rect.Width);
        Assert.True(next.Rect.LocalPosition.X > before + 20);
    }

    [Fact]
    public void Pictures_stand_among_the_letters_and_follow_a_new_set()
    {
        int asked = 0;
        TextSprites.Source = (_, name) =>
        {
            asked++;
            return name == "Coin" ? new InlineSprites { Name = name, Sprites = [Square("#FF0000")] } : null;
        };
        Label label = Text("<sprite=\"Coin\"><sprite=\"Coin\" index=0>", 100, 40);
        Draw();
        Assert.Equal("#ffff0000", At(40, 20));
        Assert.Equal(1, asked);

        InlineSprites held = TextSprites.Find("Coin")!;
        held.Sprites = [Square("#00FF00")];
        Assert.True(Draw());
        Assert.Equal("#ff00ff00", At(40, 20));
        Assert.Equal(label.PreferredWidth, label.GetPreferredSize("<sprite=\"Coin\"><sprite=\"Coin\">").X);
    }

    [Fact]
    public void Words_of_both_reading_directions_find_their_order()
    {
        const string Line = "ab \u05D0\u05D1 12 \u05D2";
        byte[] levels = ReadingOrder.Levels(Line);
        char[] seen = Line.ToCharArray();
        int[] order = [.. Enumerable.Range(0, seen.Length)];
        ReadingOrder.Arrange<int>(order, i => levels[i]);
        Assert.Equal("ab \u05D2 12 \u05D1\u05D0", new string([.. order.Select(i => seen[i])]));
    }

    private Label Text(string text, float width, float height, LayoutRect? parent = null)
    {
        var label = Box(0, 0, width, height, parent).Object.Add<Label>();
        (label.Text, label.FontSize) = (text, 20);
        return label;
    }
}
