using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>
/// The connection between two talents on the pipe, or between two groups the account level that is needed. Both neighbouring
/// cells draw it, because either can be in front.
/// </summary>
public sealed class TalentsJoint : UIObject
{
    private readonly UIObject _level;
    private readonly Picture _clamp;
    private readonly Badge _badge;

    public TalentsJoint(Anchor edge, float pipeX) : base("joint")
    {
        Anchor = edge.By(0.5f, 0.5f);
        _clamp = new Picture(Art.Surface("pipe-joint")) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = pipeX };
        _badge = new Badge("1", size: 116) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = pipeX };
        _level = new UIObject("level")
        {
            Anchor = Anchor.Fill,
            Content = { new Surface("dashes") { Anchor = Anchor.Belt, Height = 10, Inset = new Edges(pipeX + 70, 0, 0, 0) }, _badge },
        };
        Content.Add([_clamp, _level]);
    }

    /// <param name="index">The index of the talent below it.</param>
    public void Setup(int index)
    {
        _level.IsActive = (index + 1) % TalentsModule.TalentsPerLevel == 0;
        _clamp.IsActive = !_level.IsActive;
        _badge.Text = $"{index / TalentsModule.TalentsPerLevel + 1}";
    }
}
