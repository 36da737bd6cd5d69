using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A panel of keys that change a running ride, for trying things out. The ride stays paused when it closes.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundCheatWindow : Window
{
    private const int SpeedMult2 = 2;
    private const int SpeedMult5 = 5;

    private UIObject _container = null!;
    private LiveModule _liveModule = null!;
    private HeroModule _heroModule = null!;
    private bool _isSpeedToggled;
    private float _oldSpeed;
    private float _oldAccel;

    protected override void OnSetup(IClientContext context)
    {
        _liveModule = context.Get<LiveModule>()!;
        _heroModule = context.Get<HeroModule>()!;
        CameraDynamicModule resolution = context.Get<CameraDynamicModule>()!;

        Create("toggle input type", Cap.Green, context.Get<InputModule>()!.ToggleType);
        Create("toggle speed mode x2", Cap.Blue, () => ToggleSpeed(SpeedMult2));
        Create("toggle speed mode x5", Cap.Blue, () => ToggleSpeed(SpeedMult5));
        Create("toggle cruise control", Cap.Green, () => _heroModule.SetCruiseControl(!_heroModule.IsCruiseControl));
        Create("suicide", Cap.Green, () => _heroModule.Kart.Hero.Suicide());
        Create("complete", Cap.Green, _liveModule.Victory);
        Create("debug input", Cap.Red, () => KartMovement.Debug = true);
        Create("scale up", Cap.Red, resolution.ScaleUp);
        Create("scale down", Cap.Red, resolution.ScaleDown);
    }

    protected override void OnShow(IWindowArgs? args) => _liveModule.Pause();

    private void Create(string title, Cap paint, Action callback) => _container.Content.Add(new CapButton(title, paint, CapSize.S)
    {
        Clicked = () =>
        {
            callback();
            DirectlyHide();
        },
    });

    /// <summary>Whatever made the kart faster, the next press makes it normal again.</summary>
    private void ToggleSpeed(int factor)
    {
        KartSettings settings = _heroModule.Kart.KartSettings;
        if (_isSpeedToggled)
        {
            (settings.MaxSpeed, settings.Acceleration) = (_oldSpeed, _oldAccel);
        }
        else
        {
            (_oldSpeed, _oldAccel) = (settings.MaxSpeed, settings.Acceleration);
            settings.MaxSpeed *= factor;
            settings.Acceleration *= factor;
        }
        _isSpeedToggled = !_isSpeedToggled;
    }
}
