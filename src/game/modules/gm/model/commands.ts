import { VisibleLodManager } from '../../../unit/VisibleLodManager';
import { StringUtils } from '../../../utils/StringUtils';
import { GMMgr } from './GMMgr';

/** A command in the list that comes with the assets. */
export interface Command {
  readonly name: string;
  /** Words between blanks. */
  readonly order: string;
  readonly desc: string;
  /** It is sent once for each of them. */
  readonly param?: readonly (string | number)[];
}
export interface Category {
  readonly title: string;
  readonly list: readonly Command[];
}

const CLIENT = 'clientFunc';

/** What changes only what this client shows. */
const FUNCTIONS = new Map<string, (value: number) => void>([
  ['set_visible_count', (value) => VisibleLodManager.instance.setBudget(value)],
  ['set_visible_notice', (value) => GMMgr.instance.setChatBroadcastStatus(value)],
  ['set_visible_equip', (value) => GMMgr.instance.setShowQuickWearStatus(value)],
  ['set_visible_auto_pick', (value) => GMMgr.instance.setAutoPickStatus(value)],
]);

/** "3-5": from the first number to the second. Null for what is no range. */
function readRange(text: string): readonly number[] | null {
  const [first, last] = text.split('-');
  if (last === undefined) return null;
  const [from, to] = [Number.parseInt(first!, 10), Number.parseInt(last, 10)];
  return from <= to ? Array.from({ length: Math.min(to - from + 1, MOST) }, (_, i) => from + i) : [];
}
/** A slip of the finger shall not send a million messages. */
const MOST = 1000;

/** Does what concerns this client alone, and gives the texts that the server is to read. */
export function run(command: Command | null, text: string, range: string): readonly string[] {
  if (!text) return [];
  if (command?.order.startsWith(CLIENT)) {
    FUNCTIONS.get(command.order.split(' ')[1] ?? '')?.(Number(text.split(' ').slice(2).join(' ')));
    return [];
  }
  const values = command?.param ?? readRange(range) ?? [];
  if (values.length) return values.map((value) => StringUtils.replaceByParam(text, value));
  return [text];
}
