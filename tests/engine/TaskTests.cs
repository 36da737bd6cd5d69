/*
 * Checks asynchronous flows on the main thread: cancellation, waits in game and real time, work
 * sent to another thread, and tweens awaited as tasks. Waits and tweens advance while Frames runs,
 * sixty frames to the second, whereas a cancellation takes effect inside the call that causes it.
 */
using Engine;

namespace Tests.Engine;

public class TaskTests : EngineTest
{
    [Fact]
    public void A_cancelled_flow_unwinds_before_its_successor_begins()
    {
        var order = new List<string>();
        var running = new Restartable();

        async Task Flow(string name, CancellationToken token)
        {
            order.Add(name + " begins");
            try
            {
                await Wait.Seconds(1, token);
            }
            finally
            {
                order.Add(name + " ends");
            }
        }

        Flow("a", running.Restart()).Forget();
        // Restart is evaluated before Flow is entered and cancels the first token. The finally
        // block of "a" has to run within that call for "a ends" to come before "b begins".
        Flow("b", running.Restart()).Forget();
        // Longer than the one second that "b" waits, so it ends by itself.
        Frames(70);

        Assert.Equal(["a begins", "a ends", "b begins", "b ends"], order);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Game_time_stands_still_in_a_pause_and_real_time_does_not()
    {
        Time.Scale = 0;
        Task game = Wait.Seconds(0.1f), real = Wait.RealSeconds(0.1f), frame = Wait.NextFrame();
        Frames(1);
        Assert.False(frame.IsCompleted && game.IsCompleted);
        // Eleven frames in all are about 0.18 s, more than the 0.1 s asked for, but none of it
        // counts as game time.
        Frames(10);
        Assert.True(real.IsCompleted && frame.IsCompleted);
        Assert.False(game.IsCompleted);
        Time.Scale = 1;
        Frames(10);
        Assert.True(game.IsCompleted);
    }

    [Fact]
    public void Work_on_another_thread_comes_back_to_the_main_thread()
    {
        async Task Flow()
        {
            // The function answers from the thread it runs on; the lines after the await are back
            // on the main one.
            bool elsewhere = await MainThread.Offload(() => !MainThread.IsCurrent);
            Assert.True(elsewhere);
            Assert.True(MainThread.IsCurrent);
        }

        Until(Flow());
    }

    [Fact]
    public void A_killed_tween_stays_where_it_is_and_ends_its_wait_at_once()
    {
        float value = 0;
        using var source = new CancellationTokenSource();
        Task task = Tween.To(() => value, v => value = v, 10, 1).Ease(Ease.Linear).ToTask(source.Token);
        Frames(30);
        source.Cancel();
        // No frame runs between the cancellation and this assert.
        Assert.True(task.IsCanceled);
        Frames(30);
        // Thirty of sixty frames on a linear way from 0 to 10 make 5, and the next thirty must not
        // add to it.
        Assert.Equal(5, value, 1);
    }

    [Fact]
    public void A_tween_of_no_length_sets_its_value_now_and_completes_in_a_pause()
    {
        Time.Scale = 0;
        float value = 0;
        Task task = Tween.To(() => value, v => value = v, 3, 0).ToTask();
        Assert.Equal(3, value);
        // The value is there at once but the task still waits for the next frame, which completes
        // it even at scale 0.
        Assert.False(task.IsCompleted);
        Frames();
        Assert.True(task.IsCompletedSuccessfully);
    }
}
