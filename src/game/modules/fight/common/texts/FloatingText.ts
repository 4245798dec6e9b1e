import type { Node } from '../../../../../engine/node/Node';
import type { Box } from '../../../../../engine/node/space';
import { Logger } from '../../../../../framework/log/Logger';
import { UserController } from '../../../../control/UserController';
import { MapManager } from '../../../../map/MapManager';
import type { Unit } from '../../../../unit/base/Unit';
import { DamageType } from '../../../../unit/fight/DamageType';
import type { FloatingTextType } from '../../../../unit/fight/FloatingTextType';
import type { FloatingText as Texts } from '../../../../unit/fight/fight';
import { StringUtils } from '../../../../utils/StringUtils';
import { CommonIconLabelComp } from '../../../commonComp/CommonIconLabelComp';
import { FloatingBoard, type FlyStart } from './FloatingBoard';
import { freePlace } from './freePlace';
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
    const mode = kind.isAlways ? 2 : UserController.getInstance().userInfo.hitTipSwitch;
    if (mode === NONE) return;
    const { unit } = this;
    const count = this.counts.get(type) ?? 0;
    this.counts.set(type, count + 1);
    FloatingBoard.instance.submit({
      type,
      prefab: kind.prefab,
      place: (taken) => placeOf(unit, kind, count, taken),
      layer: () => (this.isGone || !unit.isValidUnit() ? null : (MapManager.curMap?.infoFlyLabLayer ?? null)),
      write: (node) => write(node, kind, { value, element, icon, text, mode }),
    });
  }

  /** What has begun to rise goes on. */
  destory(): void {
    this.isGone = true;
  }
}

/** The eyes and all above them, as a share of the body. */
const FACE = 0.5;
/** Whoever stands further away isn't covered by a text. */
const NEAR = 250;

/** Beside the unit or over it, where no face is covered. Each second text flies to the other side. */
function placeOf(unit: Unit, { height, rooms, isFromLeft }: TextKind, count: number, taken: readonly Box[]): FlyStart {
  const [x, y] = PLACES[count % PLACES.length]!;
  const { x: left, y: feet } = unit.position;
  // Two texts over each other can't be read. That is worse than a text on a face.
  const covered = [...taken, ...taken];
  for (const other of MapManager.curMap?.entityMap.values() ?? []) {
    if (!other.isValidUnit() || Math.abs(other.position.x - left) > NEAR || Math.abs(other.position.y - feet) > NEAR)
      continue;
    const face = other.getCollisionBox();
    face.y += face.height * (1 - FACE);
    face.height *= FACE;
    covered.push(face);
  }
  const turns = (count + (isFromLeft ? 1 : 0)) % rooms.length;
  const sides = turns ? [...rooms].reverse() : rooms;
  const at = { x: left + x, y: feet + unit.getBodyHeight() * height + y };
  const { room, ...place } = freePlace(at, sides, covered);
  return { ...place, clip: turns ? rooms.length - 1 - room : room };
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
  const number = node.getComponentInChildren(HpChangeLabel);
  if (number) {
    number.letters = value ? lettersOf(element ?? DamageType.None, !!isStrong) : WORD_ALONE;
    number.setHp(value, word, mode);
    return;
  }
  const line = node.getComponentInChildren(CommonIconLabelComp);
  const amount = mode === SHORT ? StringUtils.formatCurrencyKM(value, 2) : String(value);
  line?.resetState();
  line?.setText(sign ? sign + amount : text);
  line?.setIcon(icon, icons);
}
