import type { Gradient } from '../../engine/parts/gradient';
import type { Markup } from '../../engine/parts/markup';

interface Grade {
  readonly name: string;
  readonly color: number;
  readonly text: string;
}

/** By the number of the grade; 0 stands for all numbers without one. The two pinks of grade 7 differ. */
const GRADES: readonly Grade[] = [
  { name: '普通', color: 0xd3d8de, text: '#d3d8de' },
  { name: '普通', color: 0x74cea6, text: '#74cea6' },
  { name: '精良', color: 0x72b6e3, text: '#72b6e3' },
  { name: '稀有', color: 0xca80ee, text: '#ca80ee' },
  { name: '史诗', color: 0xe4ad57, text: '#e4ad57' },
  { name: '传奇', color: 0xfe7d23, text: '#fe7d23' },
  { name: '神话', color: 0xff5a59, text: '#ff5a59' },
  { name: '无暇', color: 0xff94ff, text: '#ff94e1' },
  { name: '暗金', color: 0xf6f86d, text: '#f6f86d' },
  { name: '本源', color: 0x58e2f4, text: '#58e2f4' },
  { name: '幻彩', color: 0xffffff, text: '#ffffff' },
];
const gradeOf = (grade: number): Grade => GRADES[grade] ?? GRADES[0]!;

/** Where the colours of a random attribute change, of 10,000. */
const RANGES = [1667, 3333, 5000, 6667, 8333];

const ATTRIBUTE_TYPES: Readonly<Record<number, string>> = {
  1: '#e1821d',
  2: '#ee5252',
  3: '#5292df',
  4: '#d8b94c',
  5: '#c35ed5',
};
const SCENE_TYPES: Readonly<Record<number, string>> = { 1: '#2FE27A', 2: '#EED757', 3: '#FB5762' };

/** What colours of the dark panels become on light ones. */
const ON_PAPER = new Map([
  ['e1821d', 'b86309'],
  ['ee5252', 'ca3b3b'],
  ['5292df', '2584c6'],
  ['d8b94c', '988502'],
  ['c35ed5', '8f4aa6'],
  ['d3d8de', '68564e'],
  ['686a6f', '535353'],
  ['eed757', '905114'],
  ['30e57c', '208048'],
]);
const COLOR_TAG = /<color=#([0-9a-f]{6})>/g;

/** The colours of the game: as numbers for nodes, and as texts for rich text. */
export class ColorUtils {
  static readonly GREEN = 0x30e57c;
  static readonly DEEP_GREEN = 0x008649;
  static readonly RED = 0xfb5762;
  static readonly YELLOW = 0xeed757;
  static readonly WHITE = 0xffffff;
  static readonly BLUE = 0x65b4ff;
  static readonly DEEP_BLUE = 0x2c85d7;
  static readonly GRAY1 = 0xd3d8de;
  static readonly GRAY2 = 0x838790;
  static readonly GRAY3 = 0x686a6f;
  static readonly BLACK = 0x000000;

  static readonly GREEN_STRING = '#30e57c';
  static readonly DEEP_GREEN_STRING = '#008649';
  static readonly RED_STRING = '#fb5762';
  static readonly YELLOW_STRING = '#eed757';
  static readonly WHITE_STRING = '#ffffff';
  static readonly BLUE_STRING = '#65B4FF';
  static readonly DEEP_BLUE_STRING = '#2C85D7';
  static readonly GRAY1_STRING = '#d3d8de';
  static readonly GRAY2_STRING = '#838790';
  static readonly GRAY3_STRING = '#686a6f';
  static readonly GRAY4_STRING = '#EFEFEF';
  static readonly BLACK_STRING = '#000000';
  /** Of outlines. */
  static readonly OUTLINE_STRING1 = '#151517';

  /** From this grade on, names stand under a gradient. */
  static readonly GRADIENT_GRADE = 10;
  static readonly QUA10: Gradient = { colors: [0x27ff1c, 0xecff4c, 0x4cf4ff, 0xd2a3f9] };

  // By quality grade, 1 to 10

  static getColorByQuality(grade: number): number {
    return gradeOf(grade).color;
  }

  static getColor(grade: number): string {
    return gradeOf(grade).text;
  }

  static getQualityName(grade: number): string {
    return gradeOf(grade).name;
  }

  // Other meanings

  /** How good a rolled value is: 0 for the least possible one, 10,000 for the best. */
  static getColorByRange(value: number): string {
    return ColorUtils.getColor(1 + RANGES.filter((end) => value >= end).length);
  }

  static getAttrsTypeColor(type: number): string {
    return ATTRIBUTE_TYPES[type] ?? ColorUtils.WHITE_STRING;
  }

  static getWeaponTypeColor(_type: number): string {
    return ColorUtils.WHITE_STRING;
  }

  static getColorBySceneType(type: number): string {
    return SCENE_TYPES[type] ?? ColorUtils.WHITE_STRING;
  }

  /** The same rich text for a light panel. */
  static replaceColorCodes(text: Markup): Markup {
    return text.replace(COLOR_TAG, (tag, color: string) => {
      const dark = ON_PAPER.get(color);
      return dark ? `<color=#${dark}>` : tag;
    }) as Markup;
  }
}
