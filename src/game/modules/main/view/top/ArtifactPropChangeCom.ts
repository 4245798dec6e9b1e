/*
 * Queues the ids of artifacts whose effect count has changed, and shows them as short notices, two
 * at a time. The event handler only stores the id; update moves at most one per frame from the
 * queue to the stack when there is room. The stack then makes a cell, and setData fills it from
 * the player's data and the config row.
 */
import { gameProto } from '#proto';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_ArtifactItemsEx } from '../../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { markup } from '../../../../../engine/parts/markup';
import { BComponent } from '../../../../component/base/BComponent';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { ActorDataStrategyFactory } from '../../../../data/ActorDataStrategyFactory';
import { Bundles } from '../../../../utils/Bundles';
import { NoticeStack } from './NoticeStack';

const LEVEL_BITS = 0xffff;
const { ADT_Artifact } = gameProto.enum_def.ActorDataType;

/** How often an artifact's effect counts now. */
export class ArtifactPropChangeCell extends BComponent {
  icon!: ResSprite;
  qualityLab!: QualityLabel;
  countLab!: RichTextEx;

  setData(id: number): void {
    const data = ActorDataStrategyFactory.getDataByIdAndIdx(ADT_Artifact, id, 0);
    const row = CFG_ArtifactItemsEx.getOrNull(id);
    if (!data || !row) return;
    this.qualityLab.setName(row.name, row.quality);
    // The picture's number has at least three digits: id 7 becomes 007.
    this.icon.setSpriteFrame(`${Bundles.ITEM}icon_sq_shenqi_${String(id).padStart(3, '0')}`);
    // The level is in the lower 16 bits of `val`, so the mask drops whatever is above them. The
    // count comes from `lv`: with 25 there and a task_cnt of 10, it shows 2.
    const most = CFG_ArtifactItemsEx.getTaskMax(id, data.val & LEVEL_BITS);
    this.countLab.string = markup`生效次数<color=#30E57C>${Math.floor(data.lv / row.task_cnt)}/${most}</color>`;
  }
}

/** Tells that an artifact has done enough to count once more. */
export class ArtifactPropChangeCom extends NoticeStack {
  protected override readonly most = 2;
  private readonly waiting: number[] = [];

  protected override onLoad(): void {
    this.listen(GameEvent.ARTIFACT_EFFECT_COUNT_CHANGE, (id) => {
      if (this.initPlayer) this.waiting.push(id);
    });
  }

  protected override update(): void {
    // A fading notice still counts as shown until it is removed. A full stack gives 0 and an empty
    // queue undefined, and both mean nothing to show.
    const next = this.shownCount < this.most ? this.waiting.shift() : 0;
    if (next) this.showNotice(ArtifactPropChangeCell, (cell) => cell.setData(next));
  }
}
