namespace Pip.Content.Sounds;

/// <summary>How one sound is made.</summary>
abstract class Recipe
{
    /// <summary>The finished samples, one array a channel.</summary>
    public abstract float[][] Render();

    protected static float[] Amplified(float[] samples, double gain) => Array.ConvertAll(samples, sample => (float)(sample * gain));
}
