using System.Globalization;

namespace Zolm.Logic.Ui.MockServer;

public sealed partial class PlayersBean
{
    const int DaysOfSignIn = 7;

    /// <summary>Starts the sign-in cycle now, and says so, unless it has started before.</summary>
    public bool InitSignInData()
    {
        ResetDailyVariableIfNeeded();
        if (signInFirstDateTimeMs != 0) return false;
        signInFirstDateTimeMs = DateUtil.CurrentTimeMillis();
        alreadySignInDaySeqIds.Clear();
        return true;
    }

    /// <summary>Today's day of the cycle, from 1. These days are 24 hours from the cycle's start, not calendar days.</summary>
    public int GetTodaySignInDaySeqId()
    {
        InitSignInData();
        return (int)((DateUtil.CurrentTimeMillis() - signInFirstDateTimeMs) / TimeSpan.MillisecondsPerDay) + 1;
    }

    /// <summary>Whether the player has signed in on this calendar day.</summary>
    public bool HasTodayOperAutoSignIn() => autoOperSignInDays.Contains(DateUtil.dayInt());

    public void MarkTodayDoneAutoSignInOper() => AddOnce(autoOperSignInDays, DateUtil.dayInt());

    public bool HasDaySeqIdAlreadySignIn(int daySeqId) => alreadySignInDaySeqIds.Contains(daySeqId);

    public void MarkDaySeqIdAsAlreadySignIn(int daySeqId) => AddOnce(alreadySignInDaySeqIds, daySeqId);

    /// <summary>The day after the one signed last.</summary>
    public int GetNextDayToSignInSeqId() => alreadySignInDaySeqIds is [.., var last] ? last + 1 : 1;

    /// <summary>The day that today's sign-in takes, or has taken. It goes by the calendar.</summary>
    public int GetDayOfTodaysSignIn() => Math.Max(1, GetNextDayToSignInSeqId() - (HasTodayOperAutoSignIn() ? 1 : 0));

    /// <summary>Whether today's sign-in is done and a day of the cycle up to today is still open.</summary>
    public bool HasSignInMakeUpChance()
    {
        if (!HasTodayOperAutoSignIn()) return false;
        var today = GetTodaySignInDaySeqId();
        var firstOpenDay = 1;
        while (HasDaySeqIdAlreadySignIn(firstOpenDay)) firstOpenDay++;
        return today > 1 && firstOpenDay <= today;
    }

    /// <summary>Empties the daily counters when they are those of another day.</summary>
    public void ResetDailyVariableIfNeeded()
    {
        var today = DateUtil.dayInt();
        if (PlayerDailyRecordTime == today) return;
        HoldSignInWeek();
        PlayerDailyVariableDataDict.Clear();
        PlayerDailyRecordTime = today;
    }

    public int getPlayerDailyVariable(string key, int defVal)
    {
        ResetDailyVariableIfNeeded();
        return PlayerDailyVariableDataDict.GetValueOrDefault(key, defVal);
    }

    /// <summary>Sets a counter of today. Read one first: this makes yesterday's other counters today's.</summary>
    public void setPlayerDailyVariable(string key, int value)
    {
        PlayerDailyVariableDataDict[key] = value;
        PlayerDailyRecordTime = DateUtil.dayInt();
    }

    // A clock that was far behind until now looks like a long absence, and one that ran far ahead has put the cycle into the future. Any of
    // these would swallow it whole, so it goes on where it was.
    void HoldSignInWeek()
    {
        if (signInFirstDateTimeMs > DateUtil.CurrentTimeMillis())
            signInFirstDateTimeMs = DateUtil.CurrentTimeMillis() - ((GetDayOfTodaysSignIn() - 1) * TimeSpan.MillisecondsPerDay);
        if (!DateTime.TryParseExact($"{PlayerDailyRecordTime}", "yyyyMMdd", CultureInfo.InvariantCulture, default, out var lastDay)) return;
        var daysAway = (Time.Now.Date - lastDay).Days;
        if (daysAway >= DaysOfSignIn && signInFirstDateTimeMs != 0)
            signInFirstDateTimeMs += (daysAway - 1) * TimeSpan.MillisecondsPerDay;
    }
}
