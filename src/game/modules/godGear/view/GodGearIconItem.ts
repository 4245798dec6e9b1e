/*
 * Shows the picture of a god gear part by the icon id in its configuration row; an item id is
 * first turned into a part number and then takes the same path.
 */
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { GodGearMgr } from '../model/GodGearMgr';

const model = GodGearMgr.instance;

/** The picture of a part. */
export class GodGearIconItem extends BComponent {
  iconRes!: ResSprite;

  setData(part: number): void {
    // A part without a row uses icon id 0.
    const icon = StringUtils.getIdStr(model.getGodGearCfg(part)?.icon_id ?? 0);
    this.iconRes.setSpriteFrame(`${Bundles.GOD_GEAR_ICON}icon_sz_yuanhua_${icon}`);
  }
  setDataByItemId(item: number): void {
    this.setData(model.getGodGearIdByItemId(item) ?? 0);
  }
}
