namespace Pip.Content;

/// <summary>Where the package manager puts the three faces of the game.</summary>
static class FontFiles
{
    public const string Heavy = "node_modules/@expo-google-fonts/noto-sans-sc/900Black/NotoSansSC_900Black.ttf";
    public const string Plain = "node_modules/@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf";
    public const string Latin = "node_modules/@expo-google-fonts/lilita-one/400Regular/LilitaOne_400Regular.ttf";
}
