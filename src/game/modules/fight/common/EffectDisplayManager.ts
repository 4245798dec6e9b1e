import { CFG_StateType, type CFG_StdBuff } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../engine/node/Node';
import { EffectSingleCase } from '../../../../framework/animator-effect/EffectSingleCase';
import { HitPosType, SkillEffectNodeType } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';
import { VisibleMode } from '../../../unit/base/VisibleMode';
import { RoleEffect } from './RoleEffect';

/** A light or mark that a buff or a state lays on a unit. */
interface Entry {
  readonly id: number;
  readonly isBuff: boolean;
  readonly path: string;
  readonly seat: HitPosType;
  readonly layer: SkillEffectNodeType;
  readonly priority: number;
  /** Only one of these is seen at a time on each seat. */
  readonly competes: boolean;
  /** Local time in milliseconds. */
  readonly since: number;
  /** While it loads, or is there. */
  isWanted: boolean;
  node: Node | null;
}

/** Rows of buffs and of states name their pictures in the same way. */
interface Lasting {
  readonly id: number;
  readonly effect: string;
  readonly sortParams?: { readonly index?: number; readonly replace?: number };
}

const isDrawn = (unit: Unit): boolean => unit.getVisibleMode() === VisibleMode.FULL;
const hasState = ({ data }: Unit, state: number): boolean => data.acModel.getBitStatus(Prop.CREATURE_STATE, state);
const isOn = (unit: Unit, { id, isBuff }: Entry): boolean =>
  isBuff ? unit.data.getBuff(id)?.isEnd() === false : hasState(unit, id);

const parse = ({ id, effect, sortParams }: Lasting, isBuff: boolean): Entry[] =>
  effect.split('|').map((text) => {
    const [name, seat, layer] = text.split('#');
    return {
      id,
      isBuff,
      path: `${name}/${name}`,
      seat: Number(seat) || HitPosType.Head,
      layer: Number(layer) || SkillEffectNodeType.Front,
      priority: sortParams?.index ?? 0,
      competes: sortParams?.replace !== 0,
      since: Date.now(),
      isWanted: false,
      node: null,
    };
  });

/** Which of its buffs and states are seen on a unit. */
export class EffectDisplayManager {
  static readonly instance = new EffectDisplayManager();
  /** In the order in which they came. */
  private readonly entries = new Map<Unit, Entry[]>();

  add(unit: Unit, row: Lasting, isBuff: boolean): void {
    if (unit.isDie() || !isDrawn(unit)) return;
    const added = parse(row, isBuff);
    const isSame = (entry: Entry): boolean =>
      added.some(({ id, path }) => entry.isBuff === isBuff && entry.id === id && entry.path === path);
    this.remove(unit, isSame, added);
  }
  removeEffect(unit: Unit, id: number, isBuff: boolean): void {
    this.remove(unit, (entry) => entry.id === id && entry.isBuff === isBuff);
  }
  clearEffects(unit: Unit, isBuff: boolean): void {
    this.remove(unit, (entry) => entry.isBuff === isBuff);
  }

  private remove(unit: Unit, isGone: (entry: Entry) => boolean, added: readonly Entry[] = []): void {
    const before = this.entries.get(unit) ?? [];
    const left = before.filter((entry) => !isGone(entry));
    for (const entry of before) if (isGone(entry)) hide(entry);
    left.push(...added);
    if (left.length) this.entries.set(unit, left);
    else this.entries.delete(unit);
    this.updateDisplay(unit, left);
  }

  /** Of those that compete, the most important one is seen; of equal ones the latest. */
  private updateDisplay(unit: Unit, entries: readonly Entry[]): void {
    const winners = new Map<HitPosType, Entry>();
    for (const entry of entries) {
      const best = winners.get(entry.seat);
      const lead = best ? entry.priority - best.priority || entry.since - best.since : 1;
      if (entry.competes && lead > 0) winners.set(entry.seat, entry);
    }
    for (const entry of entries) {
      const isSeen = !entry.competes || winners.get(entry.seat) === entry;
      if (!isSeen) hide(entry);
      else if (!entry.isWanted) void this.show(unit, entry);
    }
  }

  private async show(unit: Unit, entry: Entry): Promise<void> {
    entry.isWanted = true;
    // Buffs have no pictures on the head: they would cover the face.
    const seat = entry.seat || (entry.isBuff ? HitPosType.Foot : HitPosType.Head);
    const node = await RoleEffect.lasting(unit, seat, entry.layer, entry.path);
    if (!node || !isOn(unit, entry)) entry.isWanted = false; // the next change tries again
    const isWanted = entry.isWanted && !entry.node && !unit.isDie() && this.entries.get(unit)?.includes(entry);
    if (node && isWanted) entry.node = node;
    else EffectSingleCase.instance.put(node);
  }

  /** Everything that the unit has, as soon as it's drawn in full again. False if it has nothing. */
  refresh(unit: Unit): boolean {
    if (unit.isDie() || !unit.data) return false;
    const states = CFG_StateType.getList().filter(({ id, effect }) => effect && hasState(unit, id));
    const buffs = unit.data.buffs.filter((buff) => !buff.isEnd()).flatMap(({ buffCfg }) => buffCfg ?? []);
    const seen = buffs.filter(isSeenOnBody);
    for (const row of states) this.add(unit, row, false);
    for (const row of seen) this.add(unit, row, true);
    return states.length + seen.length > 0;
  }
}

/** Buffs that change states are seen by these. */
export const isSeenOnBody = (row: CFG_StdBuff): boolean => !!row.effect && !row.state_params?.length;

function hide(entry: Entry): void {
  entry.isWanted = false;
  EffectSingleCase.instance.put(entry.node);
  entry.node = null;
}
