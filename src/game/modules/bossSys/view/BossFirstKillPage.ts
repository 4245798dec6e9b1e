/*
 * Lets the player browse bosses by type, see who felled each one first, and fetch what is due. A
 * choice of type or boss sets two positions, tab and boss, and everything else is redrawn from
 * them and the reward states in the model. Fetching only sends a request and plays an effect; the
 * new states come in through the events registered in start, which redraw the page.
 */
import { App } from '../../../../App';
import {
  type CFG_BossFirstKill,
  type CFG_BossKillTimes,
  CFG_Monster_Int,
} from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import {
  CFG_BossArrEx,
  CFG_BossFirstKillCfg,
  CFG_BossInfoEx,
  CFG_BossKillTimesCfg,
} from '../../../../config/newCfg/world/bosses';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { blow, MIDDLE } from '../../../component/pictures/blow';
import { Misc15 } from '../../../net/protocol/Misc15';
import { request } from '../../../net/protocol/request';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { itemsOf } from '../../shop/model/awards';
import {
  BOSS_TYPES,
  dueBossOf,
  dueTiers,
  firstKillOf,
  hasOwnReward,
  hasReward,
  stateOfFirst,
  stateOfGift,
  stateOfTier,
} from '../model/rewards';
import type { RoadOpening } from './BossSysActivityView';
import type { BossEntry } from './BossSysItem';

const SCALE = 2.2;
const [GIFT, OWN] = [0, 1];
const two = (value: number): string => String(value).padStart(2, '0');

function dateOf(serverSeconds: number): string {
  // The parts are read in the device's time zone. Months count from 0 in Date, hence the + 1;
  // March 5 gives 03 and 05.
  const date = new Date(App.TimeManager.getDateTimeMS(serverSeconds));
  return `${date.getFullYear()}年${two(date.getMonth() + 1)}月${two(date.getDate())}日`;
}

/** Who felled each boss first, and what victories bring. */
export class BossFirstKillPage extends BasePage<RoadOpening> {
  /** Of the lands, and of the soul cards. */
  types: UIButton[] = [];
  typeDots: Node[] = [];
  bosses!: VirtualViewList<BossEntry>;
  nameLab!: Label;
  monster!: MonsterCom;
  // The first one
  first!: Node;
  vacancy!: Node;
  head!: HeadItem;
  firstLab!: Label;
  dateLab!: Label;
  gift!: CellRow<bagItem>;
  // The player's own
  awards!: CellRow<bagItem>;
  tiers!: VirtualViewList<CFG_BossKillTimes>;
  goBtn!: UIButton;
  getBtn!: UIButton;
  getDot!: Node;

  private tab = 0;
  /**
   * A position in rows, not the id of a boss.
   */
  private boss = 0;
  /**
   * The id of the boss last drawn; 0 until the first one is.
   */
  private shown = 0;

  protected override start(): void {
    this.types.forEach((button, tab) => {
      button.setOnClick(() => this.chooseType(tab), this, tab ? FuncId.SoulCardBoss : undefined);
    });
    this.bosses.itemClickEvents = [(_, index) => this.choose(index)];
    this.goBtn.setOnClick(this.go, this);
    this.getBtn.setOnClick(this.claim, this);
    // Has to come before the request at the end of start, or an answer that arrives at once would
    // be missed.
    this.redrawOn([GameEvent.BOSS_KILL_ADT_DATA_CHANGE, GameEvent.FIRST_BOSS_KILL_Data_CHANGE], this.updatePage);
    const due = BOSS_TYPES.map(dueBossOf);
    const dueType = Math.max(
      0,
      due.findIndex((place) => place >= 0),
    );
    // Without view data the page opens where something waits: due places of [-1, 3] give type 1,
    // boss 3, and [-1, -1] gives 0 and 0. The first number of given view data is skipped here, and
    // missing ones count as 0.
    const [, tab = 0, boss = 0] = this.viewData?.length ? this.viewData : [0, dueType, Math.max(0, due[dueType]!)];
    Object.assign(this, { tab, boss });
    // Who was first is unknown until the server answers, so neither the hero nor the vacant place
    // shows yet.
    this.first.active = this.vacancy.active = false;
    this.showTypes();
    Misc15.sendGetBossFirstKillData();
  }

  private get rows(): readonly CFG_BossFirstKill[] {
    return CFG_BossFirstKillCfg.getBossListByType(BOSS_TYPES[this.tab] ?? BOSS_TYPES[0]);
  }
  private get row(): CFG_BossFirstKill | null {
    // A position beyond the list falls back to the first boss; null means that the type has none.
    return this.rows[this.boss] ?? this.rows[0] ?? null;
  }

  private chooseType(tab: number): void {
    this.tab = tab;
    // dueBossOf gives -1 if nothing waits or the type is closed; then the first boss is chosen.
    this.choose(Math.max(0, dueBossOf(BOSS_TYPES[tab]!)));
  }
  private choose(boss: number): void {
    this.boss = boss;
    this.updatePage();
  }

  private showTypes(): void {
    this.types.forEach((button, tab) => {
      button.checked = tab === this.tab;
      this.typeDots[tab]!.active = dueBossOf(BOSS_TYPES[tab]!) >= 0;
    });
  }
  private updatePage(): void {
    this.showTypes();
    const bosses = this.rows.map(({ boss_id }, i) => ({
      monster: boss_id,
      isChosen: i === this.boss,
      hasDot: hasReward(boss_id),
      isFelled: !!firstKillOf(boss_id)?.actor,
    }));
    this.bosses.ShowData(bosses, { of: this.tab });
    // Scrolls on the first drawing only, so later updates leave the player's own scrolling alone.
    // It must precede showBoss, which sets shown.
    if (!this.shown) this.bosses.ScrollToIndex(this.boss, 0);
    if (this.row) this.showBoss(this.row);
  }

  private showBoss({ boss_id, owner_award, everyone_award }: CFG_BossFirstKill): void {
    // The model loads only when the boss changes, not on each event that redraws the page.
    if (boss_id !== this.shown) void this.monster.loadMonster(boss_id, [0, 0, SCALE]);
    this.shown = boss_id;
    this.nameLab.string = CFG_Monster_Int.getOrNull(boss_id)?.name ?? '';
    const kill = firstKillOf(boss_id);
    this.first.active = !!kill?.actor;
    this.vacancy.active = !kill?.actor;
    if (kill?.actor) {
      this.head.setInfo(kill.actor, false);
      this.firstLab.string = kill.actor.name;
      this.dateLab.string = dateOf(kill.tick);
    }
    const state = stateOfGift(boss_id);
    // Only the first item of the gift is pictured, though claimGift checks the bag for all of
    // them.
    fillCells(this.gift, itemsOf(everyone_award.slice(0, 1)), state === 'taken');
    for (const cell of this.gift.cells) {
      cell.setItemRed(state === 'due');
      cell.setSelectCallBack(() => this.claimGift(), this, state === 'due');
    }
    const own = stateOfFirst(boss_id);
    fillCells(this.awards, itemsOf(owner_award), own === 'taken');
    for (const cell of this.awards.cells) cell.setItemRed(own === 'due');
    const tiers = CFG_BossKillTimesCfg.getBossKillTimesList(boss_id);
    const isTaken = (tier: CFG_BossKillTimes): boolean => stateOfTier(tier) === 'taken';
    // Tiers already taken move to the end, and both groups keep their order: 1, 3, 5 with 1 taken
    // shows as 3, 5, 1.
    this.tiers.ShowData([...tiers.filter((tier) => !isTaken(tier)), ...tiers.filter(isTaken)], { of: boss_id });
    this.getDot.active = hasOwnReward(boss_id);
  }

  private async claimGift(): Promise<void> {
    const { row } = this;
    if (!row) return;
    const items = itemsOf(row.everyone_award);
    if (!BagManager.instance.checkCanPutInBagList(items)) return GlobalFunc.showItemTips(items[0]!, this.gift.node);
    await this.fetch(row.boss_id, GIFT, this.gift.node);
  }

  private claim(): Promise<void> | undefined {
    const { row } = this;
    if (!row) return undefined;
    // One request fetches all tiers that are due and the first killer's award, so the bag must
    // have room for them together.
    const awards = [
      ...dueTiers(row.boss_id).flatMap((tier) => tier.awards),
      ...(stateOfFirst(row.boss_id) === 'due' ? row.owner_award : []),
    ];
    if (!hasOwnReward(row.boss_id)) return void App.showTip('暂无奖励可领取');
    if (!BagManager.instance.checkCanPutInBagList(itemsOf(awards))) return undefined;
    return this.fetch(row.boss_id, OWN, this.awards.node);
  }

  private async fetch(boss: number, what: number, thing: Node): Promise<void> {
    const answer = await request(() => Misc15.sendGetBossFirstKillAward(boss, what), 's_common_show_awards_7');
    // The page may have been closed during the wait, and without an answer there is nothing to
    // celebrate.
    if (answer && this.isValid) blow(thing, MIDDLE);
  }

  private go(): void {
    const [type, place, boss] = CFG_BossInfoEx.getBossTypeAndIdx(this.row?.boss_id ?? 0);
    // Here the place counts from 1, so the first land, place 0, asks for 1. The view below wants
    // it from 0, and the type lowered by one.
    const land = CFG_BossArrEx.getData(type, place + 1);
    if (land && ConditionStd.checkAllMet(land.conds, true))
      App.ViewManager.show(ViewId.BOSS_SYS_VIEW, [type - 1, place, boss]);
  }
}
