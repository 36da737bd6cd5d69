using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>An animated chest that shakes, opens with a burst of light, and stays open.</summary>
public sealed partial class ChestBoxWidget : UIObject
{
    /// <summary>Seconds from the first shaking to the open chest.</summary>
    private const float TimeShow = 0.4f;

    private const float TimeHide = 1;

    private readonly Picture _chest = new((Sprite?)null) { Name = "picture", Size = new(1080, 1026), Scale = 1 };

    /// <summary>Placed so that the rays come out of the chest's opening.</summary>
    private readonly Surface _burst = new("chest-burst") { Anchor = Anchor.Center, Size = new(1560, 930), Y = 440 };

    private readonly Surface _light = new("sunburst") { Anchor = Anchor.Center, Size = new(1380), Color = Engine.Color.Hex("d9a520") };
    private Color _color;

    public ChestBoxWidget() : base("chest")
    {
        Size = new(1080, 1026);
        _light.Add<ElementRotation>(rotation => (rotation.Duration, rotation.Lasting) = (60, 6));
        Content.Add([_light, _burst, _chest]);
    }

    public void Setup(Color color)
    {
        _color = color;
        _burst.IsActive = _light.IsActive = false;
        _chest.Scale = 0;
        Turn(0);
    }

    /// <param name="token">Cancelled when the window closes.</param>
    public async Task Show(CancellationToken token)
    {
        Audio();
        await _chest.ScaleTo(1, TimeShow * 0.4f).Ease(Ease.OutBack).Real().ToTask(token);
        Turn(1);
        _burst.IsActive = true;
        _burst.Scale = 0.4f;
        _burst.ScaleTo(1, TimeShow * 0.4f).Ease(Ease.OutSine).Real().ToTask(token).Forget();
        _chest.Scale = 1.12f;
        await _chest.ScaleTo(1, TimeShow * 0.6f).Ease(Ease.OutBack).Real().ToTask(token);
        Turn(2);
        _burst.IsActive = false;
        _light.IsActive = true;
        Idle(token).Forget();
    }

    /// <summary>Lets the open chest disappear.</summary>
    public async Task Hide(CancellationToken token)
    {
        // It no longer breathes.
        Tween.KillAll(_chest);
        _burst.IsActive = _light.IsActive = false;
        await _chest.ScaleTo(0, TimeHide).Ease(Ease.InBack).Real().ToTask(token);
    }

    /// <summary>Plays the sound for this kind of chest.</summary>
    private void Audio() =>
        AudioEvent.Play(_color == Color.Epic ? AudioType.UIRewardChestOpenBig : AudioType.UIRewardChestOpenSmall);

    /// <summary>Shows one of the chest's pictures.</summary>
    /// <param name="state">0 for closed, 1 for bursting, 2 for open.</param>
    private void Turn(int state)
    {
        _chest.IsActive = _color != Color.None;
        if (_chest.IsActive)
            _chest.Sprite = Art.Chest(_color.GetMemberDescription(), state);
    }

    private async Task Idle(CancellationToken token)
    {
        while (true)
        {
            await _chest.ScaleTo(1.02f, 0.9f).Ease(Ease.InOutSine).Real().ToTask(token);
            await _chest.ScaleTo(1, 0.9f).Ease(Ease.InOutSine).Real().ToTask(token);
        }
    }
}
