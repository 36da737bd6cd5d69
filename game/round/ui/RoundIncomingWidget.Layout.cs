using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundIncomingWidget
{
    private const float Size = 104;
    private const float MaxWidth = 900;

    /// <summary>So high that it stays above the road, where the enemies come from.</summary>
    private const float Height = 1165;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        _curtain = Object.Add<CanvasGroup>();
        // Only the sides glow: a veil over the whole screen would take the colour out of the ride's best moments.
        var mask = new Surface("vignette") { Name = "mask", Inset = new Edges(0, -1200) };
        _imageMask = mask.Image;
        _message = new Band("", BandKind.Alarm, Size) { Y = Height };
        _sign = new Picture("skull", 170) { Y = Height + 125 };
        var group = new UIObject("message") { Anchor = Anchor.Fill, Content = { mask, _message, _sign } };
        _canvasGroup = group.Add<CanvasGroup>();
        Content.Add(group);
    }

    private void Dress(BandKind kind, string sign)
    {
        _message.Kind = kind;
        _sign.Sprite = Art.Icon(sign);
        _imageMask.Color = kind == BandKind.Boss ? Theme.TooDear : Theme.Record;
    }

    /// <summary>Long messages are written smaller.</summary>
    private void Write(string message)
    {
        Label label = _message.Caption.Label;
        (label.Text, label.Size) = (message, Size);
        label.Size = Math.Min(Size, Size * MaxWidth / label.TextWidth);
    }
}
