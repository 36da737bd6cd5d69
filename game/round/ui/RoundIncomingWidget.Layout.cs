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
        var mask = new UIObject("mask") { Anchor = Anchor.Fill };
        _imageMask = mask.Add<Image>(image => image.IsPlain = true);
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
        _imageMask.Color = kind == BandKind.Won ? Theme.Record : Theme.TooDear;
    }

    /// <summary>Long messages are written smaller.</summary>
    private void Write(string message)
    {
        Label label = _message.Caption.Label;
        (label.Text, label.Size) = (message, Size);
        label.Size = Math.Min(Size, Size * MaxWidth / label.TextWidth);
    }
}
