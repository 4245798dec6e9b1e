import { App } from '../../../../../App';
import { CFG_PropId } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { RewardAnimation } from '../../../../../manager/views/RewardAnimation';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import { itemIconPath, shownItem } from '../../../../utils/itemIcon';

const LOW_SHARE = 0.2;
/** Of the counters on the title bar of a full screen, from the right edge. */
const COUNTERS: Readonly<Record<number, number>> = { [Prop.Doamin]: 580, [Prop.StarCoin]: 335, [Prop.Coin]: 130 };
const BAR_HEIGHT = 45;
/** Else it flies to the bag. */
const BAG = { right: 130, top: 213 };
const FLIGHT = { particleCount: 30, radius: 200, initialScale: 0.3 };

/** Over all screens: warns of low health, and lets money that has come fly to where it is kept. */
export class TopUIView extends BComponent {
  warningNode!: Node;
  warningCompPrefab!: Prefab;
  private isFlying = false;

  protected override onLoad(): void {
    this.listen(GameEvent.MainUI_Update, () => this.showWarning());
    this.listen(GameEvent.MY_ACMODEL_PROP, (id, _value, change) => {
      if (!this.showWarning()) this.checkFlight(id, change);
    });
  }

  /** Whether the hero is nearly dead. */
  private showWarning(): boolean {
    const { hp = 0, maxHp = 0 } = App.acModel ?? {};
    const isLow = hp > 0 && hp <= LOW_SHARE * maxHp;
    const { warningNode } = this;
    if (isLow && !warningNode.children.length) warningNode.addChild(instantiate(this.warningCompPrefab));
    else if (!isLow && warningNode.children.length) warningNode.destroyChildren();
    return isLow;
  }

  /** One at a time is enough. While a draw or a die is in the air, money would give away what comes. */
  private checkFlight(id: number, gain: number): void {
    const least = CFG_PropId.getOrNull(id)?.flyCount ?? 0;
    const item = shownItem(id, 0);
    if (this.isFlying || !neighbours.BagManager.getEquipPop() || !item || least <= 0 || gain < least) return;
    this.isFlying = true;
    const { width, height } = this.node;
    const counter = COUNTERS[id];
    const hasBar = App.ViewManager.hasBaseViewOpen();
    const x = hasBar ? (counter ? width / 2 - counter : 300) : width / 2 - BAG.right;
    const y = height / 2 - (hasBar ? BAR_HEIGHT : BAG.top);
    RewardAnimation.createAndPlay(itemIconPath(item), this.node, 0, 0, x, y, FLIGHT, () => {
      this.isFlying = false;
    });
  }
}
