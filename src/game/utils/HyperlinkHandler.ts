import { App } from '../../App';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../config/newCfg/core/CFGFunction';
import { CFG_EquipQualityAttrCfg } from '../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import { ComAttr } from '../../config/struct/ComAttr';
import { ViewId } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import { toWorld } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { GlobalFunc } from '../../manager/GlobalFunc';
import type { ItemRecord } from '../../manager/global/ItemRecord';
import { isItem } from '../../manager/global/items';
import { shownItem } from './itemIcon';

/** What a piece of equipment has besides. The equipment model works out the rest from it. */
interface EquipmentState {
  readonly itemQuality: number;
  readonly suitId: number;
  readonly strong: number;
  readonly star: number;
  readonly refineLv: number;
  readonly blessLv: number;
  attr?: readonly ComAttr[];
  staticAttr?: readonly ComAttr[];
  cfg?: CFG_EquipQualityAttrCfg | null;
  initBaseAttr?(staticAttr: readonly ComAttr[], attr: readonly ComAttr[]): void;
}

type Fields = readonly string[];
type Run = (fields: Fields, node: Node | null, extra: unknown) => string | 0;

const MARGIN = 74;

/** What a command does, by the word with which it begins. */
const VERBS: readonly (readonly [verb: string, run: Run])[] = [
  ['goFunc', openFunction],
  ['showWin', openWindow],
  ['leave_fuben', () => 0],
  ['tpFunc', teleport],
  ['openTips', openTip],
  ['showItemPanel', openTip],
];

const isMark = (letter: string | undefined): boolean => letter === '@' || letter === '#';

const verbOf = (command: string): Run | null =>
  isMark(command[0]) && isMark(command[1]) ? (VERBS.find(([verb]) => command.startsWith(verb, 2))?.[1] ?? null) : null;

/**
 * Runs the commands in texts and tables: "@@goFunc,7" opens a function, "@@showWin,SKILL_DRAW,3" a window,
 * "@@tpFunc,33,1" teleports, "@@openTips,1002,12,1" shows an item.
 */
export class HyperlinkHandler {
  /**
   * `node`: where a tip appears. `extra`: numbers that a window gets after those of the command, or the data of a window
   * without any. Gives the name of a window.
   */
  static handleLink(command: string, node: Node | null = null, extra: unknown = null): string | 0 | undefined {
    if (command[0] === '0') {
      App.showTip('运营活动暂未开放');
      return undefined;
    }
    return isMark(command[0]) ? (verbOf(command)?.(command.slice(2).split(','), node, extra) ?? 0) : undefined;
  }

  /** Whether a command only shows an item. Others must not run from what a player wrote. */
  static isItemLink(command: string): boolean {
    return verbOf(command) === openTip;
  }

  /** Without a node the tip stands in the middle of the screen. */
  static showItemTip(item: ItemRecord, node: Node | null): void {
    const position = node?.isValid
      ? toWorld(node, { x: 0, y: 0 })
      : { x: windowSize.width / 2, y: windowSize.height / 2 };
    const data = { data: item, margin: MARGIN, position, isInBag: false };
    const layer = App.gameScene?.tipsContiner ?? null;
    if (isWorn(item)) App.ViewManager.show(ViewId.EQUIPMENT_TIP_VIEW, data, false, layer);
    else App.ViewManager.show(ViewId.ITEM_TIPS_VIEW, { ...data, canUse: false }, false, layer);
  }
}

const isWorn = ({ itemType }: ItemRecord): boolean => StdItemType.isEquip(itemType) || StdItemType.isSoulCard(itemType);

function openFunction([, id]: Fields): 0 {
  CFGFunction.openView(Number(id));
  return 0;
}

function openWindow([, name = '', ...fields]: Fields, _node: Node | null, extra: unknown): string {
  const data = fields[0] ? [...fields.map(Number), ...(Array.isArray(extra) ? extra : [])] : extra;
  if (name === 'GUILD_APPLY_MAIN_VIEW' && (App.acModel?.guildId ?? 0) > 0) show(ViewId.GUILD_ENTRANCE_VIEW);
  else if (Object.hasOwn(ViewId, name)) show(ViewId[name as keyof typeof ViewId], data);
  return name;
}

/** A window that is open already opens anew: that is how a link refreshes it. */
function show(view: string, data?: unknown): void {
  if (App.ViewManager.isOpened(view)) App.ViewManager.closeByUri(view);
  App.ViewManager.show(view, data ?? undefined);
}

function teleport([, id, direct]: Fields, _node: Node | null, extra: unknown): 0 {
  const showGuide = !!(extra as { showGuide?: boolean } | null)?.showGuide;
  App.teleProtNpc(Number(id), direct === '1', showGuide);
  return 0;
}

/** Fields: type, id, count, quality, suit, strengthening, star, refinement, blessing, attributes. */
function openTip([, ...fields]: Fields, node: Node | null): 0 {
  const [type = 0, id = 0, count = 0, itemQuality = 0, suitId = 0, strong = 0, star = 0, refineLv = 0, blessLv = 0] =
    fields.slice(0, 9).map((field) => Number(field) || 0);
  const item = isItem(type)
    ? GlobalFunc.parseItem(id, type, count, itemQuality, strong)
    : GlobalFunc.parseItem(shownItem(type, id)?.id ?? 0, CFG_PropId_Const.Item, count, itemQuality, strong);
  if (!item) {
    console.error(`openTips: failed to parse item data for item_id:${id}`);
    return 0;
  }
  if (isWorn(item)) {
    const piece = Object.assign(item, { itemQuality, suitId, strong, star, refineLv, blessLv }) as EquipmentState;
    if (fields[9]) setAttributes(piece, item.id, readAttributes(fields[9]), itemQuality);
  }
  HyperlinkHandler.showItemTip(item, node);
  return 0;
}

function setAttributes(piece: EquipmentState, id: number, attr: readonly ComAttr[], quality: number): void {
  piece.attr = attr;
  piece.cfg = CFG_EquipQualityAttrCfg.getAttrCfg(quality);
  const row = CFG_Item.getOrNull(id);
  if (!row) return;
  piece.staticAttr = ComAttr.toComAttrArray(row.staitcAttrs);
  piece.initBaseAttr?.(piece.staticAttr, attr);
}

/** "1#9#120]1#5#3]": kind of showing, type and value of each. */
function readAttributes(text: string): ComAttr[] {
  const entries = text.split(']').map((entry) => entry.split('#').map(Number));
  return ComAttr.toComAttrArray(
    entries.filter(({ length }) => length === 3).map(([show_type, type, value]) => ({ show_type, type, value })),
  );
}
