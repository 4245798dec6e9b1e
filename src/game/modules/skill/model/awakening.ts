/*
 * Works out which weapon awakens a skill, how many stars it needs, and the sentence that tells the
 * player so. The two config rows are looked up first, and a missing one ends the call with null.
 * The rest builds the rule from the inside out: underlined weapon name, tappable link around it,
 * then colours and the surrounding text.
 */
import { CFG_EquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { KINDS } from './skillRows';

interface Awakening {
  readonly weapon: CFG_Item;
  readonly advanced: CFG_SkillLevel;
  /** So many the weapon needs. */
  readonly stars: number;
  /** Says so. A tap on the weapon tells about it. */
  readonly rule: Markup;
}

/** A weapon with enough stars turns a skill into its advanced form. Null for skills without one. */
export function awakeningOf(skill: CFG_SkillLevel, quality: number): Awakening | null {
  const weapon = CFG_Item.getOrNull(skill.weapon_id);
  const advanced = CFG_SkillLevel.getOrNull(skill.ex_id);
  if (!weapon || !advanced) return null;
  // The star limits are read by position in KINDS, not by the kind's number: kind 3 stands second
  // there, so it takes awake_star_limit[1]. A kind that isn't listed gives -1 and ends up with 0
  // stars.
  const place = KINDS.findIndex(([kind]) => kind === skill.skillSonType);
  const stars = CFG_EquipBase.getOrign()?.awake_star_limit[place] ?? 0;
  const name = HtmlUtils.set_u(markup`${stars}星${escape(weapon.name)}`);
  const command = escape(`@@openTips,${Prop.ShowItem},${weapon.id},1`);
  const link = markup`<on click="onClickFunc" param="${command}">${name}</on>`;
  // Both names take the colour of the quality passed in; the weapon has its own.
  const [now, then] = [skill, advanced].map((row) =>
    HtmlUtils.setColor(escape(row.name), ColorUtils.getColor(quality)),
  );
  const rule = markup`装备${HtmlUtils.setColor(link, ColorUtils.getColor(weapon.showColor))}后,技能${now!}进阶为${then!}`;
  return { weapon, advanced, stars, rule };
}
