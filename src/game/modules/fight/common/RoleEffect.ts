import { CFG_SkillBullet_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import { CFG_SkillModel } from '../../../../config/newCfg/skills/CFG_SkillModel';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { EffectSingleCase } from '../../../../framework/animator-effect/EffectSingleCase';
import { MapManager } from '../../../map/MapManager';
import { HitPosType, type SkillEffectNodeType } from '../../../skill/SkillEnums';
import type { Buff } from '../../../unit/Buff';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import { Bundles } from '../../../utils/Bundles';
import { SkillSoundManager } from './SkillSoundManager';

/** How high a seat lies over the middle of the parts that effects hang on, as a share of the body. */
const SEATS: Readonly<Record<HitPosType, number>> = {
  [HitPosType.Head]: 3 / 5,
  [HitPosType.Waist]: 0,
  [HitPosType.Foot]: -2 / 5,
};

interface Blow {
  readonly caster?: Unit | null;
  readonly shakes?: boolean;
  readonly isInside?: boolean;
}
/** What the tables say of a hit. */
interface HitLook {
  readonly hitModel?: string;
  readonly hitSound?: string;
  readonly targetSeat?: HitPosType;
  readonly shake?: number;
}

const clamp = (value: number, from: number, length: number): number => Math.min(Math.max(value, from), from + length);

/** Pictures that stay on a unit or on the ground: hits, buffs, states. They load by themselves; whoever waits gets the node. */
export class RoleEffect {
  static skill(target: Unit, effect: CFG_SkillEffect, blow: Blow = {}): Promise<Node | null> {
    return showHit(target, CFG_SkillModel.getOrNull(Number.parseInt(effect.effect, 10)), blow);
  }
  static bulletHitEffect(effect: CFG_SkillEffect, target: Unit, caster: Unit | null = null): Promise<Node | null> {
    return showHit(target, CFG_SkillBullet_Int.getOrNull(Number.parseInt(effect.effect, 10)), { caster });
  }
  /** From within: no side of the body is nearer. */
  static buffHit(target: Unit, buff: Buff['buffCfg'], caster: Unit | null = null): Promise<Node | null> {
    const look = buff?.hitModel ? { ...buff, targetSeat: HitPosType.Waist } : null;
    return showHit(target, look, { caster, isInside: true });
  }

  /** Something that lasts. Whoever shows it ends it. */
  static async lasting(unit: Unit, seat: HitPosType, layer: SkillEffectNodeType, path: string): Promise<Node | null> {
    const parent = RoleEffect.getBuffStateNode(unit, unit.getEffectNode(layer), seat);
    return show(path, parent, { pos: { x: 0, y: 0 }, loopCount: 0 }, Bundles.BUFF);
  }
  /** A place on the body, made when it's first needed. */
  static getBuffStateNode(unit: Unit, layer: Node, seat: HitPosType): Node {
    const name = `BuffStatePos_${seat}`;
    let place = layer.getChildByName(name);
    if (!place) {
      place = layer.addChild(new Node(name));
      place.y = (unit.getBodyHeight() * (SEATS[seat] ?? 0)) / (layer.scaleY || 1);
    }
    return place;
  }

  static showMapEffect(
    position: Point,
    path: string,
    loops = 1,
    folder: string = Bundles.BUFF,
    parent: Node | null = MapManager.curMap?.skillBottomLayer ?? null,
  ): Promise<Node | null> {
    return show(path, parent, { pos: position, loopCount: loops }, folder);
  }
}

/** Seconds in which a spark grows. It is largest in the moment of the blow. */
const SPARK_GROWS = 0.06;

async function showHit(target: Unit, look: HitLook | null, { caster, shakes, isInside }: Blow): Promise<Node | null> {
  if (!look) return null;
  if (look.hitSound) SkillSoundManager.instance.playHit(caster ?? null, look.hitSound, target);
  if (!look.hitModel) return null;
  const shake = shakes ? (look.shake ?? 0) : 0;
  const pos = seatOf(target, look.targetSeat ?? HitPosType.Foot, isInside ? null : caster);
  const options = { pos, loopCount: 1, skipped: SPARK_GROWS };
  return show(`${look.hitModel}/${look.hitModel}`, target.node, options, Bundles.HIT, shake);
}

/** Large monsters are struck on the side from which the blow comes. */
function seatOf(target: Unit, seat: HitPosType, caster: Unit | null | undefined): Point {
  const { data, position } = target;
  if (caster?.isValidUnit() && data instanceof VoMonster && data.cfgMonster?.hitPosFaceDir) {
    const box = target.getCollisionBox();
    const { x, y } = caster.position;
    return { x: clamp(x, box.x, box.width) - position.x, y: clamp(y, box.y, box.height) - position.y };
  }
  const height = target.getBodyHeight();
  return { x: 0, y: seat === HitPosType.Head ? height : seat === HitPosType.Waist ? height / 2 : 0 };
}

/** Without a count of plays it stays until somebody ends it. */
const show = (
  path: string,
  parent: Node | null,
  options: { readonly pos: Point; readonly loopCount: number; readonly skipped?: number },
  folder: string,
  shake = 0,
): Promise<Node | null> =>
  EffectSingleCase.instance.loadAndShow(path, parent, options, folder, shake).catch(() => null);
