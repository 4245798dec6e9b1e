import { App } from '../../../../App';
import type { DrawnAward } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { AssetComp } from '../../commonComp/AssetComp';
import { drawnCard } from '../model/drawnCard';
import type { DrawControls } from './DrawControls';
import type { DrawResultCard } from './DrawResultCard';

/** From this quality on, a card is worth waiting for. */
const RARE = 5;
const [STEP, RARE_STEP, LAST_STEP] = [0.35, 1, 0.6];
/** A draw that gets no answer mustn't hold the player here. */
const PATIENCE = 8;
const CELEBRATED = 10;

/** What a draw has brought, card by card. */
export class DrawResultView extends BaseView<{ readonly data: readonly DrawnAward[] }> {
  titleLab!: Label;
  ten: DrawResultCard[] = [];
  one!: DrawResultCard;
  tenNode!: Node;
  controls!: DrawControls;
  money!: AssetComp;
  touchBtn!: UIButton;
  /** A touch closes it. */
  hint!: Node;
  override isBaseView = true;
  private isPlaying = false;

  override addUIBindEvents(): void {
    const { controls } = this;
    const [price] = controls.draw.prices();
    const ticket = price && GlobalFunc.parseItem(price.id, price.type, price.count);
    this.money.initByVo(ticket as VoItemData | undefined, { isColor: false, format: 3 });
    this.titleLab.string = `${controls.draw.verb}结果`;
    controls.canDraw = () => !this.isPlaying;
    controls.sent = () => {
      this.lock(true);
      this.scheduleOnce(this.unlock, PATIENCE);
    };
    this.touchBtn.setOnClick(() => {
      if (!this.isPlaying) this.close();
    }, this);
    this.listen(controls.draw.result, (awards) => this.play(awards));
  }
  protected override start(): void {
    this.play(this.viewData.data);
  }
  protected override onDestroy(): void {
    BagManager.instance.setEquipPop(true);
  }

  private lock(isPlaying: boolean): void {
    this.isPlaying = isPlaying;
    this.hint.active = !isPlaying;
    // Nothing pops up over the cards.
    BagManager.instance.setEquipPop(!isPlaying);
  }
  private unlock(): void {
    this.lock(false);
  }

  private play(awards: readonly DrawnAward[]): void {
    this.unscheduleAll();
    const isTen = awards.length === this.ten.length;
    const cards = isTen ? this.ten : [this.one];
    this.tenNode.active = isTen;
    this.one.node.active = !isTen;
    this.lock(true);
    let delay = 0.3;
    cards.forEach((card, i) => {
      const shown = drawnCard(awards[i]!);
      const isRare = shown.quality >= RARE;
      card.setCard(shown);
      if (this.controls.isSkipping) return card.open();
      this.scheduleOnce(() => card.turn(isRare), delay);
      delay += isRare ? RARE_STEP : STEP;
    });
    const end = (): void => {
      this.lock(false);
      this.celebrate(awards);
    };
    if (this.controls.isSkipping) end();
    else this.scheduleOnce(end, delay + LAST_STEP);
  }

  private celebrate(awards: readonly DrawnAward[]): void {
    if (this.controls.kind === 'collection') {
      const won = awards.filter(({ type, isNew }) => type === Prop.Collection && isNew);
      if (won.length) App.ViewManager.show(ViewId.COLLECTION_GET_VIEW, { data: won });
    }
    if (this.controls.kind !== 'weapon') return;
    const data = awards.filter((award) => award.isNew && drawnCard(award).quality >= CELEBRATED);
    if (data.length) App.ViewManager.show(ViewId.WEAPON_GET_VIEW, { data });
  }
}
