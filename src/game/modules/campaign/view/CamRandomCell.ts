import { CFG_SparkExpEvent } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { blow, MIDDLE } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { CampGridType } from '../model/CampaignGridVo';
import { PICTURES } from './CampaignDefind';

const FADED = 140;

/** Something that may be found on a cell, as a card of the reel. */
export class CamRandomCell extends BComponent {
  frame!: Sprite;
  content!: Node;
  nameLab!: Label;
  buildImg!: ResSprite;
  /** One for all beasts. */
  bossNode!: Node;
  missionImg!: Node;

  /** By kind and number; kind 0 is an errand, whichever it may be. */
  setEventInfo(id: number, idx: number): void {
    const event = id ? CFG_SparkExpEvent.getByKeys(id, idx) : null;
    this.missionImg.active = !id;
    const isFind = event?.id === CampGridType.BUILD_EVENT;
    this.bossNode.active = !!event && !isFind;
    this.buildImg.node.active = isFind;
    if (isFind) this.buildImg.setSpriteFrame(PICTURES, event.icon);
    this.nameLab.string = event?.desc ?? '紧急任务';
  }
  /** The reel has stopped. */
  settle(isChosen: boolean): void {
    this.frame.picture = `${Bundles.KIT}/panel-card${isChosen ? '-selected' : ''}`;
    this.content.opacity = isChosen ? 255 : FADED;
    const pictures = [this.missionImg, this.bossNode, this.buildImg.node];
    if (isChosen) blow(pictures.find(({ active }) => active) ?? this.content, MIDDLE);
  }
}
