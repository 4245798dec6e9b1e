import { CFG_PropId_Const } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { Bundles } from '../../../utils/Bundles';
import { itemIconPath, shownItem } from '../../../utils/itemIcon';

/** A picture in a text that stands for an item, a skill or a currency: "{type=1002,id=12,count=1}". */
interface ImageRecord {
  readonly type: number;
  readonly id: number;
  readonly count: number;
}

export const isImageRecord = (name: string): boolean => name.startsWith('{');

export function readImageRecord(text: string): ImageRecord {
  const fields = text.trim().slice(1, -1).split(',');
  const values = new Map(fields.map((field) => field.split('=')).map(([key = '', value]) => [key.trim(), value]));
  const read = (key: string): number => Number.parseInt(values.get(key) ?? '0', 10) || 0;
  return { type: read('type'), id: read('id'), count: read('count') };
}

/**
 * Path of the picture that a text names by a record, by its path, or by that of an atlas that ends in ".plist". A name
 * alone is one of the label's atlas.
 */
export function imagePath(name: string): string | null {
  if (!isImageRecord(name)) return name.includes('/') ? name.replace('.plist/', '/') : null;
  const { type, id } = readImageRecord(name);
  if (type === CFG_PropId_Const.Skill) {
    const icon = CFG_SkillLevel.getOrNull(id)?.icon;
    return icon ? Bundles.SKILL_ICON + icon : null;
  }
  const item = shownItem(type, id);
  return item && itemIconPath(item);
}
