/*
 * Builds the ride's interface as a stack of layers that each fill the screen, later ones above
 * earlier ones. The order of the Layer calls is thus the drawing order, from the danger layer up
 * to the interaction layer. _group and _interactionWidget are kept because OnUpdated hides
 * everything through the one, and the pause methods work through the other.
 */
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
        // The finger that comes back to steer is never too early.
        Get<TouchGuard>()!.Destroy();
        Content.Add(new Surface("shade-top") { Anchor = Anchor.TopEdge, Height = 260, Color = Color.White.WithAlpha(0.5f) });
        Layer<DangerWidget>("danger", danger => danger.Build(Context));
        // What moves along with the kart lies below what stands still.
        Layer<InputWidget>("input", input => input.Build(Context));
        Layer<PlayerWidget>("player", player => player.Build(Context));
        Layer<LevelWidget>("level", level => level.Build(Context)).Add<SafeArea>();
        Layer<ExperienceWidget>("experience", experience =>
        {
            experience.Build();
            experience.Setup(Context);
        }).Add<SafeArea>();
        _interactionWidget = Layer<InteractionWidget>("interaction", interaction => interaction.Build(Context));
        _interactionWidget.Add<SafeArea>();
    }

    /// <summary>
    /// Puts the layer into Content before adding the component, and returns the component so that
    /// the caller can keep it or add a SafeArea.
    /// </summary>
    private T Layer<T>(string name, Action<T> build) where T : Component, new()
    {
        var layer = new UIObject(name) { Anchor = Anchor.Fill };
        Content.Add(layer);
        return layer.Add(build);
    }
}
