import { vi } from 'vitest';
import { App } from '../../../App';
import type { RowOf } from '../../../config/autoCFG/ConfigTables';
import { testTables } from '../../../config/autoCFG/testTables';
import { UnitType } from '../../../config/GameDefine';
import { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import { registerAll } from '../../../registerAll';
import { MapManager } from '../../map/MapManager';
import { Skill5 } from '../../net/protocol/Skill5';
import { VoSkill } from '../../skill/VoSkill';
import { Actor } from '../../unit/actor/base/Actor';
import type { Unit } from '../../unit/base/Unit';
import { PlayerCamp } from '../../unit/PlayerType';
import { VoHero } from '../../unit/VoHero';
import { VoMonster } from '../../unit/VoMonster';

class Someone extends Actor {}
/** Of everybody there, in pixels. */
const WIDTH = 20;
const HEIGHT = 60;

type Skill = Partial<RowOf<'CFG_Skill_Int'>>;
type Effect = Partial<RowOf<'CFG_SkillEffect_Int'>>;

/**
 * For tests: skills by their ids, each with its effects, which have the ids 10 × skill + 0, 1, … Unless they say otherwise, a
 * skill has all of them and lasts two seconds, and an effect strikes at once and everybody within 100 pixels of the caster. Once in a file: tables
 * are read only once.
 */
export function testSkills(
  skills: Readonly<Record<number, readonly [skill: Skill, ...effects: Effect[]]>>,
  more: Parameters<typeof testTables>[0] = {},
): void {
  const rows = Object.entries(skills).map(([key, row]) => ({ id: Number(key), row }));
  const effects = rows.flatMap(({ id, row: [, ...list] }) =>
    list.map((effect, i) => ({ ...EFFECT, id: id * 10 + i, ...effect })),
  );
  testTables({
    CFG_Skill_Int: Object.fromEntries(
      rows.map(({ id, row: [skill, ...list] }) => [
        id,
        { 1: { id, level: 1, skillTime: 2000, effectList: list.map((_, i) => id * 10 + i), consume: [], ...skill } },
      ]),
    ),
    CFG_SkillEffect_Int: Object.fromEntries(effects.map((effect) => [effect.id, effect])),
    CFG_SkillModel_Int: { 1: { id: 1, targetModel: 'slash#1#1#1', offset: [], hitSound: '' } },
    ...more,
  });
}
// biome-ignore format: a table
const EFFECT = {
  dmgType: 2, effect: '1', targetType: 3, selectType: 2, rangeWay: { type: 1, val1: 100 }, subEffect: 0,
  delay: 0, atkFrameBefore: 0, atkFrameEffDelay: 0, targetLimit: { min: 0, max: 9 },
} satisfies Effect;

/** For tests: a bare field, units without figures, and a clock that the test moves. Rows come from `testTables`. */
export class TestFight {
  private readonly units = new Map<string, Unit>();
  private readonly field = new Node('field');
  private readonly begin = Date.now();

  constructor() {
    Logger.setTags(0);
    vi.useFakeTimers({ now: this.begin });
    framework.execute();
    registerAll();
    const { units, field } = this;
    vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue({
      fbId: 0,
      entityMap: units,
      skillBottomLayer: field,
      entityLayer: field,
      skillTopLayer: field,
      get mainPlayer() {
        return [...units.values()].find((unit) => unit.isMainPlayer()) ?? null;
      },
      getEntityByHandle: (handle: string) => units.get(handle) ?? null,
      getEntityIsInSafeArea: () => false,
    } as never);
  }

  /** Milliseconds since the beginning. */
  get now(): number {
    return Date.now() - this.begin;
  }
  /** In frames of 10 ms. */
  pass(milliseconds: number): void {
    for (let end = this.now + milliseconds; this.now < end; ) {
      vi.advanceTimersByTime(10);
      framework.execute();
    }
  }

  hero(handler: string, place: Point, isMainPlayer = false): Unit {
    return this.add(Object.assign(new VoHero(), { unitType: UnitType.Hero, handler, isMainPlayer }), place);
  }
  monster(handler: string, place: Point): Unit {
    const record = Object.assign(new VoMonster(), { unitType: UnitType.Monster, handler, camp: PlayerCamp.Enemy });
    return this.add(record, place);
  }
  private add(record: VoHero | VoMonster, place: Point): Unit {
    const node = this.field.addChild(new Node(record.handler));
    const unit = node.addComponent(Someone);
    unit.data = record;
    record.entityId = Number(record.handler);
    record.setHpMax(1000);
    record.setHp(1000);
    unit.setPosition(place);
    unit.skin = node.addChild(new Node('skin'));
    unit.skin.setSize(WIDTH, HEIGHT);
    this.units.set(record.handler, unit);
    return unit;
  }

  unit(handler: string): Unit {
    return this.units.get(handler)!;
  }

  skill(id: number): VoSkill {
    const skill = new VoSkill();
    skill.init(id, 1);
    return skill;
  }
  /** Whom the player hits from now on. */
  onHit(tell: (handle: string, effect: number) => void): void {
    vi.spyOn(Skill5, 'sendDamageEntity').mockImplementation((handle, _skill, effect) => tell(String(handle), effect));
  }

  end(): void {
    App.EventManager.targetOff(this);
    for (const unit of this.units.values()) unit.removeSelf();
    vi.useRealTimers();
    vi.restoreAllMocks();
  }
}
