using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundInterfaceWidget
{
    protected override void Build()
    {
        InvokeAudioEvent = false;
        _group = Object.Add<CanvasGroup>();
        Content.Add(new Surface("shade-top") { Anchor = Anchor.TopEdge, Height = 260, Color = Color.White.WithAlpha(0.5f) });
        _dangerWidget = Layer<DangerWidget>("danger", danger => danger.Build());
        // What moves along with the kart lies below what stands still.
        _inputWidget = Layer<InputWidget>("input", input => input.Build());
        _playerWidget = Layer<PlayerWidget>("player", player => player.Build());
        _levelWidget = Layer<LevelWidget>("level", level => level.Build());
        _experienceWidget = Layer<ExperienceWidget>("experience", experience => experience.Build());
        _interactionWidget = Layer<InteractionWidget>("interaction", interaction => interaction.Build());
        foreach (Component still in (Component[])[_levelWidget, _experienceWidget, _interactionWidget])
            still.Add<SafeArea>();
    }

    private T Layer<T>(string name, Action<T> build) where T : Component, new()
    {
        var layer = new UIObject(name) { Anchor = Anchor.Fill };
        Content.Add(layer);
        return layer.Add(build);
    }
}
