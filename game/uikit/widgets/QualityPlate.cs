namespace Zolm.Logic.Ui;

/// <summary>The plate, gem and level stars of a tile.</summary>
public sealed class QualityPlate : Component
{
    public Image Plate = null!;
    public Image Gem = null!;
    public SceneObject[] Stars = [];

    /// <summary>By quality code; 0 is for money and the like, which have none.</summary>
    public Sprite[] Plates = [];

    /// <summary>By quality code; none where a quality has no gem.</summary>
    public Sprite?[] Gems = [];

    public int Quality;
    public int Level;

    /// <summary>A quality without a plate of its own is shown like money; level 0 has no stars.</summary>
    public void Show(int quality, int level = 0)
    {
        (Quality, Level) = (quality, level);
        Plate.Sprite = Plates.ElementAtOrDefault(quality) ?? Plates[0];
        Gem.Sprite = Gems.ElementAtOrDefault(quality);
        Gem.Enabled = Gem.Sprite != null;
        foreach (var (index, star) in Stars.Index()) star.SetActive(index < level);
    }

    protected override void OnWake() => Show(Quality, Level);
}
