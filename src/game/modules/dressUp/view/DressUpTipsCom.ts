/*
 * Shows the stars, attributes, price and skill of one look and sends the player's wishes about it
 * to the server. initView stores the look, and everything else works from that field. refresh
 * redraws the whole panel and ends in showWorn, which handles just the skill and the two buttons
 * and so also serves the events about wearing. Taps change nothing on screen by themselves; the
 * panel is redrawn when the events for new data arrive.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_DressUpEx } from '../../../../config/newCfg/growth/CFG_DressUpEx';
import { CFG_DressUpStarEx } from '../../../../config/newCfg/growth/CFG_DressUpStarEx';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { ownNumber } from '../../../../manager/ownNumber';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Misc15 } from '../../../net/protocol/Misc15';
import { requestRecord } from '../../../net/protocol/request';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import { ALONE, BESIDE, type CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { type GrowthAction, TAP_MS } from '../../commonComp/growth/GrowthAction';
import { DressUpKind, hasHero, isWorn, kindOf, playsHero, starOf } from '../model/looks';
import type { DressSkill } from './DressSkill';

/** What the server is asked to do with a look. */
enum Action {
  /** The first one brings it. */
  Star = 1,
  Wear = 2,
  TakeOff = 3,
}
/**
 * A change of one of these properties of the player redraws the buttons for wearing and taking
 * off.
 */
const WORN = [Prop.TitleId, Prop.DressUpHero, Prop.DressUpWeapon, Prop.DressUpHead] as const;
const { ADT_DressUpData } = gameProto.enum_def.ActorDataType;

/** What the chosen look gives, and what can be done with it. */
export class DressUpTipsCom extends BComponent {
  Namelab!: QualityLabel;
  nowStarNode!: CollectionStarCell;
  nextStarNode!: CollectionStarCell;
  /** Arrow and next star. */
  nextStar!: Node;
  list!: VirtualViewList<GrowingAttr>;
  skill!: DressSkill;
  notHaveLab!: Node;
  action!: GrowthAction;
  battleBtn!: UIButton;
  downBtn!: UIButton;
  /**
   * Null until the first initView, hence the guards in the methods that events and taps can reach
   * earlier.
   */
  private look: CFG_DressUpEx | null = null;

  protected override onLoad(): void {
    this.action.setOnTap(this.raiseStar, this, TAP_MS);
    this.battleBtn.setOnClick(this.wear, this);
    this.downBtn.setOnClick(() => this.ask(Action.TakeOff), this);
    this.listenOwn(WORN, this.showWorn);
    this.listen(GameEvent.DRESSUP_WEAPON_CHANGE, this.showWorn);
    this.listen(GameEvent.DRESSUP_DATA_CHANGE, this.refresh);
  }

  initView(look: CFG_DressUpEx): void {
    this.look = look;
    this.Namelab.setName(look.name, look.quality);
    this.refresh();
    this.list.ScrollToTop(0);
  }

  private refresh(): void {
    const { look } = this;
    if (!look) return;
    const star = starOf(look.id);
    // There is no such row once the last star is reached. For a look not yet owned this is star 1,
    // whose price is the price of activation.
    const next = CFG_DressUpStarEx.getCfgByLv(look.id, star + 1);
    // Two stars stand side by side only if the look is owned and can still rise. At star 2 with a
    // row for 3, both are shown; at star 0 or at the last star, one stands alone.
    const grows = star > 0 && !!next;
    const gap = grows ? BESIDE : ALONE;
    this.nowStarNode.UpdateStar(star || 1, gap);
    // Mirrors the next star around the middle: if that one is at 90, this one goes to −90.
    this.nowStarNode.node.x = grows ? -this.nextStarNode.node.x : 0;
    this.nextStar.active = grows;
    this.nextStarNode.UpdateStar(star + 1, gap);
    // A look not yet owned is shown with what star 1 would give, and without a next value beside
    // it.
    const now = CFG_DressUpStarEx.getCfgByLv(look.id, star || 1);
    this.list.ShowData(growingAttrs(now?.attr, star ? next?.attr : null), { of: look });
    this.action.btnLabel.string = star ? '升星' : '激活';
    if (next) this.action.setCosts(next.consume.slice(0, 1));
    else this.action.setDone('已满星');
    this.showWorn();
  }
  private showWorn(): void {
    const { look } = this;
    if (!look) return;
    // setLook answers whether there is a skill; if not, the notice takes its place.
    this.notHaveLab.active = !this.skill.setLook(look, moneyOfToday(look.id));
    const canWear = starOf(look.id) > 0;
    // At most one of the two buttons is visible, and neither of them for a look without a star.
    const wears = canWear && isWorn(look);
    this.battleBtn.node.active = canWear && !wears;
    this.downBtn.node.active = wears;
  }

  private ask(action: Action): void {
    if (this.look) Misc15.sendDressUp(this.look.id, action);
  }

  /**
   * Serves both for activating and for raising: with star 0 it looks up the price of star 1, with
   * star 4 that of star 5. Without a look or a price nothing is sent.
   */
  private raiseStar(): unknown {
    const { id } = this.look ?? {};
    const cost = id && CFG_DressUpStarEx.getConsume(id, starOf(id) + 1);
    if (!cost) return undefined;
    const send = (): void => Misc15.sendDressUp(id, Action.Star);
    // The sending is handed over as a callback, so it is up to afford whether the request goes
    // out.
    return afford(cost, TIPS_TYPE.matrial, () => requestRecord(send, ADT_DressUpData, id));
  }

  /** Clothes fit only the hero for whom they were made. */
  private wear(): void {
    const { look } = this;
    if (!look) return;
    const { owner } = look;
    // Costumes need their hero to be owned and then to be in play, and the first condition that
    // fails gives the tip. Other kinds are sent without these checks.
    if (kindOf(look) === DressUpKind.Hero) {
      if (!hasHero(owner)) return App.showTip('英雄未解锁');
      if (!playsHero(owner)) return App.showTip('英雄未上阵');
    }
    this.ask(Action.Wear);
  }
}

/** What three of them earn is counted each day. */
const EARNINGS: Readonly<Record<number, readonly [today: Prop, money: string]>> = {
  [CFG_DressUpEx.STAR_COIN]: [Prop.AtkAddLfDayNum, '绑定星币'],
  [CFG_DressUpEx.DIAMOND]: [Prop.AtkAddYbDayNum, '绑定钻石'],
  [CFG_DressUpEx.COIN]: [Prop.AtkAddCqbDayNum, '金币'],
};
/**
 * A look outside the table gives an empty text, which setLook takes as nothing earned. A count of
 * 120 for COIN gives "120金币".
 */
function moneyOfToday(look: number): string {
  const [today, money] = EARNINGS[look] ?? [];
  return today ? `${ownNumber(today)}${money}` : '';
}
