import { App } from '../../App';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../config/newCfg/core/CFGFunction';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import { ComAttr } from '../../config/struct/ComAttr';
import { findViewId, ViewId } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import { toWorld } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { GlobalFunc } from '../../manager/GlobalFunc';
import type { ItemRecord } from '../../manager/global/ItemRecord';
import { isItem } from '../../manager/global/items';
import { TIP_MARGIN } from '../../manager/global/showBeside';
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
  readonly staticAttr?: readonly ComAttr[];
  initBaseAttr?(staticAttr: readonly ComAttr[], attr: readonly ComAttr[]): void;
}

interface LinkOptions {
  /** Where a tip appears. Without it, that is the middle of the screen. */
  readonly node?: Node | null;
  /** A window gets them after those of the command. */
  readonly numbers?: readonly number[];
  /** Where a walk ends, the fight buttons are pointed at. */
  readonly showGuide?: boolean;
}

type Fields = readonly string[];
type Run = (fields: Fields, options: LinkOptions) => string | 0;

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
  /** Gives the name of a window. Rows of functions without a button have no command. */
  static handleLink(command: string | undefined, options: LinkOptions = {}): string | 0 | undefined {
    if (!command) return undefined;
    if (command[0] === '0') {
      App.showTip('运营活动暂未开放');
      return undefined;
    }
    return isMark(command[0]) ? (verbOf(command)?.(command.slice(2).split(','), options) ?? 0) : undefined;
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
    const data = { data: item, margin: TIP_MARGIN, position, isInBag: false };
    const view = isWorn(item) ? ViewId.EQUIPMENT_TIP_VIEW : ViewId.ITEM_TIPS_VIEW;
    App.ViewManager.show(view, data, { layer: App.gameScene?.tipsContiner });
  }
}

const isWorn = ({ itemType }: ItemRecord): boolean => StdItemType.isEquip(itemType) || StdItemType.isSoulCard(itemType);

function openFunction([, id]: Fields): 0 {
  CFGFunction.openView(Number(id));
  return 0;
}

function openWindow([, name = '', ...fields]: Fields, { numbers = [] }: LinkOptions): string {
  const view = findViewId(name);
  if (view === ViewId.GUILD_APPLY_MAIN_VIEW && (App.acModel?.guildId ?? 0) > 0)
    App.ViewManager.showByLink(ViewId.GUILD_ENTRANCE_VIEW, []);
  else if (view)
    App.ViewManager.showByLink(view, [...(fields[0] ? fields.map((field) => Number(field) || 0) : []), ...numbers]);
  return name;
}

function teleport([, id, direct]: Fields, { showGuide = false }: LinkOptions): 0 {
  App.teleProtNpc(Number(id), { sendToServer: direct === '1', guide: showGuide });
  return 0;
}

/** Fields: type, id, count, quality, suit, strengthening, star, refinement, blessing, attributes. */
function openTip([, ...fields]: Fields, { node = null }: LinkOptions): 0 {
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
    if (fields[9]) {
      piece.attr = readAttributes(fields[9]);
      piece.initBaseAttr?.(piece.staticAttr ?? [], piece.attr);
    }
  }
  HyperlinkHandler.showItemTip(item, node);
  return 0;
}

/** "1#9#120]1#5#3]": kind of showing, type and value of each. */
function readAttributes(text: string): ComAttr[] {
  const entries = text.split(']').map((entry) => entry.split('#').map(Number));
  return ComAttr.toComAttrArray(
    entries.filter(({ length }) => length === 3).map(([show_type, type, value]) => ({ show_type, type, value })),
  );
}
