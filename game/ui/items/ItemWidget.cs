using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>Base of cards for things that the player can own. The look is up to <see cref="ItemCard"/>.</summary>
public abstract class ItemWidget : Component
{
    private UIItemBait01Animation? _animationBite;
    private UIObject? _effectBite;

    public ItemCard Card => (ItemCard)Object;

    protected ExtendedButton Button { get; private set; } = null!;

    /// <summary>Lets the card's picture wiggle, to attract attention.</summary>
    /// <param name="effect">Creates an additional effect behind the picture.</param>
    public void PlayBaitAnimation(Func<UIObject>? effect = null)
    {
        _effectBite?.Destroy();
        _effectBite = effect == null ? null : Template.Make(effect);
        if (_effectBite != null)
        {
            Card.Content.Add(_effectBite);
            _effectBite.SiblingIndex = Card.Image.Object.SiblingIndex;
        }
        _animationBite ??= Card.Image.Add<UIItemBait01Animation>();
        _animationBite.Play();
    }

    public void StopBaitAnimation()
    {
        _effectBite?.Destroy();
        _effectBite = null;
        _animationBite?.Stop();
    }

    internal static T Make<T>(UIObject root, float width) where T : ItemWidget, new() => Template.Make(() =>
    {
        var card = new ItemCard(width);
        root.Content.Add(card);
        var button = card.Add<ExtendedButton>(button => button.InvokeAudioEvent = false);
        return card.Add<T>(widget =>
        {
            widget.Button = button;
            button.Clicked += widget.OnClick;
        });
    });

    protected abstract void OnClick();
}
