/*
 * Builds the objects that the rest of the widget switches on and off: a veil over the whole screen
 * that waits for a touch, a hint with a finger on a stick, and the pause button. Build has to run
 * before the other methods, which use these objects without checking them. The veil's container
 * and the hint start inactive.
 */
using System.Numerics;
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class InteractionWidget
{
    private const float NormalAlpha = 0.1f;

    /// <summary>How much the ride is darkened before the first ride of all, when there are texts to read.</summary>
    private const float TutorialAlpha = 0.5f;

    // Seconds of the finger's animation that shows how to steer.
    private const float FingerTime = 0.8f;
    /// <summary>
    /// The two ends of the finger's swing. Their heights are equal, so it moves 110 units straight
    /// sideways and back.
    /// </summary>
    private static readonly Vector2 FingerLeft = new(-30, -66);
    private static readonly Vector2 FingerRight = new(80, -66);

    private Picture _finger = null!;

    public void Build(IClientContext context)
    {
        context.Fill(this);
        var veil = new UIObject("background") { Anchor = Anchor.Fill, CatchesTouches = true };
        _imagePauseBackground = veil.Add<Image>(image => (image.IsPlain, image.Color) = (true, Theme.Ink));
        // Has to come after the context is filled and the veil's image exists, because
        // ToggleTutorial sets that image's alpha at once.
        if (_roundTutorialModule.IsTutorial)
            ToggleTutorial();
        veil.Add<ResumeButton>().OnDown += OnButtonResume;
        _finger = new Picture("finger", 216) { Position = FingerLeft };
        _containerPause = new UIObject("waiting") { Anchor = Anchor.Fill, IsActive = false, Content = { veil } };
        _hint = new UIObject("hint")
        {
            Anchor = Anchor.Fill, IsActive = false,
            Content =
            {
                new Caption("[round_interface_hold]", Letters.Hero with { Size = 112 }) { Anchor = Anchor.Bottom.By(0.5f, 0.5f), Y = 434 },
                new Picture(Art.Surface("stick-hint"))
                {
                    Anchor = Anchor.Bottom.By(0.5f, 0.5f), Y = 290, Scale = 0.76f, Content = { _finger },
                },
            },
        };
        _buttonPause = new IconButton("pause", Cap.Steel, CapSize.Square with { Height = 140, Lip = 14, Icon = 70, Padding = 35 })
        {
            Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -30), Clicked = OnButtonPause,
        };
        _buttonPause.Add<InputIgnoreUIComponent>();
        // The pause button is a sibling of the waiting screen, not its child, so hiding that
        // screen leaves the button as it is.
        this.Content.Add([_containerPause, _hint, _buttonPause]);
    }
}
