/*
 * Casts each first-level skill of the real tables in a small test field, and reports those that
 * don't end, do nothing or leave something behind. A warm-up casts all of them at once and waits
 * until the field is quiet. That state is the measure for the second round, in which each skill
 * runs alone. Faults are gathered as text, so that one run names all of them.
 */
import { beforeAll, expect, test } from 'vitest';
import { CFG_SkillEffect } from '../../../config/newCfg/skills/CFG_SkillEffect';
import { CFG_SkillLevel } from '../../../config/newCfg/skills/CFG_SkillLevel';
import { host } from '../../../engine/assets/source';
import { DiskSource } from '../../../engine/host/DiskSource';
import type { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { framework } from '../../../framework/Framework';
import { registerAll } from '../../../registerAll';
import { MapManager } from '../../map/MapManager';
import { includeDownPointsDamageType, SkillTargetType } from '../../skill/SkillEnums';
import { loadTables } from '../gallery/loadTables';
import { BulletManager } from './bullet/BulletManager';
import { TestFight } from './testFight';

/** Pictures come from the disk, whatever the clock says. */
const { setTimeout: wait } = globalThis;

beforeAll(async () => {
  host.source = new DiskSource('assets');
  registerAll();
  await loadTables();
});

/**
 * Counts the node itself and everything below it.
 */
const sizeOf = (node: Node): number => node.children.reduce((sum, child) => sum + sizeOf(child), 1);
/** What a cast must give back. */
function held(ground: Node): string {
  // Both lists are read past their types, for these counts alone. Handlers whose method is gone
  // don't count as timers.
  const { handlers } = framework.timer as unknown as { handlers: readonly { readonly method: unknown }[] };
  const { bullets } = BulletManager.instance as unknown as { bullets: ReadonlyMap<number, unknown> };
  return `${handlers.filter(({ method }) => method).length} timers, ${sizeOf(ground)} nodes, ${bullets.size} bullets`;
}

/** Some only show something, and some strike where chance has it. */
const hitsForSure = ({ targetType, dmgType }: CFG_SkillEffect): boolean =>
  targetType !== SkillTargetType.None && !includeDownPointsDamageType.includes(dmgType);

test('each skill of the tables does something and ends, and leaves no timer, picture or bullet behind', async () => {
  const field = new TestFight();
  // The layer hangs on the stage, so that `stage.step` reaches what is in it.
  const ground = stage.root.addChild(MapManager.curMap!.entityLayer);
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  for (const [i, x] of [80, 160, 240, 320].entries()) field.monster(String(i + 2), { x, y: 10 * i });
  let hits = 0;
  field.onHit(() => hits++);
  const pass = async (): Promise<void> => {
    // The fight and the stage must move by the same span, 100 ms here and 0.1 s there. The short
    // real wait after them lets loads finish.
    field.pass(100);
    stage.step(0.1);
    await new Promise((resolve) => wait(resolve, 1));
  };
  const skills = CFG_SkillLevel.getList().filter(({ level }) => level === 1);
  // The first time, pictures may come after the end, and bodies get places for them.
  for (const { id } of skills) hero.useSkill(field.skill(id), { target: field.unit('3') });
  let atRest = '';
  // Quiet means 30 passes in a row with the same counts and no bullets, and any change starts
  // again from 0. The space before the 0 keeps "10 bullets" from matching.
  for (let steps = 0; steps < 30; steps = held(ground) === atRest && atRest.endsWith(' 0 bullets') ? steps + 1 : 0) {
    atRest = held(ground);
    await pass();
  }
  const faults: string[] = [];
  for (const { id, name, skillTime, effectList } of skills) {
    hits = 0;
    // A skill may have moved the hero, and each one has to start at the same distance from its
    // target.
    hero.setPosition({ x: 0, y: 0 });
    hero.useSkill(field.skill(id), { target: field.unit('3') });
    // Runs at least to the end of the skill: 250 ms takes three passes, at 0, 100 and 200, and so
    // 300 ms.
    for (let time = 0; time <= skillTime; time += 100) await pass();
    if (hero.activeSkills.length) faults.push(`${id} ${name} doesn't end`);
    // Bullets fly on, and what it has left on bodies ends by itself. On a busy machine pictures are late.
    for (let i = 0; i < 1000 && held(ground) !== atRest; i++) await pass();
    const left = held(ground);
    if (left !== atRest) faults.push(`${id} ${name}: ${atRest} → ${left}`);
    // What is left becomes the new measure, so that only the skill that left it is blamed, and not
    // those after it.
    atRest = left;
    const effects = effectList.flatMap((effect) => CFG_SkillEffect.getOrNull(effect) ?? []);
    // Asked only after the wait above, since a bullet may strike long after the cast has ended.
    if (!hits && effects.some(hitsForSure)) faults.push(`${id} ${name} does nothing`);
  }
  field.end();
  expect(faults).toEqual([]);
}, 120_000);
