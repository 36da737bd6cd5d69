using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>
/// The connection between two talents on the pipe. Between two groups it is a gate with the account level that the talents above
/// it need; a closed one says so. Both neighbouring cells draw it, because either can be in front.
/// </summary>
public sealed class TalentsJoint : UIObject
{
    private readonly float _pipeX;
    private readonly UIObject _level;
    private readonly Picture _clamp;
    private readonly Badge _badge;
    private readonly Caption _needed;
    private readonly Surface _dashes;

    public TalentsJoint(Anchor edge, float pipeX) : base("joint")
    {
        _pipeX = pipeX;
        Anchor = edge.By(0.5f, 0.5f);
        _clamp = new Picture(Art.Surface("pipe-joint")) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = pipeX };
        _badge = new Badge("1", size: 116) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = pipeX };
        _needed = new Caption("[talents_window_level]", Letters.SmallRow with { Color = Theme.Record })
        {
            Anchor = Anchor.Left, X = pipeX + 86,
        };
        _dashes = new Surface("dashes") { Anchor = Anchor.Belt, Height = 10 };
        _level = new UIObject("level") { Anchor = Anchor.Fill, Content = { _dashes, _badge, _needed } };
        Content.Add([_clamp, _level]);
    }

    /// <param name="index">The index of the talent below it.</param>
    /// <param name="playerLevel">The level of the player's account.</param>
    public void Setup(int index, int playerLevel)
    {
        int level = (index + 1) / TalentsModule.TalentsPerLevel + 1;
        _level.IsActive = (index + 1) % TalentsModule.TalentsPerLevel == 0;
        _clamp.IsActive = !_level.IsActive;
        _badge.Text = $"{level}";
        _needed.IsActive = level > playerLevel;
        _dashes.Inset = new Edges(_pipeX + (_needed.IsActive ? 110 + _needed.Width : 70), 0, 0, 0);
    }
}
