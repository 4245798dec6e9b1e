/*
 * Lets the player exchange a pet's talents for new ones and then accept or refuse the result.
 * PetTalentRefinedView has two states, told apart by the pet's last_refine: choosing what to keep,
 * with prices and the refine button, or answering, with the new talents and two buttons. Requests
 * go out through refine and answer, and PET_REFINE_UPDATE brings the view back to fill, which
 * redraws everything from the pet's record. The lock flags are the one thing kept here between
 * redraws.
 */
import { CFG_PetTalent } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PetGlobalEx } from '../../../../config/newCfg/growth/pets';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Pet19 } from '../../../net/protocol/Pet19';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { PriceCell } from '../../commonComp/prices/PriceCell';
import { hasBit, type PetRecord, type PetTalent, petDataManager as pets } from '../model/PetDataManager';
import type { PetTalentCell } from './PetTalentCell';

const STEP_SECONDS = 0.1;
const [BETTER, WORSE] = ['icon_common_029', 'icon_common_030'];

/**
 * Adds level times point for each talent. Levels 3 and 2 with points 10 and 5 give 40; negative
 * levels and talents without a row add nothing.
 */
const scoreOf = (talents: readonly PetTalent[]): number =>
  talents.reduce((sum, { id, level }) => sum + Math.max(0, level) * (CFG_PetTalent.getOrNull(id)?.point ?? 0), 0);

/** Teaches a pet other talents. Whoever doesn't like them keeps the old ones. */
export class PetTalentRefinedView extends BaseView<DataOf<typeof ViewId.PET_REFINE_VIEW>> {
  override showMask = true;
  override canClickBgClose = true;
  before: PetTalentCell[] = [];
  /** Checked talents are kept. */
  locks: UIButton[] = [];
  after: PetTalentCell[] = [];
  afterNode!: Node;
  scoreLab!: Label;
  afterScoreLab!: Label;
  arrow!: ResSprite;
  /** What it costs, and the key for each talent that is kept. */
  prices!: Node;
  price!: PriceCell;
  keyPrice!: PriceCell;
  refineBtn!: UIButton;
  answers!: Node;
  cancelBtn!: UIButton;
  confirmBtn!: UIButton;
  private pet!: PetRecord;
  /**
   * One bit for each slot that is kept: slots 0 and 2 make 1 + 4 = 5. The same number is sent with
   * the request.
   */
  private flags = 0;

  override addUIBindEvents(): void {
    this.refineBtn.setOnClick(this.refine, this);
    this.cancelBtn.setOnClick(() => this.answer(0), this);
    this.confirmBtn.setOnClick(() => this.answer(1), this);
    this.locks.forEach((lock, slot) => lock.setCheckedCallBack(() => this.onLock(slot), this));
    this.listen(GameEvent.PET_REFINE_UPDATE, () => this.fill(true));
  }

  protected override start(): void {
    this.pet = this.viewData.petData;
    // Begins with the flags of the last refinement, so that a result still waiting for an answer
    // shows the locks it was made with.
    this.flags = this.pet.last_refine_flag;
    this.fill();
  }

  private fill(playEffect = false): void {
    // The record is looked up again because an update may have put another object in its place; if
    // the pet isn't found, the one at hand stays.
    this.pet = pets.getPetBySeriseId(this.pet.serise_id) ?? this.pet;
    const { talents, last_refine: result } = this.pet;
    // A first new talent above level 0 means that a result waits for its answer.
    const isPending = (result[0]?.level ?? 0) > 0;
    this.before.forEach((cell, slot) => {
      const talent = talents[slot];
      const isThere = (talent?.level ?? 0) > 0;
      // Cells and locks are paired by slot, so there must be a lock for each cell. Both vanish
      // where nothing has been learnt.
      cell.node.active = this.locks[slot]!.node.active = isThere;
      if (!isThere) return;
      cell.initView(talent!);
      this.locks[slot]!.checked = hasBit(this.flags, slot);
      // Locks can't be moved while a result waits, since they belong to a refinement that has
      // already happened.
      this.locks[slot]!.touchEnable = !isPending;
    });
    this.afterNode.active = this.answers.active = isPending;
    this.prices.active = this.refineBtn.node.active = !isPending;
    this.after.forEach((cell, slot) => {
      const talent = result[slot];
      const isThere = isPending && (talent?.level ?? 0) > 0;
      // With the effect, new talents start hidden and come one after another: slot 0 without
      // delay, slot 3 after 0.3 seconds.
      cell.node.active = isThere && !playEffect;
      if (!isThere) return;
      const show = (): void => {
        cell.node.active = true;
        cell.initView(talent!, playEffect);
      };
      if (playEffect) this.scheduleOnce(show, slot * STEP_SECONDS);
      else show();
    });
    this.showScores(scoreOf(talents), scoreOf(result), isPending);
    this.showPrices();
  }

  private showScores(now: number, next: number, isPending: boolean): void {
    this.scoreLab.string = `评分：${now}`;
    this.afterScoreLab.string = `评分：${next}`;
    // An equal score counts as green, but the arrow is hidden then, as it would have no direction.
    this.afterScoreLab.node.color = next >= now ? ColorUtils.GREEN : ColorUtils.RED;
    this.arrow.node.active = isPending && next !== now;
    this.arrow.setSpriteFrame(Bundles.KIT, next > now ? BETTER! : WORSE!);
  }

  private onLock(slot: number): void {
    const isOn = this.locks[slot]!.checked;
    // Changes the sum only if the bit really differs. Adding 2 ** slot to a bit that is already
    // set would carry into the next slot: 1 + 1 gives 2, which locks slot 1 instead of slot 0.
    if (isOn !== hasBit(this.flags, slot)) this.flags += isOn ? 2 ** slot : -(2 ** slot);
    this.showPrices();
  }

  private get costs() {
    const rules = CFG_PetGlobalEx.getOrign();
    // Only learnt talents are charged for. With flags 5 and slots 0 to 2 learnt, two keys are
    // needed; with no locks there is no key price.
    const kept = this.pet.talents.filter(({ level }, slot) => level > 0 && hasBit(this.flags, slot)).length;
    const key = rules?.refine_lock_cost[0];
    return {
      price: rules?.refine_cost[0] ?? null,
      key: kept && key ? { ...key, count: kept } : null,
    };
  }
  private showPrices(): void {
    const { price, key } = this.costs;
    this.price.setData(price);
    this.keyPrice.setData(key);
  }

  private refine(): void {
    const { price, key } = this.costs;
    const send = (): void => Pet19.PetWash(this.pet.serise_id, this.flags);
    GlobalFunc.checkIsEnough(
      [price, key].flatMap((one) => one ?? []),
      TIPS_TYPE.matrial,
      send,
      this,
    );
  }

  /** Whatever was kept is free again. */
  private answer(isTaken: number): void {
    // Cleared before the request goes out, so the redraw that follows finds no locks set.
    this.flags = 0;
    Pet19.PetWashConfirm(this.pet.serise_id, isTaken);
  }
}
