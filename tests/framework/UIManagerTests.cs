namespace Pip.Tests;

public sealed partial class UIManagerTests : ServicesTest
{
    const string Template = "ui/UIStandIn/UIStandIn";
    const string Knock = nameof(Knock);

    static readonly PerWorld<List<string>> heard = new(() => []);
    static readonly PerWorld<int> lastPanel = new();

    public UIManagerTests()
    {
        foreach (var panel in (Type[])[typeof(UIStandIn), typeof(UIWindow)])
        {
            ComponentType.Register(panel);
            Supply($"ui/{panel.Name}/{panel.Name}", $"<Object><{panel.Name}/></Object>");
        }
        EventManager.AddListener(ZolmEvent.UICloseEvent, data => Heard.Add($"closed {data.Param1}"));
    }

    static List<string> Heard => heard.Value;

    static (bool Open, bool OpenOrLoading) State => (UIManager.HasUIOpen<UIStandIn>(), UIManager.IsUIOpenOrLoading<UIStandIn>());

    [Fact]
    public void A_panel_opens_hides_and_closes_with_its_hooks_in_order()
    {
        var opening = UIManager.OpenUIAsync<UIStandIn>();
        Assert.Equal((false, true), State);
        Await(opening);
        Game.Step();
        Assert.Equal((true, true), State);
        Assert.NotNull(SceneObject.Find("Canvas/UIStandIn"));

        UIManager.HideUI<UIStandIn>();
        Assert.Equal((false, true), State);
        UIManager.CloseUI<UIStandIn>();
        Assert.Equal((false, false), State);
        Game.Step();

        Assert.Equal(["awake 1", "enable 1", "start 1", "update 1", "disable 1", "closed UIStandIn", "destroy 1"], Heard);
        Assert.Null(Game.Canvas.Find("UIStandIn"));
    }

    [Fact]
    public void Opening_an_open_panel_wakes_a_new_one_at_once_before_the_old_one_goes()
    {
        Await(UIManager.OpenUIAsync("UIStandIn"));
        Game.Step();
        Heard.Clear();

        Assert.True(UIManager.OpenUIAsync("UIStandIn").IsDone);
        Game.Step();
        Assert.Equal(["awake 2", "enable 2", "disable 1", "destroy 1"], Heard.Except(["start 2", "update 1", "update 2"]));
        Assert.Same(Game.Find<UIStandIn>(), UIManager.Instance.GetUILogicScript("UIStandIn"));
    }

    [Fact]
    public void What_is_closed_or_replaced_neither_starts_nor_hears_nor_counts_for_the_rest_of_the_frame()
    {
        Await(UIManager.OpenUIAsync<UIStandIn>());
        Await(UIManager.OpenUIAsync<UIWindow>());
        Game.Step();
        var screen = Game.Find<UIStandIn>();
        Heard.Clear();

        // The window's first copy still lies over the screen, and must not take the second one with it.
        UIManager.OpenUIAsync<UIWindow>();
        UIManager.CloseAllOver(screen, except: (UIPanelLogic)UIManager.Instance.GetUILogicScript(nameof(UIWindow))!);
        Assert.True(UIManager.HasUIOpen<UIWindow>());

        UIManager.OpenUIAsync<UIStandIn>();
        UIManager.OpenUIAsync<UIStandIn>();
        UIManager.CloseAllOver(screen);
        Assert.True(State.Open && UIManager.HasUIOpen<UIWindow>());
        EventManager.FireEvent(Knock);
        Game.Step();
        Assert.Equal(["heard 3", "start 3", "update 3"], Heard.Where(entry => entry[..^2] is "heard" or "start" or "update"));
    }

    [Fact]
    public void A_loading_panel_is_loaded_once_and_cannot_be_closed()
    {
        UIManager.OpenUIAsync<UIStandIn>();
        var second = UIManager.OpenUIAsync<UIStandIn>(autoVisible: false);
        UIManager.CloseUI<UIStandIn>();
        Game.Log.ExpectError("why do you want unload a loading ui");

        Await(second);
        Assert.Equal(["closed UIStandIn", "awake 1", "enable 1"], Heard.Take(3));
        Assert.Single(Game.FindAll<UIStandIn>());
    }

    [Fact]
    public void Whoever_waits_for_a_panel_goes_on_even_if_another_closes_it_first()
    {
        IEnumerator OpenAndClose()
        {
            UIManager.OpenUIAsync<UIStandIn>();
            while (!State.Open) yield return null;
            UIManager.CloseUI<UIStandIn>();
        }
        UIManager.Instance.StartTask(OpenAndClose());

        Await(UIManager.OpenUIAsync<UIStandIn>());
        Assert.Equal((false, false), State);
    }

    [Fact]
    public void Closing_spares_a_cached_panel_and_finds_one_placed_by_hand_and_is_always_announced()
    {
        Supply(Template, """<Object><UIStandIn CacheInMemory="true"/></Object>""");
        Await(UIManager.OpenUIAsync<UIStandIn>());
        var placed = new SceneObject("UIPlaced", Game.Canvas);

        foreach (var name in (string[])["UIStandIn", "UIPlaced", "UINowhere"]) UIManager.CloseUI(name);
        Game.Step();
        Assert.Equal((true, true), State);
        Assert.True(placed == null);
        Assert.Equal(3, Heard.Count(entry => entry.StartsWith("closed")));
    }

    [Fact]
    public void A_missing_template_ends_the_wait_with_an_error()
    {
        Game.Log.AllowErrors("ui/uinowhere/uinowhere");
        Await(UIManager.OpenUIAsync("UINowhere"));

        Game.Log.ExpectError("Load ui asset template error : ui/UINowhere/UINowhere");
        Assert.Equal(UIAssetState.Error, UIManager.Instance.GetUIAsset("UINowhere")!.State);
    }

    [Theory]
    [InlineData("UIStandIn", true)]
    [InlineData("Timer", false)]
    [InlineData("UINowhere", false)]
    public void A_template_without_logic_gets_it_by_name_but_only_from_a_panel_class(string name, bool isPanel)
    {
        Supply($"ui/{name}/{name}", "<Object/>");
        Await(UIManager.OpenUIAsync(name));

        Game.Log.ExpectError(name);
        Assert.Equal(isPanel, UIManager.Instance.GetUIAsset(name)!.State == UIAssetState.ReadyToUse);
        Assert.Equal(isPanel, Game.Canvas.Find(name)!.GetComponent<ComponentBase>() != null);
    }

    [Fact]
    public void An_opening_can_be_read_in_the_run_log_of_the_booted_game()
    {
        var file = Game.Find<DebugLogManager>().DebugLocalLogFileName;
        Await(UIManager.OpenUIAsync<UIStandIn>());
        Game.Restart(later: TimeSpan.FromMinutes(1));

        Assert.Contains("INFO  Load ui UIStandIn async completed\n", File.ReadAllText(file));
    }

    sealed class UIWindow : UIPanelLogic;

    sealed class UIStandIn : UIPanelLogic
    {
        int number;

        public override void OnUIAwake()
        {
            number = ++lastPanel.Value;
            Tell("awake");
            Listen(Knock, _ => Tell("heard"));
        }

        public override void OnUIEnable() => Tell("enable");
        public override void OnUIStart() => Tell("start");
        public override void OnUIUpdate() => Tell("update");
        public override void OnUIDisable() => Tell("disable");
        public override void OnUIDestroy() => Tell("destroy");

        void Tell(object? what) => Heard.Add($"{what} {number}");
    }
}
