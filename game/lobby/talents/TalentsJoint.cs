using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>
/// Between two rungs of the ladder: a clamp, or where a row ends the account level it needs. Both rungs show it, as either
/// may lie in front.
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

    /// <param name="index">Of the rung below it.</param>
    public void Setup(int index)
    {
        _level.IsActive = (index + 1) % TalentsModule.TalentsPerLevel == 0;
        _clamp.IsActive = !_level.IsActive;
        _badge.Text = $"{index / TalentsModule.TalentsPerLevel + 1}";
    }
}
