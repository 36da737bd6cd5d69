/*
 * Plays the opening of one chest: it pops up, bursts, opens and then breathes gently. Setup comes
 * first, since it stores the colour that sprite and sound depend on and shrinks the chest to zero;
 * Show then runs the steps in turn. Show returns once the lid is open, while the breathing goes on
 * under _idle until Setup or OnDisabled cancels it.
 */
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A chest that shakes, bursts and then stands open in its own light.</summary>
public sealed partial class ChestBoxWidget : Component
{
    /// <summary>Seconds from the first shake to the open lid.</summary>
    private const float TimeShow = 0.4f;

    private readonly Restartable _idle = new();
    private Color _color;

    public Picture Chest { get; set; } = null!;

    public UIObject Burst { get; set; } = null!;

    public UIObject Light { get; set; } = null!;

    public void Setup(Color color)
    {
        _color = color;
        _idle.Cancel();
        Burst.IsActive = Light.IsActive = false;
        Chest.Scale = 0;
        Turn(0);
    }

    public async Task Show(CancellationToken token)
    {
        Audio();
        // Takes 0.16 s of the 0.4 s; the settling after the burst takes the other 0.24 s.
        await Chest.ScaleTo(1, TimeShow * 0.4f).Ease(Ease.OutBack).Real().ToTask(token);
        Turn(1);
        Burst.IsActive = true;
        Burst.Scale = 0.4f;
        // Not awaited, so it grows alongside the chest and, at 0.16 s, is done before it is
        // hidden.
        Burst.ScaleTo(1, TimeShow * 0.4f).Ease(Ease.OutSine).Real().ToTask(token).Forget();
        Chest.Scale = 1.12f;
        await Chest.ScaleTo(1, TimeShow * 0.6f).Ease(Ease.OutBack).Real().ToTask(token);
        Turn(2);
        Burst.IsActive = false;
        Light.IsActive = true;
        Idle(_idle.Restart(Life)).Forget();
    }

    protected override void OnDisabled() => _idle.Cancel();

    /// <summary>Heavy chests sound heavier.</summary>
    private void Audio() =>
        AudioEvent.Play(_color == Color.Epic ? AudioType.UIRewardChestOpenBig : AudioType.UIRewardChestOpenSmall);

    /// <param name="state">0 shut, 1 bursting, 2 open.</param>
    private void Turn(int state)
    {
        // With Color.None the picture is hidden and no sprite is looked up.
        Chest.IsActive = _color != Color.None;
        if (Chest.IsActive)
            Chest.Sprite = Art.Chest(_color.GetMemberDescription(), state);
    }

    private async Task Idle(CancellationToken token)
    {
        while (true)
        {
            await Chest.ScaleTo(1.02f, 0.9f).Ease(Ease.InOutSine).Real().ToTask(token);
            await Chest.ScaleTo(1, 0.9f).Ease(Ease.InOutSine).Real().ToTask(token);
        }
    }
}
