namespace Zolm.Event;

/// <summary>The names of the events, each with the parameters that it carries.</summary>
public static class ZolmEvent
{
    /// <summary>Socket id (int), as for the next two.</summary>
    public const string EventNetworkConnectToServer = nameof(EventNetworkConnectToServer);
    public const string EventNetworkDisconnectToServer = nameof(EventNetworkDisconnectToServer);
    public const string EventNetworkReconnectToServer = nameof(EventNetworkReconnectToServer);
    public const string PlayerDataReadyForReconnectToServer = nameof(PlayerDataReadyForReconnectToServer);

    /// <summary>Progress up to 1 (double).</summary>
    public const string RoleLoginProgress = nameof(RoleLoginProgress);

    /// <summary>File id (string).</summary>
    public const string HttpEventUrlFileMd5NotMatch = nameof(HttpEventUrlFileMd5NotMatch);

    /// <summary>File id (string), bytes (long).</summary>
    public const string HttpEventUrlFileSizeCalculated = nameof(HttpEventUrlFileSizeCalculated);

    /// <summary>Old level, new level, experience, experience added (all int).</summary>
    public const string RoleLevelExpChanged = "RoleLevelChanged";

    /// <summary>A list of item changes.</summary>
    public const string ItemTimesChanged = nameof(ItemTimesChanged);

    /// <summary>Unique id (long), category, item id, old level, new level.</summary>
    public const string ItemLevelChanged = nameof(ItemLevelChanged);

    /// <summary>Unique id (long), category, item id.</summary>
    public const string ItemDeleted = nameof(ItemDeleted);

    /// <summary>Unique id (long), category, item id, change (long), new count (long).</summary>
    public const string RefreshItemDisplayValue = nameof(RefreshItemDisplayValue);

    /// <summary>Item id (int).</summary>
    public const string BackpackItemUpgraded = nameof(BackpackItemUpgraded);

    /// <summary>The panel's name.</summary>
    public const string UICloseEvent = nameof(UICloseEvent);

    /// <summary>Progress up to 1 (float).</summary>
    public const string UIFightSceneLoadProgress = nameof(UIFightSceneLoadProgress);

    /// <summary>Stage code (int).</summary>
    public const string PVEStageRankDataReady = nameof(PVEStageRankDataReady);

    /// <summary>The guide group's code (string).</summary>
    public const string GuideGroupDone = nameof(GuideGroupDone);

    /// <summary>The same, however the group has ended.</summary>
    public const string GuideGroupEnded = nameof(GuideGroupEnded);

    public const string ForceRefreshMainTaskState = nameof(ForceRefreshMainTaskState);
    public const string BattlePassEnable = nameof(BattlePassEnable);
    public const string UIBattleEnterEffectReady = nameof(UIBattleEnterEffectReady);
    public const string UIBattleEnterEffectDone = nameof(UIBattleEnterEffectDone);
    public const string UIFightDataReady = nameof(UIFightDataReady);
    public const string NewUserGuideOperItemIdClicked = nameof(NewUserGuideOperItemIdClicked);
    public const string NewUserGuideDraggingToExpectedTargetBeginDrag = nameof(NewUserGuideDraggingToExpectedTargetBeginDrag);
    public const string NewUserGuideDraggingToExpectedTargetPosSuccess = nameof(NewUserGuideDraggingToExpectedTargetPosSuccess);
    public const string NewUserGuideDraggingToExpectedTargetPosFailure = nameof(NewUserGuideDraggingToExpectedTargetPosFailure);

    // Reserved: nobody fires or hears these.
    public const string AssetPatchEventOnPatchStateChange = nameof(AssetPatchEventOnPatchStateChange);
    public const string RoleResourceUpdated = nameof(RoleResourceUpdated);
    public const string RoleExpChanged = nameof(RoleExpChanged);
    public const string RoleVipLevelChanged = nameof(RoleVipLevelChanged);
    public const string RoleVipExpChanged = nameof(RoleVipExpChanged);
    public const string RoleDiamondChanged = nameof(RoleDiamondChanged);
    public const string RoleGoldChanged = nameof(RoleGoldChanged);
    public const string RoleSilverChanged = nameof(RoleSilverChanged);
    public const string RoleHpChanged = nameof(RoleHpChanged);
    public const string RoleMaxHpChanged = nameof(RoleMaxHpChanged);
    public const string RoleQualifyingLevelChanged = nameof(RoleQualifyingLevelChanged);
    public const string MailDataReady = nameof(MailDataReady);
    public const string MailNewMails = nameof(MailNewMails);
    public const string MailUnReadCounterChanged = nameof(MailUnReadCounterChanged);
    public const string MailDeleted = nameof(MailDeleted);
    public const string MailStatusChanged = nameof(MailStatusChanged);
    public const string MailNoAttachmentToClaim = nameof(MailNoAttachmentToClaim);
    public const string ChatNewMessage = nameof(ChatNewMessage);
    public const string ChatMaskChatTargetRefreshed = nameof(ChatMaskChatTargetRefreshed);
    public const string ChatMaskChatTargetAdded = nameof(ChatMaskChatTargetAdded);
    public const string ChatMaskChatTargetRemoved = nameof(ChatMaskChatTargetRemoved);
    public const string AnnouncementRefreshed = nameof(AnnouncementRefreshed);
    public const string AnnouncementUpdated = nameof(AnnouncementUpdated);
    public const string AnnouncementDeleted = nameof(AnnouncementDeleted);
    public const string AnnouncementShowPlayEnd = nameof(AnnouncementShowPlayEnd);
    public const string WarehouseSpaceUpdated = nameof(WarehouseSpaceUpdated);
    public const string ItemIconFlyToTarget = nameof(ItemIconFlyToTarget);
    public const string BackpackQianRuUnLoad = nameof(BackpackQianRuUnLoad);
    public const string SelectTalentAttr = nameof(SelectTalentAttr);
}
