import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ColorUtils } from '../../../utils/ColorUtils';
import { type GrowthAction, TAP_MS } from '../../commonComp/growth/GrowthAction';
import type { StarStep } from './StarStep';
import type { StarRow } from './starRows';
import { TargetPanel } from './TargetPanel';

const ENOUGH = 0x2fdc78;

/** Lifts a piece by a star. It eats a number of others. */
export abstract class StarPanel extends TargetPanel {
  stars!: StarStep;
  rows!: VirtualViewList<StarRow>;
  action!: GrowthAction;
  countLab!: Label;
  btnQuick!: UIButton;
  /** Materials, while there is another star. */
  feeding!: Node;
  /** A second tap within this time is part of the first. */
  protected readonly tapMs: number = TAP_MS;

  protected override onLoad(): void {
    const { materials } = this;
    this.btnQuick.setOnClick(() => materials.choose(materials.items.slice(0, this.needed)), this);
    this.action.setOnTap(this.onClickStar, this, this.tapMs);
    materials.changed = () => this.showCount();
    materials.canAdd = () => {
      const isFull = materials.chosen.length >= this.needed;
      if (isFull) App.showTip(markup`已选择${this.needed}个材料`);
      return !isFull;
    };
    this.listen(GameEvent.EQUIPMENT_UPDATE, this.redraw);
    this.listen(GameEvent.EQUIPMENT_STAR_UP_ATTR_UPDATE, () => {
      this.startAnew();
      if (this.target) this.action.rise();
    });
  }

  /** The server has answered: the next star eats something else. */
  protected startAnew(): void {
    this.materials.unmarkAll();
    this.redraw();
  }

  /** How many it eats for the next star. */
  protected abstract get needed(): number;
  protected abstract onClickStar(): unknown;

  private showCount(): void {
    const { length } = this.materials.chosen;
    const isEnough = length > 0 && length >= this.needed;
    this.countLab.string = `${length}/${this.needed}`;
    this.countLab.node.color = isEnough ? ENOUGH : ColorUtils.WHITE;
    this.action.setReady(isEnough);
  }
}
