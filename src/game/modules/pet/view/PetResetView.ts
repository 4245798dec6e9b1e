import { CFG_PetGlobalEx, CFG_PetQualityEx, type ReturnEntry } from '../../../../config/newCfg/growth/pets';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Pet19 } from '../../../net/protocol/Pet19';
import type { AssetComp } from '../../commonComp/AssetComp';
import type { bagItem } from '../../commonComp/bagItem';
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

const WHOLE = 10_000;
/** Between the middles of two items. */
const STEP = 100;
/** How an amount is written: only what it is. */
const PRICE = 9;

/** Gives back a share of what a pet has eaten. */
export class PetResetView extends BaseView<Farewell> {
  override showMask = true;
  override canClickBgClose = true;
  titleLab!: Label;
  noteLab!: Label;
  pet!: PetCell;
  items: bagItem[] = [];
  /** Shares, below the items. */
  shares: Label[] = [];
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
    this.noteLab.string = isReset ? '重置后只留第一个天赋，将返还以下道具' : `${name}将返还以下道具`;
    this.pet.UpdateItem(pet);
    this.feeNode.active = isReset;
    if (isReset) this.fee.setData(CFG_PetGlobalEx.getOrign()?.reset_cost[0], { format: PRICE });
    const back = this.getReturns();
    this.items.forEach((cell, i) => {
      const entry = back[i];
      cell.node.active = !!entry;
      if (!entry) return;
      cell.node.parent!.x = (i - (back.length - 1) / 2) * STEP;
      const item = GlobalFunc.parseItem(entry.id, entry.type, Math.floor(entry.count));
      if (item) cell.initForShow(item, true, { forceNum: true });
      this.shares[i]!.string = `(${Math.round(entry.ratio * 100)}%)`;
    });
  }

  private getReturns(): ReturnEntry[] {
    const { petData: pet, isReset } = this.viewData;
    const rules = CFG_PetGlobalEx.getOrign();
    const row = CFG_PetQualityEx.getOrNull(pet.quality);
    if (!rules || !row) return [];
    const [stars, levels] = isReset
      ? [rules.reset_rate_1, rules.reset_rate_2]
      : [rules.decompose_rate_1, rules.decompose_rate_2];
    const worth = row.getUpStarConsume(isReset ? pet.star - 1 : pet.star, stars / WHOLE);
    return [...(worth ? [worth] : []), ...row.getAllConsume(pet.level, levels / WHOLE)];
  }

  private submit(): void {
    const { petData: pet, isReset } = this.viewData;
    const [fee] = CFG_PetGlobalEx.getOrign()?.reset_cost ?? [];
    const send = (): void => {
      if (isReset) Pet19.PetReset(pet.serise_id);
      else Pet19.PetRelease(pet.serise_id);
      this.close();
    };
    if (isReset && fee) GlobalFunc.isEnough(fee, TIPS_TYPE.matrial, send, this);
    else send();
  }
}
