namespace Zolm.Logic.Ui.Battle;

/// <summary>The figure of a unit, or the picture of a building. Only the place at which it is hit bears on the rules.</summary>
public sealed class UnitAvatar : Component
{
    const string DefaultAnimation = "wait";
    const int FlinchTrack = 1;
    const float FlashSeconds = .07f;

    const float WindUpSeconds = .5f;
    const float InvisibleAlpha = .3f;
    const string Chest = "chest";
    const float SecondsAcrossChest = .7f;

    // Shares of the figure's height.
    const float UsualHitHeight = .45f;
    const float ChestWidth = .6f;

    const float NearRows = -3;
    const float FarRows = 2;

    // A crowd without its figure is reported once.
    static readonly PerWorld<HashSet<string>> MissingAssets = new(() => []);

    public Skeleton skeletonAnimation = null!;
    public SpriteRenderer avatarSpriteRenderer = null!;

    /// <summary>Stretched to the figure's height; the points for bars and hits hang on it.</summary>
    public Transform Stature = null!;

    /// <summary>In the middle of the figure. On a chest, if it has one, it wanders to and fro, so that blows spread over that.</summary>
    public Transform HitPoint = null!;

    /// <summary>Tells that a blow is coming.</summary>
    public SpriteRenderer Warning = null!;

    /// <summary>Nobody under a hail of hits may be white all the time.</summary>
    public float SecondsBetweenFlashes = .25f;

    public Color FrozenColor = new(0, 1, 1);
    public Color CrazyColor = new(1, 0, 1);
    public Color WuDiColor = new(1, .92f, .02f);
    public Color GreenPoisonColor = new(0, 1, 0);
    public Color PurplePoisonColor = new(1, 0, 1);
    public Color BurningColor = new(1, .92f, .02f);
    public Color FarColor = new(.94f, .94f, 1);

    HeroConf? row;
    Vector3 restScale;
    string path = "";
    string loop = DefaultAnimation;
    float sinceFlash = float.MaxValue;
    float untilBlow = WindUpSeconds;
    float tintShare = 1;
    float chestWidth;
    Transform? walker;
    bool isTurnedAway;
    bool isDown;
    bool hasPerished;

    public bool AvatarModelOk => skeletonAnimation.Data != null;

    /// <summary>Loads the figure of a row; the one before is shown until it is there.</summary>
    public void Show(HeroConf unitRow)
    {
        row = unitRow;
        loop = Named(row.IdleAnimationName);
        GetUp();
        if (row.Appearance == "") return;
        if (row.SubCategory == HeroCategory.Building) Load<Sprite>($"battleunits/building/{row.Appearance}.png", ShowBuilding);
        else Load<SkeletonData>($"animation/qird/{row.Appearance}{(isTurnedAway ? "-back" : "")}_SkeletonData.asset", ShowFigure);
    }

    /// <summary>A hero fights with his back to the player.</summary>
    public void TurnAway(bool away)
    {
        isTurnedAway = away;
        if (row != null && !isDown) Show(row);
    }

    public void Face(bool left) => skeletonAnimation.FacesLeft = left;

    public void PlayIdle() => Repeat(row?.IdleAnimationName);

    public void PlayWalk() => Repeat(row?.WalkAnimationName);

    public void PlayAttack()
    {
        loop = Named(row?.IdleAnimationName);
        if (!isDown) skeletonAnimation.Play(Named(row?.AttackAnimationName));
    }

    /// <summary>Said in each frame in which the unit waits for its next blow.</summary>
    public void WindUp(float secondsLeft) => untilBlow = secondsLeft;

    public void Flinch()
    {
        if (sinceFlash < SecondsBetweenFlashes) return;
        sinceFlash = 0;
        skeletonAnimation.Play("hit", track: FlinchTrack);
    }

    /// <summary>For a boss, whom every item is after: he would flicker all the time, and never be seen in his own colours.</summary>
    public void KeepComposure() => (SecondsBetweenFlashes, tintShare) = (.9f, .35f);

    /// <summary>In a crowd, the eye shall find those in front.</summary>
    public void PaleFarOff(Transform unit) => walker = unit;

    public void PopUp()
    {
        Transform.LocalScale = restScale * .2f;
        Transform.TweenScale(restScale, .3f).Eased(Ease.OutBack);
    }

    public void FallOver()
    {
        isDown = true;
        skeletonAnimation.TimeScale = 1;
        skeletonAnimation.Play("fall");
    }

    public void GetUp()
    {
        isDown = false;
        skeletonAnimation.Play(loop, loop: true);
    }

    /// <summary>Leaves the unit, which is about to go, and sinks into the ground by itself.</summary>
    public void Perish(Transform field)
    {
        if (!AvatarModelOk) return;
        hasPerished = true;
        var grave = new SceneObject("Beaten", field).Transform;
        grave.Position = Transform.Parent!.Position;
        Transform.SetParent(grave, keepWorldPlacement: false);
        skeletonAnimation.TimeScale = 1;
        skeletonAnimation.Play("die");
    }

    /// <summary>Tints the figure by the weightiest of its states.</summary>
    public void ShowStates(UnitData data, bool isHeldStill)
    {
        var tint = data.HasStateWuDi() ? WuDiColor
            : data.HasStateFrozen() || data.HasStateIceSlow() ? FrozenColor
            : data.HasStateCrazy() ? CrazyColor
            : data.HasStateGreenPoison() ? GreenPoisonColor
            : data.HasStatePurplePoison() ? PurplePoisonColor
            : data.HasStateBurning() ? BurningColor
            : Color.White;
        var distance = walker == null ? 0 : Math.Clamp((walker.LocalPosition.Z - NearRows) / (FarRows - NearRows), 0, 1);
        var light = Color.Lerp(Color.White, FarColor, distance) with { A = data.HasStateInvisible() ? InvisibleAlpha : 1 };
        skeletonAnimation.Color = Color.Lerp(Color.White, tint, tintShare) * light;
        skeletonAnimation.TimeScale = isHeldStill ? 0 : 1;
    }

    protected override void OnWake()
    {
        restScale = Transform.LocalScale;
        skeletonAnimation.Ended += OnAnimationEnded;
    }

    protected override void OnLateUpdate()
    {
        skeletonAnimation.Material = sinceFlash < FlashSeconds ? Material.Flash : Material.Normal;
        sinceFlash += Time.DeltaTime;
        if (hasPerished) return;
        if (chestWidth > 0) HitPoint.AnchoredPosition = new Vector2(chestWidth * WayAcrossChest(), 0);

        var tension = Math.Max(1 - untilBlow / WindUpSeconds, 0);
        untilBlow = WindUpSeconds;
        Warning.Enabled = tension > 0;
        if (tension > 0) Warning.Transform.LocalScale = new Vector3(Ease.OutBack.At(2 * tension));
    }

    static float WayAcrossChest() => Math.Abs(Time.GameTime / SecondsAcrossChest % 2 - 1) - .5f;

    static string Named(string? animation) => string.IsNullOrEmpty(animation) ? DefaultAnimation : animation;

    void Repeat(string? animation)
    {
        loop = Named(animation);
        if (!isDown && skeletonAnimation.Playing() != loop) skeletonAnimation.Play(loop, loop: true);
    }

    void OnAnimationEnded(string animation)
    {
        if (animation == "die" && hasPerished) Transform.Parent!.SceneObject.Destroy();
        else if (animation == "attack") skeletonAnimation.Play(loop, loop: true);
    }

    void Load<T>(string asset, Action<T> show) where T : EngineObject
    {
        if (path == asset || MissingAssets.Value.Contains(asset)) return;
        path = asset;
        KeptAssets.Load<T>(asset, loaded =>
        {
            if (IsDestroyed || path != asset) return;
            if (loaded != null) show(loaded);
            else if (MissingAssets.Value.Add(asset)) LogUtil.Error("Failed to load avatar >>>>>>>>>>>>>>>>>>>>>>> {0}", asset);
        });
    }

    void ShowFigure(SkeletonData figure)
    {
        avatarSpriteRenderer.Enabled = false;
        skeletonAnimation.Data = figure;
        skeletonAnimation.Play(loop, loop: true);
        Fit(skeletonAnimation.Transform, scale: 1, figure.Height);
        var chest = figure.HeightOf(Chest);
        HitPoint.AnchorMin = HitPoint.AnchorMax = new Vector2(.5f, chest / figure.Height ?? UsualHitHeight);
        chestWidth = chest == null ? 0 : ChestWidth * Stature.Height;
    }

    void ShowBuilding(Sprite picture)
    {
        skeletonAnimation.Data = null;
        (avatarSpriteRenderer.Sprite, avatarSpriteRenderer.Enabled) = (picture, true);
        Fit(avatarSpriteRenderer.Transform, Sprite.PixelsPerUnit, picture.Rect.Max.Y);
    }

    void Fit(Transform shown, float scale, float height)
    {
        var ofRow = row!.AvatarScale > 0 ? row.AvatarScale : 1;
        shown.LocalScale = new Vector3(scale * ofRow);
        Stature.Size = new Vector2(0, height * ofRow * restScale.Y);
    }
}
