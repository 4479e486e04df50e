namespace Pip.Engine;

/// <summary>
/// Latin text breaks between words, Chinese between any two characters that aren't a common word. Punctuation stays with its word, a
/// number with what it counts, an article with its noun, and a bonus such as +10 with what it raises.
/// </summary>
static class LineBreaks
{
    // As long as the Chinese name of an attribute is.
    const int NameLength = 4;

    const string Closing = "，。、；：？！）】》〉」』〕］｝”’…—～·％,.;:?!)]}%";
    const string WideSentenceEnds = "。！？";
    const string SentenceEnds = ".!?";
    const string WidePauses = "，；：" + WideSentenceEnds;
    const string Opening = "（【《〈「『〔［｛“‘([{";

    // Those that short lines would tear apart most often.
    const string Words = """
        伤害 敌人 造成 生命 命中 回复 升级 最大 叠加 宝石 没有 攻击 空地 护盾 战斗 获得 暴击 背包 可以 速度 金币 钞票 单体 冷却 点燃 范围 防御 流星 中毒 开始 结束
        弹射 燃烧 经验 冒险 火炮 帐篷 雷电 冰霜 技能 施放 包扎 装备 草莓 吸血 减速 加速 闪避 合成 幸运 伙伴 宠物 眩晕 轰击 医疗 靠近 电弧 接连 冻伤 拖慢 几率 击退
        反弹 倒下 立刻 地面 随机 旅行 铁砧 沙拉 怪物 晶石 钻石 体力 商店 英雄 卡牌 训练 奖励 免费 广告
        成群 起来 打完 这次 每秒 每晚 永久 永远 最后 最近 上限 效果 加成 赶来 大块 块头 毒箭 地方 电脑 一下 用不 不上 招募 纪念 击中 复活
        坩埚 治疗技能 更难闪避 就多带些 叠在一起 只在 你的 顺手 的吧 每炮 每箭 便当 至少1
        """;

    // In font sizes; what is left of the difference between two lines.
    const float EvenEnough = .25f;

    // A label that is as wide as it prefers must not wrap for a rounding error.
    const float Tolerance = .01f;

    public static bool IsWide(int character) => character >= 0x2E80;

    /// <summary>The number of letters on the first line, with the blanks or the line feed that end it.</summary>
    /// <param name="letters">The rest of the text.</param>
    /// <param name="room">In font sizes.</param>
    /// <param name="splitsWord">Whether a word was too long for any line.</param>
    public static int FirstLineOf(ReadOnlySpan<Letter> letters, float room, out bool splitsWord)
    {
        splitsWord = false;
        var (width, lastBreak, breakBefore, worstBreak) = (0f, 0, 0, 0);
        for (var i = 0; i < letters.Length; i++)
        {
            var character = letters[i].Character;
            if (character == '\n') return i + 1;
            if (i > 0 && MayBreakBetween(letters[i - 1].Character, character))
            {
                worstBreak = i;
                if (!TearsApart(letters, i)) (breakBefore, lastBreak) = (lastBreak, i);
            }

            width += letters[i].Glyph.Advance;
            if (width <= room + Tolerance || i == 0 || character is ' ' or '\r') continue;
            if (lastBreak == 0) lastBreak = worstBreak;
            splitsWord = lastBreak == 0;
            if (splitsWord) return i;

            // A lone word or character on the last line takes its neighbour along, unless that leaves this line as bare.
            var leastLeft = letters[lastBreak - 1].Character == ' ' ? 0 : 2;
            var takesNeighbour = breakBefore > leastLeft && IsLone(letters[lastBreak..])
                && WidthOf(letters[breakBefore..]) <= room + Tolerance;
            return takesNeighbour ? breakBefore : lastBreak;
        }
        return letters.Length;
    }

    /// <summary>The least room, up to a given one, in which the first paragraph needs no further line.</summary>
    public static float LeastRoomOf(ReadOnlySpan<Letter> letters, float room)
    {
        var (lines, enough, tooLittle) = (LinesIn(letters, room), room, 0f);
        if (lines is 1 or int.MaxValue) return room;
        while (enough - tooLittle > EvenEnough)
        {
            var middle = (enough + tooLittle) / 2;
            if (LinesIn(letters, middle) > lines) tooLittle = middle;
            else enough = middle;
        }
        return enough;
    }

    /// <summary>Where the second of two lines begins with a sentence, if a paragraph can be parted so; or 0.</summary>
    public static int SentenceOnSecondLine(ReadOnlySpan<Letter> letters, float room)
    {
        if (LinesIn(letters, room) != 2) return 0;
        var (best, widest) = (0, room + Tolerance);
        for (var i = 1; i < letters.Length && letters[i].Character != '\n'; i++)
        {
            var isNext = IsAmong(WideSentenceEnds, letters[i - 1].Character)
                || (i > 1 && letters[i - 1].Character == ' ' && IsAmong(SentenceEnds, letters[i - 2].Character));
            if (!isNext || IsAmong(Closing, letters[i].Character)) continue;
            var width = Math.Max(WidthOf(letters[..i]), WidthOf(letters[i..]));
            if (width < widest) (best, widest) = (i, width);
        }
        return best;
    }

    /// <summary>The lines of the first paragraph; too many to count where a word or a value would have to be split.</summary>
    static int LinesIn(ReadOnlySpan<Letter> letters, float room)
    {
        for (int lines = 1, first = 0; ; lines++)
        {
            first += FirstLineOf(letters[first..], room, out var splitsWord);
            if (splitsWord) return int.MaxValue;
            if (first == letters.Length || letters[first - 1].Character == '\n') return lines;
            if (TearsApart(letters, first)) return int.MaxValue;
        }
    }

    /// <summary>Whether a paragraph has only one word left, or one Chinese character, and its punctuation.</summary>
    static bool IsLone(ReadOnlySpan<Letter> rest)
    {
        for (var i = 1; i < rest.Length && rest[i].Character != '\n'; i++)
            if (MayBreakBetween(rest[i - 1].Character, rest[i].Character)) return false;
        return true;
    }

    /// <summary>Up to the paragraph's end.</summary>
    static float WidthOf(ReadOnlySpan<Letter> letters)
    {
        var width = 0f;
        for (var i = 0; i < letters.Length && letters[i].Character != '\n'; i++) width += letters[i].Glyph.Advance;
        return width;
    }

    /// <summary>
    /// Whether a new line there parts a number from what it counts, an article from its noun, a bonus from its name, or a Chinese clause
    /// from its first character.
    /// </summary>
    static bool TearsApart(ReadOnlySpan<Letter> letters, int start)
    {
        var before = letters[start - 1].Character;
        if (IsDigit(before) && IsWide(letters[start].Character)) return true;
        if (before == ' ' && start > 1)
        {
            before = letters[start - 2].Character;
            if (before is 'a' or 'A' && (start == 2 || letters[start - 3].Character == ' ')) return true;
            if (IsDigit(before) && char.IsAsciiLetterLower((char)letters[start].Character)) return true;
        }
        if (IsAmong(Closing, before) && before != '%') return false;
        if (start > 1 && IsWide(before) && IsAmong(WidePauses, letters[start - 2].Character)) return true;

        var sign = start;
        while (sign < letters.Length && sign - start < NameLength && IsWide(before) && IsWide(letters[sign].Character)
            && !IsAmong(Closing, letters[sign].Character)) sign++;
        return sign - start < NameLength && sign + 1 < letters.Length && letters[sign].Character is '+' or '-' or 'x'
            && IsDigit(letters[sign + 1].Character);
    }

    static bool IsDigit(int character) => character is >= '0' and <= '9';

    static bool MayBreakBetween(int before, int after)
    {
        if (after is ' ' or '\u00A0' || before == '\u00A0' || IsAmong(Closing, after) || IsAmong(Opening, before)) return false;
        if (before == '-') return after is < '0' or > '9';
        return before is ' ' or '\u200B' || ((IsWide(before) || IsWide(after)) && !IsWord(before, after));
    }

    static bool IsWord(int first, int second) =>
        first <= char.MaxValue && second <= char.MaxValue && Words.AsSpan().IndexOf([(char)first, (char)second]) >= 0;

    static bool IsAmong(string marks, int character) => character <= char.MaxValue && marks.Contains((char)character);
}
