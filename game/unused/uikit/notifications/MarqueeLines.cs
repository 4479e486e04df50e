/*
 * Puts lines at the end of the waiting queue, leaving out null and empty ones.
 */
namespace Zolm.Logic.Ui;

sealed partial class MarqueeLines
{
    public void Add(string? line)
    {
        if (!string.IsNullOrEmpty(line)) waiting.Enqueue(line);
    }
}
