/*
 * Measures a whole skill cast against a bare loop that searches the targets and sends the damage
 * reports itself. The setup fills the tables with one skill and one effect, replaces the socket
 * with a counter, and puts a hero and twenty monsters on a minimal map. Both sides then run in
 * turns, in batches of fifty, and the median of their time ratios is the result. Tables and
 * current map are cleared at the end, and logging goes back to what it was.
 */
import { App } from '../src/App';
import { tableStore } from '../src/config/autoCFG/OrignCfg';
import { testTables } from '../src/config/autoCFG/testTables';
import { UnitType } from '../src/config/GameDefine';
import { Node } from '../src/engine/node/Node';
import { framework } from '../src/framework/Framework';
import { Logger } from '../src/framework/log/Logger';
import { MapManager } from '../src/game/map/MapManager';
import { RoleSelector } from '../src/game/modules/fight/search/RoleSelector';
import { Skill5 } from '../src/game/net/protocol/Skill5';
import { ClientPacket } from '../src/game/net/socket/ClientPacket';
import { VoSkill } from '../src/game/skill/VoSkill';
import { Actor } from '../src/game/unit/actor/base/Actor';
import type { Unit } from '../src/game/unit/base/Unit';
import { PlayerCamp } from '../src/game/unit/PlayerType';
import { VoHero } from '../src/game/unit/VoHero';
import { VoMonster } from '../src/game/unit/VoMonster';
import { registerAll } from '../src/registerAll';
import { median } from './measure';

const CASTS = 1000;
/** Before, until the code runs as it does in a long fight. */
const WARMING = 4000;
const TARGETS = 20;
const BATCH = 50;
const [SKILL, EFFECT] = [1, 10];

class Someone extends Actor {
  /** Nothing is loaded here. */
  override showLockTargetComp(): void {}
}

/**
 * Puts a unit with full health on the map under its record's handler, which therefore has to be
 * set already.
 */
function stand(units: Map<string, Unit>, record: VoHero | VoMonster, x: number): Unit {
  const unit = new Node().addComponent(Someone);
  unit.data = record;
  unit.skin = new Node();
  unit.skin.setSize(60, 100);
  unit.setPosition({ x, y: 0 });
  record.setHpMax(100);
  record.setHp(100);
  units.set(record.handler, unit);
  return unit;
}

/** A skill that hits a crowd: what its cast adds to the search for whom it hits, and to the reports that go out. */
export function cast(): number {
  // Remembered, so that the caller's setting can be put back after the run.
  const isLogging = Logger.enable;
  Logger.enable = false;
  tableStore.clear();
  const skill = {
    id: SKILL,
    level: 1,
    skillTime: 500,
    effectList: [EFFECT],
    consume: [],
    skillAnimationName: 'attack1',
  };
  const effect = { id: EFFECT, dmgType: 2, effect: '0', targetType: 3, selectType: 2, targetLimit: { min: 1, max: 0 } };
  testTables({
    CFG_Skill_Int: { [SKILL]: { 1: skill } },
    CFG_SkillEffect_Int: { [EFFECT]: { ...effect, rangeWay: { type: 1, val1: 300 } } },
  });
  registerAll();
  let sent = 0;
  // Still builds the packet, so that encoding counts on both sides; nothing leaves the process.
  const send = (message: object): void => {
    ClientPacket.build(message.constructor as never, message);
    sent++;
  };
  App.register({ Socket: () => ({ sendBinaryMessage: send }) as never });

  const units = new Map<string, Unit>();
  const hero = stand(
    units,
    Object.assign(new VoHero(), { unitType: UnitType.Hero, handler: '1', isMainPlayer: true }),
    0,
  );
  // Handlers run from 2 to 21, as the hero has 1, and the monsters stand at x 0 to 190.
  for (let i = 0; i < TARGETS; i++) {
    const record = { unitType: UnitType.Monster, handler: String(i + 2), camp: PlayerCamp.Enemy };
    stand(units, Object.assign(new VoMonster(), record), i * 10);
  }
  const map = { entityMap: units, mainPlayer: hero, skillBottomLayer: new Node(), fbId: 0 };
  MapManager['current'] = {
    ...map,
    getEntityByHandle: (key: string) => units.get(key),
    getEntityIsInSafeArea: () => false,
  } as never;

  const record = new VoSkill();
  record.init(SKILL, 1);
  const aim = { x: 50, y: 0 };
  // The least a cast has to do; a search that finds nothing counts as an empty list.
  const plain = (): void => {
    for (const { data } of RoleSelector.searchBySkill(EFFECT, hero, aim, record, aim) ?? [])
      Skill5.sendDamageEntity(data.unitId, SKILL, EFFECT);
  };
  const own = (): void => {
    hero.useSkill(record, { target: aim });
    // Goes over a copy, since ending a skill may change the hero's collection of active ones.
    for (const one of [...hero.activeSkills]) one.onReleaseEnd();
  };
  const ratios: number[] = [];
  // Counts up from -4000 in steps of 50: 80 batches of warming, whose times are dropped, then 20
  // that count.
  for (let casts = -WARMING; casts < CASTS; casts += BATCH) {
    const times = [plain, own].map((side) => {
      const start = performance.now();
      for (let i = 0; i < BATCH; i++) side();
      return performance.now() - start;
    });
    // Runs between batches, outside both clocks.
    framework.execute();
    if (casts >= 0) ratios.push(times[1]! / times[0]!);
  }
  // Two sides, 5000 casts and 20 targets make 200000 reports. Any other number means that the
  // sides did not do the same work, so their ratio would say nothing.
  if (sent !== 2 * (WARMING + CASTS) * TARGETS) throw new Error(`${sent} reports went out.`);
  MapManager['current'] = null;
  tableStore.clear();
  Logger.enable = isLogging;
  return median(ratios);
}
