using System.Numerics;
using Engine;
using Engine.UI;

namespace Tests.UI;

public sealed class TouchTests : UITest
{
    private int _clicks;

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_button()
    {
        Button button = MakeButton(Root);
        Tap(button.Rect);
        Assert.Equal(1, _clicks);

        Press(button.Rect);
        Assert.Equal(ButtonState.Pressed, button.State);
        Move(new Vector2(10, 10));
        Release();
        Assert.Equal(1, _clicks);

        button.IsInteractable = false;
        Tap(button.Rect);
        Assert.Equal(1, _clicks);
        button.Click();
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void The_topmost_that_catches_wins()
    {
        Button button = MakeButton(Root);
        var cover = new UIObject("cover", Root) { Anchor = Anchor.Fill };
        Tap(button.Rect);
        Assert.Equal(1, _clicks);

        cover.CatchesTouches = true;
        Assert.Equal(cover, Pointers.Find(button.Rect.ScreenCenter));
        Tap(button.Rect);
        Assert.Equal(1, _clicks);

        cover.Scale = 0;
        Tap(button.Rect);
        Assert.Equal(2, _clicks);

        // Windows of the global layer cover local ones with the same number; a higher number covers both.
        cover.Destroy();
        UIObject global = Canvas.Make("global", Scenes.Persistent, isGlobal: true);
        var shade = new UIObject("shade", global) { Anchor = Anchor.Fill, CatchesTouches = true };
        Assert.Equal(shade, Pointers.Find(button.Rect.ScreenCenter));
        Root.Get<Canvas>()!.Order = 1;
        Assert.Equal(button.Object, Pointers.Find(button.Rect.ScreenCenter));
    }

    [Fact]
    public void A_list_takes_the_finger_from_its_button_and_runs_on()
    {
        var content = new UIObject { Anchor = Anchor.TopEdge, Height = 5000 };
        var view = new UIObject { Size = new Vector2(1000, 1000), Content = { content } };
        view.Add<Mask>();
        ScrollView scroll = view.Add<ScrollView>(scroll => scroll.Content = content.Rect);
        Root.Content.Add(view);
        Button button = MakeButton(content);
        Assert.Equal(1, scroll.NormalizedPosition.Y, 0.001);

        Press(view.Rect);
        Move(view.Rect.ScreenCenter + new Vector2(0, 300));
        float dragged = content.Y;
        Assert.InRange(dragged, 300, 400);
        Release();
        Assert.Equal(0, _clicks);
        Frames(10);
        Assert.True(content.Y > dragged + 20, "it should run on");
        Frames(300);
        Assert.Equal(Vector2.Zero, scroll.Velocity);

        scroll.NormalizedPosition = Vector2.Zero;
        Assert.Equal(4000, content.Y);
        Press(view.Rect);
        Move(view.Rect.ScreenCenter + new Vector2(0, 300));
        Assert.True(content.Y > 4050);
        Release();
        Frames(120);
        Assert.Equal(4000, content.Y, 1f);

        // An element that its mask hides can't be touched.
        Assert.Null(Pointers.Find(button.Rect.ScreenCenter));
    }

    private Button MakeButton(UIObject parent)
    {
        var thing = new UIObject("button", parent) { Size = new Vector2(300, 150) };
        Button button = thing.Add<Button>();
        button.Clicked += Count;
        return button;
    }

    private void Count() => _clicks++;
}
