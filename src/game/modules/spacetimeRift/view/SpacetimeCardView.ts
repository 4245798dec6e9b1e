/*
 * Lays out the reward cards of a won run and lets the player turn as many as the model allows.
 * start builds the grid, with each item registered under its index from 1 up; a tap comes back
 * through turn, which sends the request. The server's update then refreshes the listed cards and
 * the counter. A clock ticks each second beside it, and its caption depends on the step of the
 * run.
 */
import { App } from '../../../../App';
import { CFG_TeamdungeonBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent, type RiftCard } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { land } from '../../../component/pictures/blow';
import { request } from '../../../net/protocol/request';
import { Team20 } from '../../../net/protocol/Team20';
import { ColorUtils } from '../../../utils/ColorUtils';
import { SpacetimeRiftMgr, SpacetimeStep } from '../model/SpacetimeRiftMgr';
import { SpacetimeCardItem } from './SpacetimeCardItem';

const rift = SpacetimeRiftMgr.instance;
/**
 * Stands for a count that has not been read yet, as 0 could be a real one.
 */
const UNKNOWN = -1;
/** Two rows. */
const [COLUMNS, STEP_X, STEP_Y] = [4, 196, 262] as const;

/** A run was won: its cards lie there, and each player turns some of them. */
export class SpacetimeCardView extends PlainView {
  cardPrefab!: Prefab;
  /** Below all cards. */
  light!: Node;
  content!: Node;
  leftLab!: Label;
  mostLab!: Label;
  timeLab!: Label;
  captionLab!: Label;
  quitBtn!: UIButton;
  private readonly itemMap = new Map<number, SpacetimeCardItem>();
  private maxCount = UNKNOWN;

  override showMask = true;
  override showMaskTips = false;

  protected override start(): void {
    this.quitBtn.setOnClick(this.quit, this);
    this.listen(GameEvent.SPACETIME_REW_CARD, this.refreshView);
    this.listen(GameEvent.SPACETIME_REW_CARD_UPDATE, this.updateCards);
    const amount = CFG_TeamdungeonBase.getOrign()?.award_item_num ?? 0;
    const columns = Math.min(amount, COLUMNS);
    const rows = Math.ceil(amount / COLUMNS);
    for (let i = 0; i < amount; i++) {
      const node = instantiate(this.cardPrefab);
      const [column, row] = [i % COLUMNS, Math.floor(i / COLUMNS)];
      // Centres the grid on the origin. With 8 cards there are 4 columns and 2 rows: x runs from
      // -294 to 294, and y is 131 for the upper row and -131 for the lower. With 3 cards x is
      // -196, 0 and 196, and y is 0.
      node.setPosition((column - (columns - 1) / 2) * STEP_X, ((rows - 1) / 2 - row) * STEP_Y);
      this.content.addChild(node);
      const item = node.getComponent(SpacetimeCardItem)!;
      this.itemMap.set(i + 1, item);
      // Must follow setPosition, because the item reads its node's position to place its rays.
      item.setCard(i + 1, this);
    }
    this.schedule(this.showTime, 1);
    this.showTime();
    this.refreshView();
  }

  /** Cards that the player may still turn. */
  get left(): number {
    // Counted from the owners in the card map, so a turn is used up only when the model shows it,
    // not at the tap.
    const own = App.acModel?.roleId;
    return this.maxCount - [...rift.getRewCardMap().values()].filter(({ aid }) => aid === own).length;
  }

  private refreshView(): void {
    // Read once, and before left, which subtracts from it. With UNKNOWN still in place left would
    // be negative.
    if (this.maxCount === UNKNOWN) this.maxCount = rift.getRewCardCount();
    const { left } = this;
    // The label bounces only when an earlier number changes, not at the first fill.
    if (this.leftLab.string && this.leftLab.string !== `${left}`) land(this.leftLab.node);
    this.leftLab.string = `${left}`;
    this.leftLab.node.color = left > 0 ? ColorUtils.GREEN : ColorUtils.RED;
    this.mostLab.string = `/${this.maxCount}`;
  }

  private updateCards(cards: readonly RiftCard[]): void {
    for (const { idx } of cards) this.itemMap.get(idx)?.refreshItem();
    this.refreshView();
  }

  private showTime(): void {
    const progress = rift.getFubenData();
    if (!progress) return;
    // Rounded up and held at 0: 2.3 seconds show as 3, and a time that has passed shows as 0.
    this.timeLab.string = `${Math.max(0, Math.ceil(progress.time - App.TimeManager.serverTime))}`;
    this.captionLab.string = progress.step === SpacetimeStep.Cards ? '秒自动翻牌' : '秒后自动退出';
  }

  turn(idx: number): unknown {
    if (this.left <= 0) return App.showTip('翻牌次数不足');
    // The same update also reports cards that others turn, so an answer is matched by the index
    // asked for.
    const isOurs = ({ list }: { readonly list: readonly RiftCard[] }): boolean => list.some((card) => card.idx === idx);
    return request(() => Team20.sendSpaceTimeSelectRew(idx), 's_team_dungeon_award_update_19', isOurs);
  }

  private quit(): void {
    // While turns are left the button does nothing.
    if (this.left <= 0) Team20.sendSpaceTimeLeave();
  }
}
