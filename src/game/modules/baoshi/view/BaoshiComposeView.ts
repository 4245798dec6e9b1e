/*
 * Shows the pieces picked for composing and sends them off, or opens the automatic screen for the
 * current bag. The picks live in the shared manager, one list for gems and one for chessboards,
 * and the bag component's current type decides which is used. Each BAOSHI_SELECT_CHANGE redraws
 * the slots, title and button from that list.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { Throttle } from '../../../../framework/utils/Decorators';
import { PlainView } from '../../../component/base/BaseView';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { BagItemType } from '../../commonComp/cells/bagItem';
import { BaoshiMgr } from '../model/BaoshiMgr';
import { sendCompose } from '../model/sendCompose';
import type { BaoshiBagCom } from './BaoshiBagCom';
import type { BaoshiComposeSelItem } from './cell/BaoshiComposeSelItem';

const { enBag_Diamond } = gameProto.enum_def.BagType;
const DOUBLE_CLICK_MS = 100;
const manager = BaoshiMgr.instance;

/** Some gems or chessboards of one quality become one of the next. */
export class BaoshiComposeView extends PlainView {
  bagCom!: BaoshiBagCom;
  baoshiNode!: Node;
  chessNode!: Node;
  /** Of the gems, then of the chessboards. */
  gemSlots: BaoshiComposeSelItem[] = [];
  chessSlots: BaoshiComposeSelItem[] = [];
  headNode!: Node;
  iconSprite!: ResSprite;
  emptyNode!: Node;
  titleLab!: Label;
  btnCompose!: UIButton;
  btnOneKey!: UIButton;
  override showMask = true;

  override addUIBindEvents(): void {
    this.btnCompose.setOnClick(() => this.compose(), this);
    this.btnOneKey.setOnClick(() => {
      App.ViewManager.show(ViewId.BAOSHI_AUTO_COMPOSE_VIEW, { bagType: this.bagCom.getCurType() });
    }, this);
    this.listen(GameEvent.BAOSHI_SELECT_CHANGE, this.updateContent);
  }
  protected override start(): void {
    // The order matters: setMode builds the list for the bag set before it, and updateContent asks
    // for the same bag.
    this.bagCom.setCurType(enBag_Diamond);
    this.bagCom.setMode(BagItemType.recyle);
    this.updateContent();
  }
  protected override onDestroy(): void {
    // The manager outlives this view, so picks left there would still be selected the next time it
    // opens.
    manager.selBaoshiList = [];
    manager.selChessList = [];
  }

  private updateContent(): void {
    const bag = this.bagCom.getCurType();
    const isGem = bag === enBag_Diamond;
    const picked = manager.selected(bag);
    // Three picked gems are enough and turn the button gold; three chessboards aren't, as they
    // need four.
    const isComplete = picked.length >= BaoshiMgr.composeCount(bag);
    showButtonKind(this.btnCompose.node.getComponent(Sprite)!, isComplete ? 'gold' : 'plain');
    this.baoshiNode.active = isGem;
    this.chessNode.active = !isGem;
    this.headNode.active = picked.length > 0;
    this.emptyNode.active = !picked.length;
    this.titleLab.string = `请选择用来合成的${isGem ? '宝石' : '棋盘'}`;
    // The first pick stands for all of them. Without picks the old picture stays loaded, but
    // headNode is hidden.
    if (picked[0]) {
      const frame = `icon_bs_suiji_${StringUtils.getIdStr(picked[0].getQuality())}`;
      this.iconSprite.setSpriteFrame(`${Bundles.BAOSHI_UI}baoshi`, frame);
    }
    // Slots past the last pick get undefined: with two gems picked, the third slot receives no
    // item.
    (isGem ? this.gemSlots : this.chessSlots).forEach((slot, i) => slot.setData(picked[i]));
  }

  /**
   * The first click empties the selection, so without the throttle a quick second one would bring
   * up the tip about too few pieces.
   */
  @Throttle(DOUBLE_CLICK_MS)
  private compose(): void {
    const bag = this.bagCom.getCurType();
    const picked = manager.selected(bag);
    // A copy is passed because sendCompose empties the selection itself.
    if (picked.length < BaoshiMgr.composeCount(bag)) App.showTip('合成数量不足');
    else sendCompose(bag, [...picked]);
  }
}
