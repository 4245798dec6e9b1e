import { App } from '../../../../App';
import { CFG_SkillDrawLibLv } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import { ColorUtils } from '../../../utils/ColorUtils';

/** The chance of a quality now and a level later. */
interface Odds {
  readonly quality: number;
  readonly now: number;
  /** Null at the last level. */
  readonly next: number | null;
}

export class NSkillBookPreviewCell extends ItemBase<Odds> {
  nameLab!: Label;
  nowLab!: Label;
  nextLab!: Label;

  override UpdateItem(odds: Odds, index = 0): void {
    super.UpdateItem(odds, index);
    const { quality, now, next } = odds;
    this.nameLab.string = `${ColorUtils.getQualityName(quality)}技能`;
    this.nameLab.node.color = ColorUtils.getColorByQuality(quality);
    this.nowLab.string = `${now}%`;
    this.nextLab.string = next === null ? '' : `${next}%`;
  }
}

/** How likely each quality is, at the player's level of drawing and at the next one. */
export class NSkillBookPreview extends BaseView {
  nowLv!: Label;
  nextLv!: Label;
  list!: VirtualViewList<Odds>;
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const rows = CFG_SkillDrawLibLv.getList();
    const level = Math.min(App.acModel?.getPropValueAsNumber(Prop.SkillLibLv) ?? 0, rows.length - 1);
    const next = rows[level + 1];
    this.nowLv.string = `LV.${level + 1}`;
    this.nextLv.string = next ? `LV.${level + 2}` : 'MAX';
    const chances = (place: number, quality: number): number =>
      rows[place]?.desc2.find((one) => one.quality === quality)?.desc ?? 0;
    const qualities = new Set([...(rows[level]?.desc2 ?? []), ...(next?.desc2 ?? [])].map(({ quality }) => quality));
    this.list.ShowData(
      [...qualities]
        .sort((a, b) => a - b)
        .map((quality) => ({
          quality,
          now: chances(level, quality),
          next: next ? chances(level + 1, quality) : null,
        })),
    );
  }
}
