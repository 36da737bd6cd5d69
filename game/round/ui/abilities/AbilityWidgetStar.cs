using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A star for one level of an ability: lit if the level is reached, blinking if it is the next, otherwise dark.</summary>
public sealed class AbilityWidgetStar : UIObject
{
    private const float FadeDuration = 0.5f;

    /// <summary>The star of a normal ability and that of an evolved one.</summary>
    private readonly Surface[] _stars = [new("star-on"), new("star-evo")];

    public AbilityWidgetStar(float size) : base("star")
    {
        Size = new(size);
        Content.Add(new Surface("star-off"));
        Content.Add(_stars);
    }

    /// <param name="isFading">Whether the star of the next level blinks.</param>
    public void Setup(int currentLevel, int starLevel, int skillLevel, bool isFading)
    {
        bool isLit = currentLevel >= starLevel, isNext = isFading && starLevel == currentLevel + 1;
        for (int i = 0; i < _stars.Length; i++)
        {
            Image star = _stars[i].Image;
            Tween.KillAll(star);
            star.Alpha = isNext ? 0 : 1;
            star.Object.IsActive = i == skillLevel && (isLit || isNext);
            if (isNext)
                star.FadeTo(1, FadeDuration).Loops(-1, yoyo: true).Real();
        }
    }
}
