/*
 * Checks how a label measures, breaks, balances and shrinks its text, and how a text input handles
 * typing, focus, caret and clipboard. MakeLabel gives a label of size 50 whose rectangle fits its
 * text; a test then sets a width or turns wrapping on. Measure gives the width at size 1, hence
 * the factor of 50. Typed letters and pressed keys are followed by a frame before the result is
 * read.
 */
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Tests.UI;

public sealed class TextTests : UITest
{
    /// <summary>
    /// The rectangle must be as wide as the text without its tags; 5&lt;6 &gt; 4 holds no tag and
    /// stays whole. With markup off, the tags are measured as letters.
    /// </summary>
    [Theory]
    [InlineData("12", "<color=#A5EE63>1</color>2")]
    [InlineData("3x Rusty gun", "3x <color=#ff0000ff>Rusty gun")]
    [InlineData("5<6 > 4", "5<6 > 4")]
    [InlineData("bold and big", "<b>bold</b> and <size=100%>big")]
    public void Tags_take_no_room(string plain, string text)
    {
        Label label = MakeLabel(text);
        Assert.Equal(MathF.Ceiling(Font.Black.Measure(plain) * 50), label.Rect.Width, 0.01);
        label.HasMarkup = false;
        Assert.Equal(MathF.Ceiling(Font.Black.Measure(text) * 50), label.Rect.Width, 0.01);
    }

    [Fact]
    public void Lines_break_at_spaces_and_only_endless_words_inside()
    {
        Label label = MakeLabel("one two three");
        float two = MathF.Ceiling(Font.Black.Measure("one two") * 50);
        label.Wraps = true;
        ((UIObject)label.Object).Width = two;
        Assert.Equal(2, label.LineCount);
        Assert.Equal(two, label.TextWidth, 1.0);
        // With no space to break at, the word is split inside, and the longest line must still
        // fill at least half the width.
        label.Text = "onetwothreefourfive";
        Assert.InRange(label.LineCount, 3, 4);
        Assert.InRange(label.TextWidth, two / 2, two + 1);
        label.Text = "a\nb\n\nc";
        Assert.Equal(4, label.LineCount);
    }

    /// <summary>
    /// The box just fits the room text, so a full first line would leave "bombs." alone on the
    /// second. Balanced, "They bring the bombs." becomes the longest line.
    /// </summary>
    [Theory]
    [InlineData("Calls two planes. They bring the bombs.", "Calls two planes. They bring the", "They bring the bombs.")]
    [InlineData("Congratulations my friend", "Congratulations my", "Congratulations")]
    public void A_few_lines_are_of_like_length_and_words_stay_whole(string text, string room, string longest)
    {
        Label label = MakeLabel(text);
        (label.Wraps, label.IsBalanced) = (true, true);
        ((UIObject)label.Object).Width = MathF.Ceiling(Font.Black.Measure(room) * 50);
        Assert.Equal(2, label.LineCount);
        Assert.InRange(label.TextWidth, Font.Black.Measure(longest) * 50 - 60, Font.Black.Measure(longest) * 50 + 1);
    }

    [Fact]
    public void Letters_shrink_only_so_far()
    {
        Label label = MakeLabel("a text that is far too long");
        ((UIObject)label.Object).Width = 400;
        label.MinSize = 20;
        Assert.InRange(label.TextWidth, 380, 401);
        // At a limit of 45 the text may no longer shrink into the 400 and stays wider than its
        // box.
        label.MinSize = 45;
        Assert.True(label.TextWidth > 440);
    }

    [Fact]
    public void The_player_types_and_goes_elsewhere()
    {
        var box = new UIObject("field", Root) { Size = new(600, 120) };
        Label label = MakeLabel("");
        TextInput input = box.Add<TextInput>(input =>
        {
            (input.Label, input.MaxLength) = (label, 5);
            input.Filter = static (_, letter) => letter == '7' ? '\0' : char.ToUpperInvariant(letter);
        });
        string? ended = null;
        input.Ended += text => ended = text;
        // Without focus the letter is lost.
        foreach (char letter in "x")
            Input.Type(letter);
        Frames();
        Assert.Equal("", input.Text);

        Tap(box.Rect);
        // The filter drops the 7, and the ! comes after the limit of 5 letters.
        foreach (char letter in "ru7sty!")
            Input.Type(letter);
        Frames();
        Assert.Equal("RUSTY", label.Text);
        // The cursor goes before the Y, so Backspace takes the T.
        Input.Press(Key.Left);
        Frames();
        Input.Press(Key.Backspace);
        Frames();
        Assert.Equal("RUSY", input.Text);

        Input.SetTouch(1, new(5, 5));
        Frames(2);
        Assert.Equal("RUSY", ended);
        Assert.Null(TextInput.Focused);
    }

    [Fact]
    public void A_long_text_scrolls_with_the_cursor_and_is_replaced_as_a_whole()
    {
        var field = new Field("", 800, 400);
        Root.Content.Add(field);
        field.Input.Focus();
        foreach (char letter in string.Concat(Enumerable.Repeat("one more line\n", 20)))
            Input.Type(letter);
        Strike(Key.End);
        // 20 lines of 14 characters, the line break included.
        Assert.Equal(280, field.Input.Text.Length);
        Assert.True(field.Rect.Touches(field.Input.Caret!.ScreenCenter));
        Strike(Key.Home);
        Assert.True(field.Rect.Touches(field.Input.Caret.ScreenCenter));

        GameWindow.Clipboard = "two\nlines";
        // Both keys are held, so the shortcut works whichever of them the platform uses.
        Input.Hold(Key.LeftControl, true);
        Input.Hold(Key.LeftCommand, true);
        Strike(Key.A);
        Strike(Key.V);
        Assert.Equal("two\nlines", field.Input.Text);

        void Strike(Key key)
        {
            Input.Press(key);
            Frames();
        }
    }

    [Fact]
    public void The_caret_follows_the_lines()
    {
        Label label = MakeLabel("one\ntwo three");
        (label.Wraps, label.Align) = (true, Align.TopLeft);
        ((UIObject)label.Object).Width = 200;
        Assert.Equal(3, label.LineCount);
        Box box = label.Rect.Box;
        Assert.Equal(box.X, label.PlaceOf(0).X, 0.1);
        // Lines are 60 high, so their middles lie 30, 90 and 150 below the top. Index 3 is the end
        // of "one"; 4 and 8 begin the next two lines.
        Assert.Equal(box.Top - 30, label.PlaceOf(3).Y, 0.1);
        Assert.Equal(box.Top - 90, label.PlaceOf(4).Y, 0.1);
        Assert.Equal(box.Top - 150, label.PlaceOf(8).Y, 0.1);
        // Runs up to Length itself, because the caret can stand behind the last letter.
        for (int i = 0; i <= label.Text.Length; i++)
            Assert.Equal(i, label.IndexAt(label.PlaceOf(i)));
    }

    private Label MakeLabel(string text)
    {
        var thing = new UIObject("label", Root);
        Label label = thing.Add<Label>(label => (label.Size, label.Text) = (50, text));
        (thing.Rect.FitWidth, thing.Rect.FitHeight) = (true, true);
        return label;
    }
}
