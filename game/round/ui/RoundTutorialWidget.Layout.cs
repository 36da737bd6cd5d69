using Engine.UI;
using Game.Client.Tutorial;

namespace Game.Client.Round;

public sealed partial class RoundTutorialWidget
{
    protected override void Build()
    {
        InvokeAudioEvent = false;
        var teacher = new UIObject("teacher") { Anchor = Anchor.TopEdge.By(0.5f, 0.5f), Y = -878, Height = 540 };
        _bubbleElement = teacher.Add<TutorialBubbleElement>(bubble => bubble.Build());
        Content.Add(teacher);
    }
}
