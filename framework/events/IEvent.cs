/*
 * The form in which events reach observers of any event class.
 */
namespace Core;

public interface IEvent
{
    void Launch();
}
