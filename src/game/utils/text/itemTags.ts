import { App } from '../../../App';
import { CFG_DefendNameCfg } from '../../../config/newCfg/equipment/CFG_DefendNameCfg';
import { CFG_EquipQualityAttrCfg } from '../../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_RelicNameCfg } from '../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../config/newCfg/items/StdItemType';
import { CFG_SkillLevel } from '../../../config/newCfg/skills/CFG_SkillLevel';

const ITEM = /<gr>@@item,(\d+),(\d+),(\d+)<\/gr>/g;
const SKILL = /<gr>@@skill,(\d+),(\d+)<\/gr>/g;
const COLLECTION = /<gr>@@collection,(\d+),\d+<\/gr>/g;
const COLLECTION_GRADE = 10;

/** A name that rich texts show in the colour of its quality grade. */
export const itemTag = (name: string, grade: number | string): string => `<gr>@@item,${name},${grade}</gr>`;

/** Servers name things by their ids. These put in the names, so that a rich text can show them. */
export const resolveItemTags = (text: string): string =>
  text.replace(ITEM, (tag, id: string, quality: string, suit: string) => {
    const item = CFG_Item.getOrNull(id);
    if (!item) return tag;
    const { type } = item;
    if (!StdItemType.isDefend(type) && !StdItemType.isGod(type)) return itemTag(App.getLan(item.name), quality);
    const grade = CFG_EquipQualityAttrCfg.getAttrCfg(Number(quality))?.color ?? Number(quality);
    const name = StdItemType.isDefend(type)
      ? CFG_DefendNameCfg.getDefendName(type, grade)
      : CFG_RelicNameCfg.getRelicName(type, Number(suit));
    return itemTag(name, grade);
  });

export const resolveSkillTags = (text: string): string =>
  text.replace(SKILL, (tag, id: string, quality: string) => {
    const skill = CFG_SkillLevel.getInSkillIdLevelIndex(Number(id), 1);
    return skill ? itemTag(skill.name, quality) : tag;
  });

export const resolveCollectionTags = (text: string): string =>
  text.replace(COLLECTION, (_tag, id: string) => itemTag(App.getLanCustom(`collection_name_${id}`), COLLECTION_GRADE));
