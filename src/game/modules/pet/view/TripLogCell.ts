import { CFG_PetAdventrueMap } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/bagItem';
import { itemsOf } from '../../shop/model/awards';
import type { PetAdventrueLog, PetAdventrueRobLog } from '../model/PetAdventrueDataManager';
import { expeditionName, PET } from './petLooks';

type Ending = PetAdventrueLog | PetAdventrueRobLog;

/** What a trip has brought. A mark tells that robbers left less of it. */
export class PetBagItem extends BComponent {
  cell!: bagItem;
  cut!: Node;

  initForShow(item: VoItemData, isReduced: boolean): void {
    this.cell.initForShow(item, true);
    this.cut.active = isReduced;
  }
}

/** How one of them has ended, and what it has brought. */
export class TripLogCell extends ItemBase<Ending> {
  kindBg!: ResSprite;
  kindIcon!: ResSprite;
  /** Of whoever has robbed it, in a frame. */
  head!: ResSprite;
  titleLab!: Label;
  whoLab!: Label;
  stateLab!: Label;
  awards!: CellRow<PetBagItem>;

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
    this.awards.fill(itemsOf(awards), (cell, item) => cell.initForShow(item, !isRaid && lost === 1));
  }
}
