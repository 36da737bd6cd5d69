using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A weapon that can evolve with the help of the ability on the card. The icon shakes if the kart has that weapon.</summary>
public sealed class AbilityWidgetEvoIcon : UIObject
{
    private readonly Surface _cap = new("cap-s-steel");
    private readonly Picture _icon;
    private readonly UIRotationShakeElement _shaker;

    public AbilityWidgetEvoIcon(float size) : base("evolves")
    {
        Size = new(size);
        _icon = new Picture((Sprite?)null, size * 0.74f);
        _cap.Inset = new Edges(7);
        Content.Add([new Surface("round", 26) { Color = Theme.Ink }, _cap, _icon]);
        _shaker = Add<UIRotationShakeElement>();
    }

    public void Setup(AbilityId abilityId, bool shake)
    {
        _icon.Sprite = AbilitiesRegistry.GetIcon(abilityId);
        _cap.Image.Sprite = Art.Surface(shake ? "cap-s-violet" : "cap-s-steel");
        if (shake)
            _shaker.Play();
        else
            _shaker.Stop();
    }

    /// <summary>Stops the shaking, which would otherwise go on invisibly during the ride.</summary>
    public void Rest() => _shaker.Stop();
}
