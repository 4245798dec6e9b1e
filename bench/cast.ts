import { tableStore } from '../src/config/autoCFG/OrignCfg';
import { testTables } from '../src/config/autoCFG/testTables';
import { UnitType } from '../src/config/GameDefine';
import { Node } from '../src/engine/node/Node';
import { framework } from '../src/framework/Framework';
import { Logger } from '../src/framework/log/Logger';
import { MapManager } from '../src/game/map/MapManager';
import { RoleSelector } from '../src/game/modules/fight/search/RoleSelector';
import { Skill5 } from '../src/game/net/protocol/Skill5';
import { VoSkill } from '../src/game/skill/VoSkill';
import { Actor } from '../src/game/unit/actor/base/Actor';
import type { Unit } from '../src/game/unit/base/Unit';
import { PlayerCamp } from '../src/game/unit/PlayerType';
import { VoHero } from '../src/game/unit/VoHero';
import { VoMonster } from '../src/game/unit/VoMonster';
import { registerAll } from '../src/registerAll';
import { openLine } from './line';
import { median } from './measure';

/** Each of so many casts. Those of the first rounds only warm up, until the code runs as it does in a long fight. */
const ROUNDS = 80;
const WARMING = 240;
const CASTS = 50;
const TARGETS = 20;
const [SKILL, EFFECT] = [1, 10];

class Someone extends Actor {
  /** Nothing is loaded here. */
  override showLockTargetComp(): void {}
}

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
    CFG_SkillModel_Int: {},
    CFG_SkillEffect_Int: { [EFFECT]: { ...effect, rangeWay: { type: 1, val1: 300 } } },
  });
  registerAll();
  const { close } = openLine();
  const units = new Map<string, Unit>();
  const hero = stand(
    units,
    Object.assign(new VoHero(), { unitType: UnitType.Hero, handler: '1', isMainPlayer: true }),
    0,
  );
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
  const search = () => RoleSelector.searchBySkill(EFFECT, hero, aim, record, aim) ?? [];
  if (search().length !== TARGETS) throw new Error('The skill misses.');
  const plain = (): void => {
    for (const { data } of search()) Skill5.sendDamageEntity(data.unitId, SKILL, EFFECT);
  };
  const own = (): void => {
    hero.useSkill(record, { target: aim });
    for (const one of [...hero.activeSkills]) one.onReleaseEnd();
  };
  const times: [number[], number[]] = [[], []];
  for (let round = -WARMING; round < ROUNDS; round++) {
    [plain, own].forEach((side, i) => {
      const start = performance.now();
      for (let cast = 0; cast < CASTS; cast++) side();
      if (round >= 0) times[i]!.push(performance.now() - start);
    });
    framework.execute();
  }
  close();
  MapManager['current'] = null;
  tableStore.clear();
  Logger.enable = isLogging;
  return median(times[1]) / median(times[0]);
}
