namespace zolm.confapi;

/// <summary>How an item runs out.</summary>
public enum ItemExpireTimeLimitType
{
    NoExpire = 0,
    OverEndTimeThenExpire = 1,
    GotThenCountToExpire = 2,
}
