import { App } from '../../../App';
import { CFG_DefendNameCfg } from '../../../config/newCfg/equipment/CFG_DefendNameCfg';
import { CFG_EquipQualityAttrCfg } from '../../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_RelicNameCfg } from '../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../config/newCfg/items/StdItemType';
import { CFG_SkillLevel } from '../../../config/newCfg/skills/CFG_SkillLevel';
import { escape, type Markup, markup } from '../../../engine/parts/markup';

const COLLECTION_GRADE = 10;

/** A name that rich texts show in the colour of its quality grade. */
export const itemTag = (name: Markup, grade: number): Markup => markup`<gr>@@item,${name},${grade}</gr>`;

/**
 * Servers name things by their ids. The functions that this makes put in the names, so that a rich text can show them.
 * What a server tells stands in a text with the names of players, and is escaped as they are: its tags count all the same.
 */
function resolver(kind: string, fields: number, read: (...numbers: readonly number[]) => Markup | null) {
  const tag = `<gr>@@${kind}${String.raw`,\d+`.repeat(fields)}</gr>`;
  const tags = new RegExp(`${tag}|${escape(tag)}`, 'g');
  return (text: Markup): Markup =>
    text.replace(tags, (found) => read(...found.match(/\d+/g)!.map(Number)) ?? found) as Markup;
}

export const resolveItemTags = resolver('item', 3, (id, quality = 0, suit = 0) => {
  const item = CFG_Item.getOrNull(id!);
  if (!item) return null;
  const { type } = item;
  if (!StdItemType.isDefend(type) && !StdItemType.isGod(type)) return itemTag(App.getLan(item.name), quality);
  const grade = CFG_EquipQualityAttrCfg.getAttrCfg(quality)?.color ?? quality;
  const name = StdItemType.isDefend(type)
    ? CFG_DefendNameCfg.getDefendName(type, grade)
    : CFG_RelicNameCfg.getRelicName(type, suit);
  return itemTag(name, grade);
});

export const resolveSkillTags = resolver('skill', 2, (id, quality = 0) => {
  const skill = CFG_SkillLevel.getInSkillIdLevelIndex(id!, 1);
  return skill && itemTag(skill.name, quality);
});

export const resolveCollectionTags = resolver('collection', 2, (id) =>
  itemTag(App.getLanCustom(`collection_name_${id}`), COLLECTION_GRADE),
);
