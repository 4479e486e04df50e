/*
 * Draws one fighter of a replay and keeps the values its bars need.
 * SetProtoBackpackFightPlayerInfo comes first, since LoadSceneObjects reads the info and the event
 * methods use the scene. Whole syncs and single changes both pass through Take, which parses and
 * stores; OnSyncAttrs then redraws the bars together, Change the one concerned. After a change,
 * ShowCaster finds the item that caused it, on this side or the other, for the pop-up and the
 * strike. Cooldown, stamina and potion calls look their item up by its original id and do nothing
 * if it is not found.
 */
using static System.FormattableString;

namespace Zolm.Logic.Ui;

/// <summary>One side of a replayed fight: its hero, bars and backpack. A text that is no number throws, and fails that one event.</summary>
public sealed partial class BackPackBattlePlayerCtrl : Component
{
    const float BarSeconds = .2f;
    /// <summary>
    /// Counts the children of the item's root, its own parts included, so an item with 20 gets no
    /// further pop-up until one goes.
    /// </summary>
    const int MostPartsOfItem = 20;

    public BackPackFightPlayerBuJuCtrl BuJuCtrl = null!;
    public BattleRoleClassAnimationCtrl RoleClassAnimationCtrl = null!;
    public PlayerBlockValCtrl BlockValCtrl = null!;
    public Slider hpSlider = null!;
    public Slider staminaSlider = null!;
    public Label TextHp = null!;
    public Label TextStamina = null!;
    public Label TextPlayerName = null!;
    public SceneObject StunGo = null!;

    public string PlayerId = "";
    public int LegionId;

    /// <summary>The id of the side's legion among the fight's objects.</summary>
    public int ObjectId;

    /// <summary>
    /// Remembers what has been shown: an item that changes three attributes of the enemy in frame
    /// 40 adds its key once and strikes once, and frame 41 makes a new key.
    /// </summary>
    readonly HashSet<(int Frame, BackPackItemGeZiCtrl Caster, int TargetLegionId)> shownCasts = [];
    UIBackPackFightScene scene = null!;
    bool isLeft;
    /// <summary>
    /// Null until a value arrives, which lets the refresh methods wait instead of drawing a false
    /// zero.
    /// </summary>
    float? hp, hpMax, stamina, staminaMax;
    int block;
    int stunVal;

    public ProtoBackpackFightPlayerInfo? FightPlayerInfo { get; private set; }

    /// <summary>
    /// Rests on the order of the enum: a member placed between Empower and Vampirism would count as
    /// a buff too. The same holds for isDebuffAttr from Blind to Poison.
    /// </summary>
    public static bool isBuffAttr(BackpackAttr attr) => attr is >= BackpackAttr.Empower and <= BackpackAttr.Vampirism;

    public static bool isDebuffAttr(BackpackAttr attr) => attr is >= BackpackAttr.Blind and <= BackpackAttr.Poison;

    /// <summary>
    /// The cast cuts towards zero, so 3.9 gives 3.
    /// </summary>
    public static int ConvertFloatToIntFromString(string text) => (int)FightRecord.Number(text);

    public void SetProtoBackpackFightPlayerInfo(ProtoBackpackFightPlayerInfo info, UIBackPackFightScene battleScene, bool leftSide) =>
        (FightPlayerInfo, scene, isLeft) = (info, battleScene, leftSide);

    /// <summary>A task that ends when the backpack is laid out.</summary>
    public IEnumerator LoadSceneObjects()
    {
        TextPlayerName.Text = FighterName.Shortened(FightPlayerInfo!.PlayerName);
        RoleClassAnimationCtrl.LoadHeroAvatar(FightPlayerInfo.HeroConfId);
        yield return BuJuCtrl.InitBackPackItems(this, FightPlayerInfo);
    }

    public bool IsStun() => stunVal > 0;

    public bool IsBattlingDone() => scene != null && scene.IsBattlingDone();

    // The side's attributes

    public void OnSyncAttrs()
    {
        foreach (var entry in scene.GetFightSceneObjectInfoByLegionId(LegionId).Attr)
            if (entry.Val != "" || entry.Attr == (int)BackpackAttr.Block) Take((BackpackAttr)entry.Attr, entry.Val);
        // The bars wait for the end of the loop, so that none is drawn from a new value and an old
        // maximum.
        RefreshHpInfo();
        RefreshStaminaInfo();
        RefreshBlock();
    }

    public void OnPlayerAttrAdd(ProtoBackpackEventPlayerAttrAdd rise)
    {
        // LatestValue is the total after the change and Val the amount: a rise of 5 to 30 stores
        // 30 and leaves 5 for the pop-up.
        Change((BackpackAttr)rise.Attr, rise.LatestValue);
        ShowCaster(rise.CasterBackpackObject, (BackpackAttr)rise.Attr, rise.Val, rise.FrameLogicId);
    }

    public void OnPlayerAttrSub(ProtoBackpackEventPlayerAttrSub fall)
    {
        Change((BackpackAttr)fall.Attr, fall.LatestValue);
        ShowCaster(fall.CasterBackpackObject, (BackpackAttr)fall.Attr, fall.Val, fall.FrameLogicId);
    }

    /// <summary>The value is the number of layers that the side has now, so a rise and a fall show alike.</summary>
    public void OnAddBuff(BackpackAttr attr, int value) => scene.BuffManagerCtrl.ShowBuff(attr, value, isLeft);

    public void RefreshHpInfo()
    {
        if (hp is not { } now || hpMax is not { } most) return;
        // Rounds to the nearest whole, halves to the even one, so 12.5 reads 12, while the bar
        // keeps the exact share.
        TextHp.Text = Invariant($"{(int)MathF.Round(now)}/{MathF.Round(most)}");
        Fill(hpSlider, now, most);
    }

    public void RefreshStaminaInfo()
    {
        if (stamina is not { } now) return;
        TextStamina.Text = Invariant($"{MathF.Round(now, 1)}/{staminaMax}");
        // The text can appear before the maximum is known, with nothing after the slash; the bar
        // has to wait for it.
        if (staminaMax is { } most) Fill(staminaSlider, now, most);
    }

    public void RefreshBlock() => BlockValCtrl.RefreshBlock(block);

    // The side's items

    public void OnItemActivate(ProtoBackpackFightSceneObjectInfo obj)
    {
        BuJuCtrl.OnItemActivate(obj.ObjectIdOfBackPackOriginal, obj);
        if (IsWeapon(StringUtils.ToInt32(obj.ItemId))) Strike();
    }

    /// <summary>A weapon has struck when it acted; any other item strikes here, once however much it changes in that frame.</summary>
    public void OnCasterToTarget(int frameLogicId, string backpackObjectIdOriginal, int targetLegionId)
    {
        if (BuJuCtrl.ItemOf(backpackObjectIdOriginal) is not { } item || IsWeapon(item.ItemId)) return;
        if (shownCasts.Add((frameLogicId, item, targetLegionId))) Strike();
    }

    public void OnStaminaCostOver(string backpackObjectIdOfOriginal)
    {
        if (BuJuCtrl.ItemOf(backpackObjectIdOfOriginal) is { } item && HasRoomForPopUp(item))
            scene.ItemGotAttrEffectManager.ShowStaminaOutOfUsage(item.Root);
    }

    public void OnPotionCostOver(string backpackObjectIdOfOriginal) =>
        BuJuCtrl.ItemOf(backpackObjectIdOfOriginal)?.GetSpriteGrayCdCtrl()?.SetGraySpriteState(show: true, stopOnGoingAnimation: false);

    public void OnCdValUpdated(string backpackObjectIdOfOriginal, int cdMs) => TimedCover(backpackObjectIdOfOriginal, cdMs);

    public void RunCdOnceNow(string backpackObjectIdOfOriginal, int cdMs) =>
        TimedCover(backpackObjectIdOfOriginal, cdMs)?.StartCooldown();

    public void StartCdLoop(string backpackObjectIdOfOriginal, int cdMs) =>
        TimedCover(backpackObjectIdOfOriginal, cdMs)?.StartCooldown();

    /// <summary>
    /// An id without a record counts as no weapon.
    /// </summary>
    static bool IsWeapon(int itemId) => BackpackItemConfTable.Instance.GetRecord(itemId) is { } row && BackpackItemConfUtil.IsWeapon(row);

    // Pop-ups are children of their item, and a fight may ask for thousands at once.
    static bool HasRoomForPopUp(BackPackItemGeZiCtrl item) => item.Root.ChildCount < MostPartsOfItem;

    static void Fill(Slider bar, float now, float most)
    {
        bar.StopTweens();
        // 30 of 40 fills the bar to 0.75. A maximum of 0 or less gives an empty bar instead of a
        // division by zero.
        bar.TweenSlider(most > 0 ? Math.Clamp(now / most, 0, 1) : 0, BarSeconds);
    }

    void Take(BackpackAttr attr, string value)
    {
        if (attr == BackpackAttr.Hp) hp = FightRecord.Number(value);
        else if (attr == BackpackAttr.HpMax) hpMax = FightRecord.Number(value);
        else if (attr == BackpackAttr.Stamina) stamina = FightRecord.Number(value);
        else if (attr == BackpackAttr.StaminaMax) staminaMax = FightRecord.Number(value);
        else if (attr == BackpackAttr.Block) block = ConvertFloatToIntFromString(value);
        else if (isBuffAttr(attr) || isDebuffAttr(attr)) OnAddBuff(attr, ConvertFloatToIntFromString(value));
    }

    void Change(BackpackAttr attr, string value)
    {
        // Stored first, as the refresh methods read the fields.
        Take(attr, value);
        if (attr is BackpackAttr.Hp or BackpackAttr.HpMax) RefreshHpInfo();
        else if (attr is BackpackAttr.Stamina or BackpackAttr.StaminaMax) RefreshStaminaInfo();
        else if (attr == BackpackAttr.Block) RefreshBlock();
        else if (attr == BackpackAttr.Stun) StunGo.SetActive((stunVal = StringUtils.ToInt32(value)) > 0);
    }

    void ShowCaster(string casterId, BackpackAttr attr, string amount, int frame)
    {
        if (casterId == "") return;
        var caster = scene.GetFightSceneObjectInfoByObjectId(StringUtils.ToInt32(casterId));
        var casterSide = scene.GetUIBackPackBattlePlayerByLegionId(caster.LegionId);
        if (casterSide.BuJuCtrl.ItemOf(caster.ObjectIdOfBackPackOriginal) is not { } item) return;
        if ((isBuffAttr(attr) || isDebuffAttr(attr)) && HasRoomForPopUp(item))
            scene.PlayItemGotAttrEffect(attr, ConvertFloatToIntFromString(amount), item.Root);
        // An effect on the caster's own side brings no strike here. Otherwise the call goes to the
        // other side's controller, so that its hero attacks and this one is hit.
        if (casterSide != this) casterSide.OnCasterToTarget(frame, caster.ObjectIdOfBackPackOriginal, LegionId);
    }

    void Strike()
    {
        RoleClassAnimationCtrl.ShowAttackAnimation();
        scene.GetUIBackPackBattlePlayerNotLegionId(LegionId).RoleClassAnimationCtrl.ShowOnHitAnimation();
    }

    SpriteGrayCdCtrl? TimedCover(string backpackObjectIdOfOriginal, int cdMs)
    {
        var cover = BuJuCtrl.ItemOf(backpackObjectIdOfOriginal)?.GetSpriteLightingCtrl();
        // Milliseconds become seconds, 2500 giving 2.5. Without an item or cover nothing is set,
        // and the null returned keeps callers from starting a cooldown.
        cover?.cdTotalTime = cdMs / 1000f;
        return cover;
    }
}
