/*
 * Turns a result that concerns a unit into a request to the shared FloatingBoard, and fills the
 * text's node when the board shows it. `fly` settles the kind, the player's display mode and the
 * running count at once. Place and layer are functions that the board calls later, since a request
 * may wait for its turn or for its prefab. `placeOf` and `write` do the work of those callbacks.
 */
import type { Node } from '../../../../../engine/node/Node';
import { Logger } from '../../../../../framework/log/Logger';
import { UserController } from '../../../../control/UserController';
import { MapManager } from '../../../../map/MapManager';
import type { Unit } from '../../../../unit/base/Unit';
import { DamageType } from '../../../../unit/fight/DamageType';
import type { FloatingTextType } from '../../../../unit/fight/FloatingTextType';
import type { FloatingText as Texts } from '../../../../unit/fight/fight';
import { StringUtils } from '../../../../utils/StringUtils';
import { CommonIconLabelComp } from '../../../commonComp/notices/CommonIconLabelComp';
import { FloatingBoard, type FlyStart } from './FloatingBoard';
import { HpChangeLabel } from './HpChangeLabel';
import { lettersOf, WORD_ALONE } from './letters';
import { TEXT_KINDS, type TextKind } from './textKinds';

/** The player wants to see no numbers, or short ones. */
const NONE = 0;
const SHORT = 1;
/** Texts of one kind don't cover each other. */
const PLACES = [
  [0, 0],
  [40, 30],
  [0, 60],
  [40, 30],
  [0, 0],
  [40, 30],
] as const;

/** Numbers and words that rise from one unit. They start where it is, and don't follow it. */
export class FloatingText implements Texts {
  private readonly counts = new Map<FloatingTextType, number>();
  private isGone = false;

  constructor(private readonly unit: Unit) {}

  fly(type: FloatingTextType, value = 0, element: DamageType | null = null, icon = '', text = ''): void {
    const kind = TEXT_KINDS[type];
    if (!kind) return Logger.error('未知的类型', type);
    // 2 is neither none nor short, so such a kind is written in full whatever the player has
    // chosen.
    const mode = kind.isAlways ? 2 : UserController.getInstance().userInfo.hitTipSwitch;
    if (mode === NONE) return;
    const { unit } = this;
    // Counted for each type and fixed now, so that texts which wait keep their own place and side.
    const count = this.counts.get(type) ?? 0;
    this.counts.set(type, count + 1);
    FloatingBoard.instance.submit({
      type,
      prefab: kind.prefab,
      place: () => placeOf(unit, kind, count),
      // The board asks before loading and again after it. Null makes it drop the text and go on to
      // the next one waiting.
      layer: () => (this.isGone || !unit.isValidUnit() ? null : (MapManager.curMap?.infoFlyLabLayer ?? null)),
      write: (node) => write(node, kind, { value, element, icon, text, mode }),
    });
  }

  /** What has begun to rise goes on. */
  destory(): void {
    // Requests still waiting find no layer from now on, and the board drops them when their turn
    // comes.
    this.isGone = true;
  }
}

/** Each second text flies to the other side. */
function placeOf(unit: Unit, { height, isFromLeft }: TextKind, count: number): FlyStart {
  // The places repeat after six. Count 7 takes the second one, 40 aside and 30 up, and clip 1, or
  // clip 0 for a kind from the left.
  const [x, y] = PLACES[count % PLACES.length]!;
  const { position } = unit;
  return {
    x: position.x + x,
    y: position.y + unit.getBodyHeight() * height + y,
    clip: (count + (isFromLeft ? 1 : 0)) % 2,
  };
}

interface Words {
  readonly value: number;
  readonly element: DamageType | null;
  readonly icon: string;
  readonly text: string;
  readonly mode: number;
}

function write(
  node: Node,
  { word, sign, isStrong, icons }: TextKind,
  { value, element, icon, text, mode }: Words,
): void {
  // What the prefab contains decides how it is filled: a number label, or else a line with an
  // icon.
  const number = node.getComponentInChildren(HpChangeLabel);
  if (number) {
    // A value of 0 leaves only the word, which has a style of its own.
    number.letters = value ? lettersOf(element ?? DamageType.None, !!isStrong) : WORD_ALONE;
    number.setHp(value, word, mode);
    return;
  }
  const line = node.getComponentInChildren(CommonIconLabelComp);
  const amount = mode === SHORT ? StringUtils.formatCurrencyKM(value, 2) : String(value);
  // Nodes are used again, so what the last text left must go first.
  line?.resetState();
  // A kind with a sign shows the amount and ignores the text: 250 healed becomes "+250" in full
  // mode. One without a sign shows the text and ignores the value.
  line?.setText(sign ? sign + amount : text);
  line?.setIcon(icon, icons);
}
