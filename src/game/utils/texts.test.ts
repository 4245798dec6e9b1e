/*
 * Pins down how texts, numbers, colours and times are shown to the player, by comparing results
 * with literal strings. The tables and the manager put in place first serve all tests, as the
 * names of items and skills are read from them. The cases sit mostly on edges: the last value
 * before a larger unit, a place without a value, an id without a row. Only the last test keeps
 * state between its steps, through a fake clock, a stored login time and a hero whose id changes.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { escape, markup } from '../../engine/parts/markup';
import { Store } from '../../manager/settings/Store';
import { I18nManager } from '../../manager/texts/I18nManager';
import { ColorUtils } from './ColorUtils';
import { HtmlUtils } from './HtmlUtils';
import { RichTxtUtil } from './RichTxtUtil';
import { StringUtils as S } from './StringUtils';
import { TimerUtil as T } from './TimerUtil';
import { V5Helper } from './V5Helper';

// The types 0, 1 and 10 lead resolveItemTags through its three branches. Quality 12 has colour 5,
// and the names of armour are filed by type and then colour, those of relics by type and then
// suit.
testTables({
  CFG_Item_Int: {
    1: { id: 1, type: 0, name: '木剑' },
    2: { id: 2, type: 1, name: 'helmet' },
    3: { id: 3, type: 10, name: 'relic' },
  },
  CFG_EquipQualityAttr: { 12: { id: 12, color: 5 } },
  CFG_DefendName: { 1: { 5: { id: 1, color: 5, name: '铁盔' } } },
  CFG_RelicName: { 10: { 7: { id: 10, suitId: 7, name: '星核' } } },
  CFG_Skill_Int: { 9: { 1: { id: 9, level: 1, name: '火球' } } },
  CFG_LanguageCustomize_Int: { 1: { id: 1, langId: 'collection_name_4', cn: '古币' } },
});
App.register({ I18nManager: () => I18nManager.getInstance() });

test('amounts are cut to a few letters', () => {
  // Surplus digits are cut and not rounded: 123456 is 12.3456 times ten thousand and shows as
  // 12.34, and 1.25 becomes 1.2. The second currency form also drops the fraction of small
  // amounts.
  const cases: readonly (readonly [shown: unknown, expected: unknown])[] = [
    [S.changeCurrencyTxt(9999.5), '9999.5'],
    [S.changeCurrencyTxt(10000), '1万'],
    [S.changeCurrencyTxt(-123456), '-12.34万'],
    [S.changeCurrencyTxt(123456789), '1.23亿'],
    [S.changeCurrencyTxt(123456, 2, false), '12.34w'],
    [S.changeCurrencyTxt2(999999.9), '999999'],
    [S.changeCurrencyTxt2(1234567), '123.45万'],
    [S.changeCurrencyTxt2(-5.5), '-5'],
    [S.formatNumberWithCommas(-1234.5), '-1,234'],
    [S.formatNumberWithCommas(1234567.891, 2), '1,234,567.89'],
    [S.formatNumberWithCommas('x'), '0'],
    [S.formatNumber(12345), '12K'],
    [S.formatNumber(10000000), '100M'],
    [S.formatNumber(12345678, '+', '!'), '+123.4M!'],
    [S.formatNumber(123456789012), '1234.5B'],
    [S.formatNumber(1.25), '1.2'],
    [S.getIdStr(null), '000'],
    [S.getIdStr(7), '007'],
    [S.getIdStr(1234), '1234'],
  ];
  for (const [shown, expected] of cases) expect(shown).toBe(expected);
  // A leading ten has no "one" before it, while the hundreds and thousands do. Empty places in a
  // row give a single zero sign, as in 1001, and 0 itself gives an empty text.
  expect([1, 10, 11, 20, 105, 110, 1001, 1010, 0].map((value) => S.tranceChinies(value))).toEqual([
    '一',
    '十',
    '十一',
    '二十',
    '一百零五',
    '一百十',
    '一千零一',
    '一千零十',
    '',
  ]);
});

test('values fill the places of a template', () => {
  expect(S.replaceLang('{1}/{0}', ['a', 'b'])).toBe('a/b');
  // {2} has no third value and therefore stays as it is.
  expect(S.format('{1}/{0}/{2}', 'a', 'b')).toBe('b/a/{2}');
  // The value "$c$" lands in the second place and isn't filled again, since the replacement runs
  // over the original text only. The third place finds no value left and stays.
  expect(S.replaceByParam('$a$ of $b$, $c$', 1, '$c$')).toBe('1 of $c$, $c$');
  // The two names are sorted by their numbers, so $y1$ takes the first value although $x2$ stands
  // before it, and both $x2$ share the second.
  expect(S.replaceByParam3('$x2$ $y1$ $x2$', 'first', 'second')).toBe('second first second');
  // At level 3, "10%-N%" is 10 - 1 * 3, as a missing factor counts as 1. "10+2N%" mixes units, so
  // only its "2N%" is worked out. A bare "N" matches no formula, and 0.1 * 3 needs the rounding to
  // read 0.3.
  const levels = ['10%+2N%', '10%-N%', '2N%', '10+2N', '10-2N', '1.5N', '0.1N', '10+2N%', 'N'];
  expect(levels.map((formula) => S.formatWithN(formula, 3))).toEqual([
    '16%',
    '7%',
    '6%',
    '16',
    '4',
    '4.5',
    '0.3',
    '10+6%',
    'N',
  ]);
});

test('ids of items, skills and collections in chat texts become names with their grade', () => {
  // Keeps whatever the lookups of unknown ids may log out of the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The plain item keeps its quality 3. For the other two, quality 12 turns into colour 5, and the
  // name comes from the armour or relic table instead of the item's own row.
  expect(S.resolveItemTags(markup`<gr>@@item,1,3,0</gr> <gr>@@item,2,12,0</gr> <gr>@@item,3,12,7</gr>`)).toBe(
    '<gr>@@item,木剑,3</gr> <gr>@@item,铁盔,5</gr> <gr>@@item,星核,5</gr>',
  );
  const [player, thing] = ['<b>', '<gr>@@item,1,3,0</gr>'].map(escape); // as the parameters of a server's notice
  // The escaped item tag is recognised and comes out as a real tag, while the player's own tag
  // remains escaped letters.
  expect(S.resolveItemTags(markup`${player!} has ${thing!}`)).toBe('&lt;b&gt; has <gr>@@item,木剑,3</gr>');
  // An id without a row leaves the tag untouched instead of emptying it.
  expect(S.resolveItemTags(markup`<gr>@@item,99,1,0</gr>`)).toBe('<gr>@@item,99,1,0</gr>');
  expect(S.resolveSkillTags(markup`<gr>@@skill,9,4</gr><gr>@@skill,8,4</gr>`)).toBe(
    '<gr>@@item,火球,4</gr><gr>@@skill,8,4</gr>',
  );
  // The second number of a collection tag is ignored: the grade is 10 whatever the server sent.
  expect(S.resolveCollectionTags(markup`<gr>@@collection,4,1</gr>`)).toBe('<gr>@@item,古币,10</gr>');
  expect(V5Helper.convertFormat(markup`{0}{1}{2}`, ['ITEM', 'PLAYER', 'SHOW'], [1, markup`x`])).toBe('木剑{2}');
});

test('texts are measured, cut and checked', () => {
  // The dots don't count towards the width. In the second case the first character takes 2 of 3,
  // the next would make 4, so one character is left. A width of 0 never enters the loop and gives
  // the dots alone.
  expect([S.cutOutStr('abcdef', 4), S.cutOutStr('中文字', 3), S.cutOutStr('abc', 3), S.cutOutStr('a', 0)]).toEqual([
    'abcd...',
    '中...',
    'abc',
    '...',
  ]);
  // The accented letter lies below 0x100 and is 1 wide, the emoji is 2 wide and is taken with both
  // of its units, which makes exactly 3. The Greek letter counts 2 and doesn't fit into 1.
  expect([S.cutOutStr('é😀b', 3), S.cutOutStr('α', 1)]).toEqual(['é😀...', '...']);
  expect(S.getLength('ab中')).toBe(4);
  expect(['阿b1', 'a b', ''].map(S.isChineseEnglishNumber)).toEqual([true, false, false]);
  // The line break at the end is trimmed away before the search for breaks, so this still counts
  // as a single line.
  expect(S.trimSpace('\u3000 名字 \n')).toBe('名字');
  expect(S.trimSpace('  一\n二  ')).toBe('  一\n二  ');
  expect(S.parsePoints('1#2|3#4')).toEqual([
    { x: 1, y: 2 },
    { x: 3, y: 4 },
  ]);
});

test('markup nests from the outline inwards, and a player’s tags stay letters', () => {
  expect(HtmlUtils.makeSampleHtml('x', '#ffffff', 20, true, HtmlUtils.BOLDER, 2)).toBe(
    '<outline color=black width=2><u><b><size=20><color=#ffffff>x</color></size></b></u></outline>',
  );
  expect(HtmlUtils.makeSampleHtml('x', '')).toBe('x');
  expect(HtmlUtils.makeHtmlByBool(false, 5)).toBe('<color=#fb5762>5</color>');
  // The first piece isn't a link and stays as typed. The second shows its name and count, and its
  // event carries a further 1 at the end.
  expect(RichTxtUtil.tranceLinkText('@@a,b@@ @@剑,item,5,3@@', false)).toBe(
    "@@a,b@@ <a href='event:@@剑,item,5,3,1@@'><font color=0x17BBFF>[剑]x3</font></a>",
  );
  // The blank before the 1 must be gone from the event's parameters.
  expect(RichTxtUtil.tranceLinkText('@@看,showWin,BAG_VIEW, 1,2@@')).toContain("'event:@@看,showWin,BAG_VIEW,1,2@@'");
});

test('colours by grade, range and background', () => {
  // Grades outside the known ones, here 0 and 11, share one fallback colour.
  expect([0, 7, 10, 11].map(ColorUtils.getColorByQuality)).toEqual([0xd3d8de, 0xff94ff, 0xffffff, 0xd3d8de]);
  expect([7, 11].map(ColorUtils.getColor)).toEqual(['#ff94e1', '#d3d8de']);
  // The first colour ends between 1666 and 1667, where a sixth of 10000 lies, and negative values
  // still get it.
  expect([-5, 1666, 1667, 10000].map(ColorUtils.getColorByRange)).toEqual(['#74cea6', '#74cea6', '#72b6e3', '#ff5a59']);
  // Colour codes are compared with their case: the one in capitals isn't replaced.
  expect(ColorUtils.replaceColorCodes(markup`<color=#30e57c>a</color><color=#30E57C>b</color>`)).toBe(
    '<color=#208048>a</color><color=#30E57C>b</color>',
  );
});

test('dates are those of the server, durations go by their largest units', () => {
  // 16:30 UTC is already 00:30 of the next day on the server, which is eight hours ahead. With
  // false as the third argument, the date below is still the 5th.
  const time = Date.UTC(2024, 0, 5, 16, 30, 9);
  expect(T.dateFormat('yyyy-MM-dd hh:mm:ss q', time)).toBe('2024-01-06 00:30:09 1');
  expect(T.dateFormat('yy年M月dd日', time, false)).toBe('24年1月05日');
  const friday = new Date(2024, 0, 5, 7, 8).getTime();
  expect(T.millisecondsToDate(friday, 'MM月dd日 EEE HH:mm')).toBe('01月05日 星期五 07:08');
  // These seconds are neighbours, but the second one is 16:00 UTC, midnight on the server.
  expect(T.isSameday(1704470399, 1704470400)).toBe(false);

  // 90061 seconds are one day, one hour, one minute and one second. From a day upwards only days
  // and hours are shown.
  const durations = [59, 61, 3661, 86400, 90061];
  expect(durations.map(T.getTimeHMS)).toEqual(['59秒', '1分1秒', '1小时1分1秒', '1天0小时', '1天1小时']);
  expect(durations.map(T.getTimeToDayHourMinSec)).toEqual(['59秒', '1分钟1秒', '1时1分', '1天0时', '1天1时']);
  // The flag leaves out the hours, and 360000 seconds show as 100 hours instead of wrapping into
  // days.
  expect([T.getTimeFormat(3725), T.getTimeFormat(3725, true), T.getTimeFormat(360000)]).toEqual([
    '01:02:05',
    '02:05',
    '100:00:00',
  ]);
  expect([1000, 1999, 59_999, 86_400_000].map(T.tickCountToStr6)).toEqual(['', '1秒', '59秒', '1天']);
  // Each pair sits around a change of unit: a month begins at 30 days, 2592000 seconds, and a year
  // at 365 days.
  expect([59, 3599, 86399, 2591999, 2592000, 31536000].map(T.getRelativeTime)).toEqual([
    '刚刚',
    '59分钟前',
    '23小时前',
    '29天前',
    '1个月前',
    '1年前',
  ]);
  expect(T.getTimeFormatCN(90)).toBe('1.5分');
});

test('the first login of a day is that of the server’s day', () => {
  // On the server it's 00:30, so its day began 1800 seconds ago. A login at that very second still
  // belongs to today, one second earlier to yesterday.
  vi.useFakeTimers({ now: Date.UTC(2024, 0, 5, 16, 30) });
  const hero = { roleId: 0 };
  App.register({ UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as never });
  // Without a role id there is nobody whose login could count. The same object gets its id below,
  // and the registered controller hands out the changed one.
  expect(T.checkFirstLoginToday()).toBe(false);
  hero.roleId = 5;
  expect(T.checkFirstLoginToday()).toBe(true);
  Store.setItem('LastLoginTime5', T.now() - 1800);
  expect(T.checkFirstLoginToday()).toBe(false);
  Store.setItem('LastLoginTime5', T.now() - 1801);
  expect(T.checkFirstLoginToday()).toBe(true);
  vi.useRealTimers();
});
