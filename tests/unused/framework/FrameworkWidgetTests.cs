using Zolm.UI.Example;

namespace Pip.Tests;

public sealed partial class FrameworkWidgetTests
{
    [Fact]
    public void A_long_list_has_cells_only_for_the_rows_in_view()
    {
        Game.Show("""
            <Object Name="scrollRect" Size="400 300">
              <UI_RankPanel/>
              <ScrollView/>
              <RecyclingScrollList poolSize="1"/>
              <Object Name="Content" Anchor="Top" Pivot="Top" Size="400 0"/>
              <Object Name="cellTemplate" Active="false" Anchor="Top" Pivot="Top" Size="400 100">
                <RankItemCtrl/>
                <Label Name="NameText"/>
                <Label Name="LevelText"/>
                <Button Name="button" Size="80"/>
                <MultiForOneObject Name="BgSceneObject"/>
              </Object>
            </Object>
            """);
        List<RankItemCtrl> Cells() => [.. Game.Step().FindAll<RankItemCtrl>().OrderByDescending(cell => cell.Transform.Position.Y)];
        Assert.Equal(["Lv1", "Lv2", "Lv3"], Cells().Select(cell => cell.LevelText.Text));

        Game.Tap(Cells()[1].button);
        Assert.Equal(["Lv1", "Lv3", "Lv4"], Cells().Select(cell => cell.LevelText.Text));
        Game.Find<RecyclingScrollList>().RefillCells(offset: 16);
        Assert.Equal(["Lv18", "Lv19", "Lv20"], Cells().Select(cell => cell.LevelText.Text));

        var lent = Cells();
        Game.Find<RecyclingScrollList>().SceneObject.DestroyNow();
        Assert.All(lent, cell => Assert.True(cell != null && cell.GetComponent<PoolSceneObject>()!.isPooled));
    }

    [Fact]
    public void A_list_that_only_counts_its_rows_feeds_cells_by_index_and_can_tell_them_of_their_return()
    {
        var list = Game.Show("""
            <Object Size="400 300">
              <ScrollView/>
              <RecyclingScrollList tellsCellsOfReturn="true"/>
              <Object Name="Content" Anchor="Top" Pivot="Top" Size="400 0"/>
              <Object Name="cellTemplate" Active="false" Anchor="Top" Pivot="Top" Size="400 100"/>
            </Object>
            """).GetComponent<RecyclingScrollList>()!;
        list.cellTemplate.AddComponent<CountedCell>();
        list.TotalCount = 1000;
        list.RefillCells();
        var first = Game.FindAll<CountedCell>();
        Assert.Equal([0, 1, 2], first.Select(cell => cell.Row).Order());

        list.RefillCells(offset: 998);
        Assert.Equal([998, 999], Game.FindAll<CountedCell>().Select(cell => cell.Row).Order());
        Assert.All(first, cell => Assert.Equal(1, cell.Returns));
    }

    sealed class CountedCell : Component, IScrollCell
    {
        public int Row;
        public int Returns;

        public void UpdateScrollCellByIndex(UIMethodParameters para) => Row = (int)para.Param2!;

        public void OnScrollCellReturnToPool() => Returns++;
    }

    [Fact]
    public void A_tapped_tab_clicks_and_shows_its_page_alone()
    {
        static string Tab(string name, int x) => $"""
            <Object Name="{name}" At="{x} 0">
              <ActiveUnactiveButton/>
              <Button Name="activeButton" Size="200" Active="false"/>
              <Button Name="unactiveButton" Size="200"/>
              <Object Name="showSubPanel" Active="false"/>
            </Object>
            """;
        Game.Show($"<Object><ActiveUnactiveButtonGroup/>{Tab("Left", -200)}{Tab("Right", 200)}</Object>");

        Game.Tap("Left/unactiveButton").Tap("Right/unactiveButton").Step(10);
        Assert.Equal(["Right"], Game.FindAll("showSubPanel").Select(page => page.Transform.Parent!.Name));
        Assert.True(Game.IsShown("Right/activeButton") && Game.IsShown("Left/unactiveButton"));
        Assert.False(Game.IsShown("Left/activeButton") || Game.IsShown("Right/unactiveButton"));
        Assert.Equal(SoundNames.ButtonClick, GameSoundManager.Instance.AudioSourceSfx!.Clip?.Name);
    }

    [Fact]
    public void A_depth_lifts_its_canvas_and_puts_its_sprites_just_above()
    {
        var part = Game.Show("""<Object><Canvas/><UIDepth order="5"/><Image Name="Frame"/><SpriteRenderer Name="Item"/></Object>""");

        Assert.True(part.GetComponent<Canvas>() is { OverrideSorting: true, SortingOrder: 5 });
        Assert.Equal([null, 6], part.GetComponentsInChildren<Visual>().Select(visual => visual.SortingOrder));
    }
}
