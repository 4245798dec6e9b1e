/*
 * Shows what a pet gives back when it is reset or released, and sends the request once the player
 * agrees. isReset decides everything: the title, the rates, the fee and the message. getReturns
 * works out the entries from the pet's quality, star and level, and each one fills a
 * PetReturnCell. submit charges no fee for a release, while a reset has its fee checked first.
 */
import { CFG_PetGlobalEx, CFG_PetQualityEx, type ReturnEntry } from '../../../../config/newCfg/growth/pets';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { Pet19 } from '../../../net/protocol/Pet19';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { type AssetComp, PRICE_TIMES } from '../../commonComp/prices/AssetComp';
import type { PetRecord } from '../model/PetDataManager';
import type { PetCell } from './PetCell';

/** `isReset`: it stays, as young as it came. Otherwise it goes for good. */
interface Farewell {
  readonly petData: PetRecord;
  readonly isReset: boolean;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_RESET_VIEW]: Farewell;
  }
}

/**
 * The configured rates are parts of this: 8000 means 0.8.
 */
const WHOLE = 10_000;

/** Something that comes back, and what share of it. */
export class PetReturnCell extends BComponent {
  cell!: bagItem;
  shareLab!: Label;

  initView({ type, id, count, ratio }: ReturnEntry): void {
    // Fractions of an item are dropped, so 7.9 becomes 7.
    const item = GlobalFunc.parseItem(id, type, Math.floor(count));
    if (item) this.cell.initForShow(item, true, { forceNum: true, allDigits: true });
    // The ratio is a fraction here; 0.8 is shown as 80%.
    this.shareLab.string = `(${Math.round(ratio * 100)}%)`;
  }
}

/** Gives back a share of what a pet has eaten. */
export class PetResetView extends BaseView<Farewell> {
  override showMask = true;
  override canClickBgClose = true;
  titleLab!: Label;
  noteLab!: Label;
  pet!: PetCell;
  returns!: CellRow<PetReturnCell>;
  fee!: AssetComp;
  feeNode!: Node;
  submitBtn!: UIButton;

  override addUIBindEvents(): void {
    this.submitBtn.setOnClick(this.submit, this);
  }

  protected override start(): void {
    const { petData: pet, isReset } = this.viewData;
    const name = isReset ? '重置宠物' : '放生宠物';
    this.titleLab.string = name;
    this.noteLab.string = `${name}将返还以下道具`;
    this.pet.UpdateItem(pet);
    this.feeNode.active = isReset;
    if (isReset) this.fee.setData(CFG_PetGlobalEx.getOrign()?.reset_cost[0], PRICE_TIMES);
    this.returns.fill(this.getReturns(), (cell, entry) => cell.initView(entry));
  }

  private getReturns(): ReturnEntry[] {
    const { petData: pet, isReset } = this.viewData;
    const rules = CFG_PetGlobalEx.getOrign();
    const row = CFG_PetQualityEx.getOrNull(pet.quality);
    // Without the rules or the row for the quality the list of returns stays empty.
    if (!rules || !row) return [];
    // The first rate is for what went into stars, the second for what went into levels.
    const [stars, levels] = isReset
      ? [rules.reset_rate_1, rules.reset_rate_2]
      : [rules.decompose_rate_1, rules.decompose_rate_2];
    // A reset pet keeps its first star, so that one isn't counted: at star 3 a reset passes 2 and
    // a release 3. Where this yields nothing, the entry is left out.
    const worth = row.getUpStarConsume(isReset ? pet.star - 1 : pet.star, stars / WHOLE);
    return [...(worth ? [worth] : []), ...row.getAllConsume(pet.level, levels / WHOLE)];
  }

  private submit(): void {
    const { petData: pet, isReset } = this.viewData;
    // The same first entry of reset_cost that the view displays as its fee.
    const [fee] = CFG_PetGlobalEx.getOrign()?.reset_cost ?? [];
    const send = (): void => {
      if (isReset) Pet19.PetReset(pet.serise_id);
      else Pet19.PetRelease(pet.serise_id);
      this.close();
    };
    // isEnough gets the sending as its callback, so the request and the closing wait for it. A
    // release, or a reset without a configured fee, is sent at once.
    if (isReset && fee) GlobalFunc.isEnough(fee, TIPS_TYPE.matrial, send, this);
    else send();
  }
}
