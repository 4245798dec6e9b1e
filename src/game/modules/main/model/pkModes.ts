/*
 * Builds the table of attack modes once, when the module loads, with both rich texts of each mode
 * ready for its list.
 */
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { HtmlUtils } from '../../../utils/HtmlUtils';

/** An attack mode as its list shows it. */
export type PkModeEntry = readonly [
  name: string,
  /** Rich texts. */
  chosen: Markup,
  plain: Markup,
  picture: number,
  color: number,
];

const BRIGHT = '#E1E3E7';
const GREY = '#86898E';

/**
 * The picture is given apart from the place in the table, as they can differ: 组队 stands at index 3
 * and has picture 4.
 */
function entry(name: string, what: string, picture: number, color: string): PkModeEntry {
  const title = HtmlUtils.setColor(escape(`${name}模式：`), color);
  const text = (rest: string): Markup => markup`${title}${HtmlUtils.setColor(escape(what), rest)}`;
  // The colour is kept as a number too: '#30E57C' without its first character, read in base 16,
  // gives 0x30e57c.
  return [name, text(BRIGHT), text(GREY), picture, Number.parseInt(color.slice(1), 16)];
}

/** By the number that the server knows. */
export const PK_MODES: readonly PkModeEntry[] = [
  entry('和平', '不可攻击任何玩家', 0, '#30E57C'),
  entry('全体', '可攻击任何玩家', 1, '#FF4D4D'),
  entry('公会', '可攻击非本公会玩家', 2, '#DAA83E'),
  entry('组队', '可攻击非本队伍玩家', 4, '#4DBEF3'),
  entry('跨服', '可攻击非本服玩家', 3, '#B285FF'),
];
