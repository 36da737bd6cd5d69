/*
 * Builds the lottery: a wheel of slots around the play button, and above it the fade, the bonus,
 * the reward cards and the exit button. The order within Content decides what covers what, so the
 * fade can darken the wheel but not the rewards. Rewards, exit button and blocker start inactive.
 * Control enters through OnButtonPlay, OnButtonBlocker and OnButtonExit, and through OnComplete
 * when the animation ends.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundLotteryWindow
{
    private const int SlotCount = 12;
    private const float SlotRadius = 504;

    protected override void Build()
    {
        _animation.CallbackComplete = OnComplete;
        // The button scales itself when it is pressed, so it is let in and out by what holds it.
        _playPlace = new UIObject("play_place")
        {
            Content =
            {
                new CapButton(
                    "[round_lottery_window_play]", Cap.Yellow, CapSize.L with { Height = 290, Letters = Letters.Outlined(150, 16, 9) })
                {
                    Name = "play", Width = 566, Clicked = OnButtonPlay,
                },
            },
        };
        // Sine goes to x and cosine to y, so slot 0 is at the top and the rest follow clockwise,
        // 360 / 12 = 30 degrees apart: slot 3 lies at (504, 0), slot 6 at (0, -504).
        for (int i = 0; i < SlotCount; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / SlotCount);
            _animation.AddSlot(new RoundLotteryPointWidget { Position = new Vector2(sin, cos) * SlotRadius });
        }
        // Creates as many cards as can ever be needed, all hidden. This has to happen before
        // Content is filled below, where the column takes in what _rewards holds.
        for (int i = 0; i < MaxRewards; i++)
            _rewards.Add(new RoundLotteryRewardWidget { IsActive = false });
        // Lies over the wheel from the start, though at alpha 0, so it must let touches through or
        // the play button could not be pressed.
        var fade = new Shade(1) { CatchesTouches = false };
        _canvasFade = fade.Add<CanvasGroup>(group => group.Alpha = 0);

        Content.Add([
            new Shade(0.82f),
            new Surface("sunburst")
            {
                Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -1628, Size = new(5000), Color = Color.White.WithAlpha(0.06f),
            },
            (_title = new Plate("[round_lottery_window_title]", 112, 170) { Anchor = Anchor.Top.By(0.5f, 0.5f) }),
            (_wheel = new UIObject("wheel")
            {
                Anchor = Anchor.Top.By(0.5f, 0.5f), Size = new(1410),
                Content = { new Picture(Art.Surface("lottery-wheel")), _animation.Slots, _playPlace },
            }),
            fade,
            (_bonus = new RoundLotteryBonusGold { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -690 }),
            new Column { Anchor = Anchor.Top, Y = -910, Spacing = 66, Content = { _rewards } },
            (_containerIcons = new UIObject("icons") { Anchor = Anchor.Fill }),
            new UIObject("bottom")
            {
                Anchor = Anchor.Bottom.By(0.5f, 0.5f), Y = 536,
                Content =
                {
                    (_exitPlace = new UIObject("exit_place")
                    {
                        IsActive = false, Size = new(886, 248),
                        Content =
                        {
                            new CapButton("[round_result_window_continue]", Cap.Yellow, CapSize.Go)
                            {
                                Name = "exit", Width = 886, Clicked = OnButtonExit,
                            },
                        },
                    }),
                },
            },
            (_blocker = new UIObject("skip") { Anchor = Anchor.Fill, IsActive = false }),
        ]);
        // Tapping anywhere skips the animation, but not the results.
        _blocker.Add<Button>().Clicked += OnButtonBlocker;
        // Guards the exit button against a touch that comes too early, such as the last of several
        // taps meant to skip the animation.
        _exitPlace.Add<TouchGuard>();
    }
}
