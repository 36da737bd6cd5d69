using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>
/// What stands on the screen during a ride. Until there is more, a tap does what a button would: it starts or continues the
/// ride, revives the kart, and leaves for the lobby.
/// </summary>
public sealed class RoundInterfaceModule : IClientContextModule
{
    private IClientContext _context = null!;
    private LiveModule _liveModule = null!;
    private Action? _onTap;

    public void Setup(IClientContext context)
    {
        _context = context;
        _liveModule = context.Get<LiveModule>()!;
    }

    public Task Load()
    {
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        return Task.CompletedTask;
    }

    public Task Unload() => Task.CompletedTask;

    public void Pause() => _onTap = _liveModule.Resume;

    public void Resume() => _onTap = null;

    public void ShowRevival() => _onTap = () =>
    {
        _liveModule.ReviveHero();
        Pause();
    };

    public void ShowResult(bool isVictory, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items)
    {
        _context.Get<ScoreModule>()!.SaveProgress();
        var inventory = _context.GetGlobal<InventoryModule>();
        equipment.ForEach(item => inventory.AddEquipment(item, Source.RoundResult));
        foreach ((InventoryItemId id, int count) in items)
            inventory.AddItem(id, count, Source.RoundResult);
        _onTap = _context.GetGlobal<LobbySwitchingModule>().LoadLobby;
    }

    private void OnUpdate(float dt)
    {
        if (_onTap == null || !_context.IsLoaded)
            return;
        foreach (Touch touch in Input.Touches)
        {
            if (touch.Phase != TouchPhase.Began)
                continue;
            _onTap();
            return;
        }
    }
}
