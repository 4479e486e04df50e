namespace ScriptsGame.Util;

public abstract partial class LineupBoard
{
    /// <summary>The line between two materials of a recipe.</summary>
    public LineRenderPosCtrl heChengOKEffectGo = null!;

    readonly List<SceneObject> recipeLines = [];

    public SceneObject? GetBackPackItemSceneObjectByObjectId(int objectId) => items.GetValueOrDefault(objectId)?.Root.SceneObject;

    public void ResetAllTempValueForItemStarCalculation()
    {
        foreach (var item in items.Values) item.TempStarLightCalculatedState = -1;
    }

    /// <summary>Draws lines from the main item of each complete recipe to its other materials. They outlast a new layout.</summary>
    public void ShowHeChengOKEffects()
    {
        ClearLastHeChengShowEffects();
        foreach (var solution in RecipeSearch.On(this)) solution.ShowOKEffect();
    }

    public void ShowHeChengOKEffect(BackPackItemGeZiCtrl main, BackPackItemGeZiCtrl material)
    {
        var line = heChengOKEffectGo.CopyTo(Transform);
        line.UpdatePos(main.Root.Position, material.Root.Position);
        line.SceneObject.SetActive(true);
        recipeLines.Add(line.SceneObject);
    }

    public void ClearLastHeChengShowEffects()
    {
        foreach (var line in recipeLines) line.Destroy();
        recipeLines.Clear();
    }
}
