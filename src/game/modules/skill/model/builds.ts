import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_SkillGrid } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillGrid_Int } from '../../../../config/newCfg/skills/CFG_SkillGrid_Int';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { neighbours } from '../../../../neighbours';
import { Equip9 } from '../../../net/protocol/Equip9';
import { Skill5 } from '../../../net/protocol/Skill5';
import type { EquipmentData } from '../../equipment/model/EquipmentData';
import { SkillInfoManager } from './SkillInfoManager';

const { enBag_Weapon } = gameProto.enum_def.BagType;
const WEAPON = 0;
const PLACES = 4;

/** The skills that suit a hero, one for each place of the bar. */
export const buildOf = ({ skillList }: CFG_Hero): CFG_SkillLevel[] =>
  skillList.slice(0, PLACES).flatMap((choice) => CFG_SkillLevel.getOrNull([choice].flat()[0] ?? 0) ?? []);

/** Skills that suit the player's own hero. A place may have several. */
export function recommendedSkills(): ReadonlySet<number> {
  const list = CFG_Hero.getOrNull(App.acModel?.getHeroId() ?? 0)?.skillList ?? [];
  return new Set(list.slice(0, PLACES).flat());
}

const copiesOf = (weapon: number): EquipmentData[] =>
  App.UserController.bagInfo.getAllEquips(enBag_Weapon).filter(({ itemConfigId }) => itemConfigId === weapon);
const heldWeapon = (): EquipmentData | null => neighbours.EquipmentManager.getWearEqDataByType(WEAPON);

/** In his hand or in his bag. */
export const hasWeapon = (weapon: number): boolean =>
  heldWeapon()?.itemConfigId === weapon || copiesOf(weapon).length > 0;

/** The best copy in the bag of the weapon that suits a hero, unless he holds one that is as good. */
function betterCopy(weapon: number): EquipmentData | null {
  const held = heldWeapon();
  const [best] = copiesOf(weapon).sort((a, b) => b.itemQuality - a.itemQuality);
  return !best || (held?.itemConfigId === weapon && held.itemQuality >= best.itemQuality) ? null : best;
}

/** Puts what the player has of a build in its place. False if there's nothing to change. */
export function applyBuild(hero: CFG_Hero): boolean {
  const skills = buildOf(hero);
  const book = SkillInfoManager.instance.listSkills;
  const missing = CFG_SkillGrid.getList().flatMap(({ id, type }) => {
    const skill = CFG_SkillGrid_Int.checkAchieve(id) && skills.find(({ skillSonType }) => skillSonType === type);
    return skill && book.some(({ skillId, skillGrid }) => skillId === skill.id && !skillGrid) ? [skill] : [];
  });
  for (const { id, skillSonType } of missing) Skill5.sendSkillOnFight(skillSonType, id);
  const weapon = betterCopy(hero.weapon);
  if (weapon) Equip9.sendPutOn(weapon.itemType, weapon.series);
  return missing.length > 0 || !!weapon;
}
