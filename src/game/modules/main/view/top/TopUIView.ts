import { App } from '../../../../../App';
import { CFG_PropId } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../../engine/node/Node';
import type { Point } from '../../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { RewardAnimation } from '../../../../../manager/views/RewardAnimation';
import { BComponent } from '../../../../component/base/BComponent';
import { itemIconPath, shownItem } from '../../../../utils/itemIcon';

const LOW_SHARE = 0.2;
/** Where it flies, from the upper right corner: to its purse on the title bar of a screen, or to the menu. */
const PURSES: Partial<Record<Prop, number>> = { [Prop.Doamin]: 580, [Prop.StarCoin]: 335, [Prop.Coin]: 130 };
const PURSES_TOP = 45;
const MENU = { right: 130, top: 213 };
/** Of what has no purse, from the middle. */
const ELSEWHERE = 300;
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

  /** One at a time is enough. */
  private checkFlight(id: number, gain: number): void {
    const least = CFG_PropId.getOrNull(id)?.flyCount ?? 0;
    const item = shownItem(id, 0);
    if (this.isFlying || !item || least <= 0 || gain < least) return;
    this.isFlying = true;
    const { x, y } = this.placeOf(id);
    RewardAnimation.createAndPlay(itemIconPath(item), this.node, 0, 0, x, y, FLIGHT, () => {
      this.isFlying = false;
    });
  }

  private placeOf(id: Prop): Point {
    const [right, top] = [this.node.width / 2, this.node.height / 2];
    if (!App.ViewManager.hasBaseViewOpen()) return { x: right - MENU.right, y: top - MENU.top };
    const purse = PURSES[id];
    return { x: purse ? right - purse : ELSEWHERE, y: top - PURSES_TOP };
  }
}
