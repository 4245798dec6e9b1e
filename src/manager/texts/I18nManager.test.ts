// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the places that the manager fills
import { expect, test, vi } from 'vitest';
import { testTables } from '../../config/autoCFG/testTables';
import { AutoLanguage } from '../../config/newCfg/AutoLanguage';
import { markup } from '../../engine/parts/markup';
import { ImgPathMgr } from '../res/ImgPathMgr';
import { I18nManager } from './I18nManager';

testTables({
  CFG_LanguageCustomize_Int: {
    1: { id: 1, langId: 'reward', cn: '{1}得到{0}' },
    2: { id: 2, langId: 'condType12', cn: '公会{0}级' },
  },
  CFG_Describe: { 4: { id: 4, cn: '学习技能' } },
});

const texts = I18nManager.getInstance();

test('finds texts and fills their places in the order of the text', () => {
  AutoLanguage.getInstance().langList.set('sword', markup`剑`).set('shield', '');
  expect(texts.getLan('sword')).toBe('剑');
  // The numbers in the braces don't count: `{1}` stands first in the row's text and so takes the
  // first value.
  expect(texts.getLanCustom('reward', ['灯', '剑'])).toBe('灯得到剑');
  expect(texts.getLanCustomById(1)).toBe('{1}得到{0}');
  // Type 12 finds the row whose `langId` is `condType12`.
  expect(texts.getLanByType(12, [3])).toBe('公会3级');
  expect(texts.getLanDescribeById(4)).toBe('学习技能');
  expect(texts.getTextParams('c_time_2', 3, 5)).toBe('3时5分');
  // Two values for three places: the second `${S0}` takes the second value, although it is named
  // like the first, and `${S1}` stays. `$&` comes out unchanged because a function supplies the
  // replacement; in a replacement string it would stand for the matched place.
  expect(texts.formatText('${S0}/${S0}/${S1}', 1, '$&')).toBe('1/$&/${S1}');
});

test('a text that is missing leaves its key, a note or nothing', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(texts.getLan('shield')).toBe('shield');
  expect(texts.getLan('bow')).toBe('bow');
  expect(texts.getLanCustom('bow', [1])).toBe('');
  expect(texts.getLanByType(3)).toBe('语言包未配置3');
  expect(texts.getLanCustomById(9)).toBe('没有找到W-自定义文本填写id 9');
  expect(texts.getLanDescribeById(9)).toBe('没有找到S-说明表id 9');
  // Plain objects inherit a `constructor`. The check for own keys keeps it from being taken for a
  // text.
  expect(texts.getText('constructor')).toBe('');
  expect(warn).toHaveBeenCalledWith('I18nZhConfig中无key为constructor文本配置！');
});

test('kinds without an icon of their own show the first one', () => {
  expect(ImgPathMgr.getWeaponTypePng(0)).toBe('icon_common_064');
  expect(ImgPathMgr.getWeaponTypePng(40)).toBe('icon_common_104');
  expect(ImgPathMgr.getAttrsTypePng(9)).toBe('icon_common_017');
});
