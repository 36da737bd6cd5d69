using System.Numerics;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Level;

namespace Driver.Players;

/// <summary>
/// Plays rides with one finger by what is on the screen: holds it to drive, avoids dangers, collects pickups, and chooses
/// abilities with the real buttons. Never repairs a wreck.
/// </summary>
public sealed class ScriptedPlayer(PlayerSkill skill, int finger)
{
    private const int Places = 13;
    private const string Recommended = "GOOD PICK";

    /// <summary>Seconds that every player needs to read a card, regardless of skill.</summary>
    private const float ReadingTime = 0.7f;

    /// <summary>Seconds after which a finger that doesn't start the kart is lifted for another try.</summary>
    private const double UselessTime = 0.3;

    private readonly RoadView _view = new();
    private readonly Queue<(double Time, float Place)> _decisions = new();
    private readonly RandomSource _whims = new(17);
    private double _nextGlance;
    private float _wanted, _chosen;
    private float _x = 0.5f;
    private bool _isDown;
    private double _downSince;
    private UIObject? _pressed;
    private double _pressEnd;
    private double _readyAt;
    private string _lastWindow = "";

    /// <summary>Decides what the finger does; to be called before each frame.</summary>
    public void Play()
    {
        if (Application.Instance?.LocalContext is not RoundContext { IsLoaded: true } round || Ride.IsCurtainClosed)
            return;
        if (!skill.IsArmed)
            Disarm(round.Get<AbilityModule>()!);
        if (_pressed != null)
            FinishPress();
        else if (Ride.Phase is "running" or "waiting" or "paused" && FindDialog() is null)
            Drive(round);
        else if (Ride.Phase != "results")
            CommandResult();
        else
            Lift();
    }

    public void Stop() => Lift();

    private static void Disarm(AbilityModule abilities)
    {
        while (abilities.ActiveAbilities.Count > 0)
            abilities.RemoveAbility(abilities.ActiveAbilities[0]);
    }

    private static string? FindDialog() =>
        ScreenReader.OpenWindows().LastOrDefault(name => name is "RoundLevelUpWindow" or "RoundLotteryWindow" or "RoundRevivalWindow");

    private void Drive(RoundContext round)
    {
        _lastWindow = "";
        if (Clock.Seconds >= _nextGlance)
        {
            _nextGlance = Clock.Seconds + skill.Glance;
            _decisions.Enqueue((Clock.Seconds + skill.Reaction, Decide(round)));
        }
        while (_decisions.TryPeek(out (double Time, float Place) decision) && decision.Time <= Clock.Seconds)
            _wanted = _decisions.Dequeue().Place;
        Steer(round);
    }

    /// <summary>Chooses where on the road to drive next: -1 is the left edge, 1 the right one.</summary>
    private float Decide(RoundContext round)
    {
        if (skill.Sight == 0)
            return _whims.Value < 0.1f ? _whims.Range(-1f, 1f) : _wanted;
        SectorPlayerData road = round.Get<LevelModule>()!.PlayerData;
        float speed = round.Get<HeroModule>()!.Kart.Dynamics.Speed, half = road.Width / 2, now = road.Offset * road.OffsetSide;
        _view.Look(round, Math.Max(25, speed * skill.Sight));
        float best = float.MinValue, place = now;
        for (int i = 0; i < Places; i++)
        {
            float to = Maths.LerpFree(-0.92f, 0.92f, i / (Places - 1f)) * half;
            // Prefers the present plan, because changing direction halfway often ends in a collision.
            float worth = _view.Judge(now, _wanted * half, to, speed, skill)
                - Math.Abs(to - now) * 0.04f - Math.Abs(to / half) * 0.1f - Math.Abs(to - _chosen) * 0.15f;
            if (worth > best)
                (best, place) = (worth, to);
        }
        _chosen = place;
        return Math.Clamp((place + _whims.Range(-skill.Aim, skill.Aim)) / half, -0.95f, 0.95f);
    }

    private void Steer(RoundContext round)
    {
        InputModule input = round.Get<InputModule>()!;
        if (_isDown && Ride.Phase != "running" && (!input.IsPressed || Clock.Seconds > _downSince + UselessTime))
        {
            Lift();
            return;
        }
        float area = round.Get<SettingsModule>()!.KartSettings.InputScreenWidth * 0.5f;
        float goal = _isDown ? _x + (_wanted - input.SteeringCenter) * area : 0.5f;
        float step = skill.Hand * (float)Math.Max(Time.UnscaledDelta, 1 / 240f);
        _x = _isDown ? Maths.MoveTowards(_x, goal, step) : 0.5f;
        if (_x is < 0.03f or > 0.97f)
        {
            // A finger at the edge of the screen is lifted and put down in the middle again.
            Lift();
            return;
        }
        Touch(new Vector2(_x * Screen.Width, 0.3f * Screen.Height));
    }

    private void CommandResult()
    {
        Lift();
        if (FindDialog() is not { } window)
            return;
        if (window != _lastWindow)
        {
            _lastWindow = window;
            _readyAt = Clock.Seconds + ReadingTime + skill.Reaction;
        }
        if (Clock.Seconds < _readyAt || Choose(window) is not { } thing)
            return;
        _readyAt = Clock.Seconds + ReadingTime;
        _pressed = thing;
        _pressEnd = Clock.Seconds + 0.06;
        Touch(thing.Rect.ScreenCenter);
    }

    private UIObject? Choose(string window)
    {
        List<UIObject> choices = [.. ScreenReader.Pressable(window)];
        return window switch
        {
            "RoundRevivalWindow" => choices.Find(choice => choice.Name == "close"),
            _ when choices.Count == 0 => null,
            "RoundLevelUpWindow" when skill.IsChoosy =>
                choices.Find(card => ScreenReader.Says(card, Recommended)) ?? choices[_whims.Range(0, choices.Count)],
            _ => choices[_whims.Range(0, choices.Count)],
        };
    }

    private void FinishPress()
    {
        if (Clock.Seconds < _pressEnd)
            return;
        Lift();
        _pressed = null;
    }

    private void Touch(Vector2 place)
    {
        Input.SetTouch(finger, place);
        if (!_isDown)
            _downSince = Clock.Seconds;
        _isDown = true;
    }

    private void Lift()
    {
        if (_isDown)
            Input.EndTouch(finger);
        _isDown = false;
    }
}
