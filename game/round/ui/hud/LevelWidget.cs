/*
 * Copies the state of the ride's modules to the bars and counters on each update. Most texts are
 * made again only when their number differs from the one kept in a "last" field. While a living
 * boss is in a boss sector, DrawBoss fills its bars. When that condition changes, Switch swaps the
 * path bar for the boss bars or back, and runs on beside the updates.
 */
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.Round.Boss;
using Game.Client.Round.Level;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>The top of the screen during a ride: the ride's progress or the boss's health, and below that the coins and kills.</summary>
public sealed partial class LevelWidget : Component
{
    private const float SwitchTime = 0.25f;

    [FromContext] private readonly BossModule _bossModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly CameraDynamicModule _cameraDynamicModule = null!;
    private readonly Restartable _switching = new();
    private readonly Stopwatch _debugTimer = Stopwatch.StartNew();
    private UIObject _containerDistance = null!;
    private UIObject _containerBoss = null!;
    private Bar _barPath = null!;
    private Bar _barBossHealth = null!;
    private Bar _barBossShield = null!;
    private Counter _labelKills = null!;
    private Counter _labelCoins = null!;
    private Label _labelDebug = null!;
    private bool _isBoss;
    private bool _isDevelopment;
    private int _lastKills = -1;
    private int _lastCoins = -1;
    private int _lastPath = -1;
    /// <summary>
    /// Health is clamped to 0 or more before it is compared, so -1 differs from any real value and
    /// the first drawing writes the text. The same holds for the shield's pair below.
    /// </summary>
    private int _lastBossHealth = -1;
    private (int Health, int Tenths) _lastShield = (-1, -1);

    /// <summary>
    /// Matches the initial false of _isBoss. If a boss is there at the first update, the normal
    /// switch brings in its bar.
    /// </summary>
    protected override void OnCreated() => (_containerDistance.Scale, _containerBoss.Scale) = (1, 0);

    protected override void OnUpdated()
    {
        if (_lastCoins != _scoreModule.Coins)
            Write(_labelCoins, _lastCoins = _scoreModule.Coins);
        if (_lastKills != _scoreModule.Kills)
            Write(_labelKills, _lastKills = _scoreModule.Kills);
        DrawPath();
        if (_isDevelopment && !DebugSettings.Instance.IsNoGraph && _debugTimer.IsSecond(true))
            _labelDebug.Text = _cameraDynamicModule.GetDebug();

        bool isBoss = _bossModule.IsBossAlive && _levelModule.CurrentSector is { IsBoss: true };
        // Skipped as soon as the fight is over, so the boss bars keep their last content while
        // they shrink away.
        if (isBoss)
            DrawBoss(_bossModule.Boss!);
        if (isBoss == _isBoss)
            return;
        // Stored before the animation starts, or the next update would see the same change and
        // start it again.
        _isBoss = isBoss;
        Switch(isBoss, _switching.Restart(Life)).Forget();
    }

    private void DrawPath()
    {
        _barPath.Value = _scoreModule.PathProgress;
        // The text shows one decimal of a kilometre, so it only changes every 100 metres.
        int path = (int)(_scoreModule.Path + 0.5f) / 100;
        // The path is rounded to whole metres and then divided without remainder: 1299.4 gives 12,
        // and 1299.6 gives 13 and a new text.
        if (path == _lastPath)
            return;
        _lastPath = path;
        _barPath.Text = _scoreModule.ConvertPathString(_scoreModule.Path);
    }

    private void DrawBoss(BossBehaviour boss)
    {
        bool isShield = boss.Shield.IsShield;
        (_barBossHealth.IsActive, _barBossShield.IsActive) = (!isShield, isShield);
        // While the shield is up, the health bar is hidden and not updated. It catches up in the
        // first update after the shield is gone.
        if (isShield)
        {
            DrawShield(boss.Shield);
            return;
        }
        int health = Math.Max(0, boss.Gameplay.Health);
        // Without a maximum the bar is empty, which also avoids a division by zero.
        _barBossHealth.Value = boss.Gameplay.MaxHealth > 0 ? health / (float)boss.Gameplay.MaxHealth : 0;
        if (health != _lastBossHealth)
            _barBossHealth.Text = (_lastBossHealth = health).ToText();
    }

    /// <summary>Shows what is left of a boss's shield: its health, or its time if it has no health.</summary>
    private void DrawShield(BossShield shield)
    {
        (int Health, int Tenths) now = (Math.Max(0, shield.Health), (int)MathF.Round(shield.Timer * 10));
        if (now == _lastShield)
            return;
        _lastShield = now;
        // Health comes first, and the time counts only when health is 0. A timer of 3.27 is
        // rounded to 33 tenths and shown as "3.3"; below half a tenth the text is empty.
        _barBossShield.Text = now switch
        {
            { Health: > 0 } => now.Health.ToText(),
            { Tenths: > 0 } => $"{now.Tenths / 10}.{now.Tenths % 10}",
            _ => "",
        };
    }

    /// <summary>Writes a number. The counter gets wider for long ones but never narrower again.</summary>
    private static void Write(Counter counter, int value)
    {
        // The text has to be set first, because the width below is measured from it.
        counter.Text = value.ToText();
        counter.Width = Math.Max(CounterWidth, counter.Label.TextWidth + CounterMargins);
    }

    private async Task Switch(bool isBoss, CancellationToken token)
    {
        (UIObject leaving, UIObject coming) = isBoss ? (_containerDistance, _containerBoss) : (_containerBoss, _containerDistance);
        // The two containers overlap, so one has to be gone before the other grows. The whole
        // change takes twice SwitchTime, half a second.
        await leaving.ScaleTo(0, SwitchTime).Ease(Ease.InBack).Real().ToTask(token);
        await coming.ScaleTo(1, SwitchTime).Ease(Ease.OutBack).Real().ToTask(token);
    }
}
