using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The colours of living things and of the land, beside the palette in <see cref="Tone"/>.</summary>
static class Hue
{
    public static readonly SKColor
        Skin = new(0xFFFFD3A6), Blush = new(0xFFFF9C86), Hair = new(0xFF9A4F2A), Rust = new(0xFFE9793A), Pink = new(0xFFFFA9C0),
        Cream = new(0xFFFFE7BF), Bone = new(0xFFF7EEDC), Fur = new(0xFF5B4A55), Lamp = new(0xFFFFE487), Lava = new(0xFFFF8A2B),
        Bark = new(0xFFA9693F), Moss = new(0xFF8FCB4E), Grass = new(0xFF97D152), Leaf = new(0xFF6FC04A), Needle = new(0xFF3BA17F),
        Cactus = new(0xFF4DB56A), Stone = new(0xFFB9BFCB), Basalt = new(0xFF6F6280), Water = new(0xFF5CC6E8), Snow = new(0xFFEEF7FF),
        Ice = new(0xFFA5DDF5), Navy = new(0xFF3F5597);
}
