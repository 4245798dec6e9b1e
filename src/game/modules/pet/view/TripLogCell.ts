import { CFG_PetAdventrueMap } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { bagItem } from '../../commonComp/bagItem';
import type { PetAdventrueLog, PetAdventrueRobLog } from '../model/PetAdventrueDataManager';
import { expeditionName, PET } from './petLooks';

type Ending = PetAdventrueLog | PetAdventrueRobLog;

/** How one of them has ended, and what it has brought. */
export class TripLogCell extends ItemBase<Ending> {
  kindBg!: ResSprite;
  kindIcon!: ResSprite;
  /** Of whoever has robbed it, in a frame. */
  head!: ResSprite;
  titleLab!: Label;
  whoLab!: Label;
  stateLab!: Label;
  awards: bagItem[] = [];
  /** Over what was reduced. */
  cuts: Node[] = [];

  override UpdateItem(ending: Ending, index = 0): void {
    super.UpdateItem(ending, index);
    const { type, lost } = ending;
    const row = CFG_PetAdventrueMap.getOrNull(type);
    this.kindIcon.setSpriteFrame(PET, `icon_cw_tx_00${type + 4}`);
    const isRaid = 'name' in ending;
    const robber = isRaid ? null : ending.actorBase;
    this.kindBg.setSpriteFrame(PET, `box_cw_tx_00${type === 3 ? (isRaid ? 6 : 5) : type === 2 ? 3 : 2}`);
    this.head.node.parent!.active = !!robber?.aid;
    const face = robber?.icon?.icon ?? 0;
    if (face > 0) this.head.setSpriteFrame(`${Bundles.HEAD}head_zjm_${StringUtils.getIdStr(face)}`);
    this.titleLab.string = isRaid ? `【${ending.name}】的${expeditionName(type)}` : expeditionName(type);
    this.whoLab.string = robber?.aid ? `掠夺者 ${robber.name}` : isRaid && !lost ? '啥子也没捞着...' : '';
    const [state, isGood] = isRaid
      ? [lost ? '掠夺成功' : '掠夺失败', lost === 1]
      : [lost ? '被掠夺!!' : robber?.aid ? '驱逐成功' : '风平浪静~', !lost];
    this.stateLab.string = state;
    this.stateLab.node.color = isGood ? ColorUtils.GREEN : ColorUtils.RED;
    const awards = (isRaid ? lost && row?.rob_awards : lost ? row?.last_awards : row?.awards) || [];
    this.awards.forEach((cell, i) => {
      const award = awards[i];
      const item = award && GlobalFunc.parseItem(award.id, award.type, award.count);
      cell.node.active = !!item;
      this.cuts[i]!.active = !!item && !isRaid && lost === 1;
      if (item) cell.initForShow(item, true);
    });
  }
}
