/*
 * Builds the teacher and its speech bubble, hung from the top edge; Say later switches the teacher
 * between the two heights and scales set here.
 */
using Engine.UI;
using Game.Client.Tutorial;

namespace Game.Client.Round;

public sealed partial class RoundTutorialWidget
{
    private const float Height = -878, HeightRiding = -535, ScaleRiding = 0.8f;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        _teacher = new UIObject("teacher") { Anchor = Anchor.TopEdge.By(0.5f, 0.5f), Height = 540 };
        _bubbleElement = _teacher.Add<TutorialBubbleElement>(bubble => bubble.Build());
        Content.Add(_teacher);
    }
}
