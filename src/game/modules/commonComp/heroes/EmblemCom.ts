/*
 * Turns the level of an emblem into three layers of pictures: ground and icon come from its config
 * row, the wings from thresholds in the level itself.
 */
import type { CFG_EmblemGroup } from '../../../../config/autoCFG/ConfigInterface';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { emblemRow } from '../../emblem/model/levels';

/** Its wings get better with these levels. */
const WINGS = [1, 3, 6];
const FIRST_WING = 3;

export const badgePicture = ({ bg }: CFG_EmblemGroup): string => `${Bundles.EMBLEM_ICON}bg/${bg}`;

/** The badge of an emblem. */
export class EmblemCom extends BComponent {
  bg!: ResSprite;
  icon!: ResSprite;
  wings: ResSprite[] = [];

  setData(level: number): void {
    const row = emblemRow(level);
    // A level without a row leaves the earlier badge as it was.
    if (!row) return;
    this.bg.setSpriteFrame(badgePicture(row));
    this.icon.setSpriteFrame(`${Bundles.EMBLEM_ICON}icon/${row.icon}`);
    // Level 4 has passed 1 and 3, so the last index is 1 and the wing 4. From 6 on it stays 5.
    const wing = FIRST_WING + WINGS.findLastIndex((from) => from <= level);
    for (const side of this.wings)
      side.setSpriteFrame(`${Bundles.EMBLEM}emblem`, `icon_wz_${StringUtils.getIdStr(wing, 3)}`);
  }
}
