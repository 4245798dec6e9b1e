import {
  CFG_ArtifactBook,
  CFG_CollectionBook,
  CFG_PetBook,
  CFG_WeaponBook,
} from '../../../../config/autoCFG/ConfigInterface';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { bagItem } from '../../commonComp/bagItem';

type Tier = CFG_WeaponBook;
type Prize = Tier['item'][number];

const BOOKS = [CFG_WeaponBook, CFG_CollectionBook, CFG_ArtifactBook, CFG_PetBook];

/** Of these only the prizes are shown. */
const ARTIFACTS = 2;
const withoutChances = (tier: Tier): Tier =>
  ({ ...tier, desc2: '', item: tier.item.map((prize) => ({ ...prize, book: 0 })) }) as Tier;

/** A kind of prizes with its chance. */
export class NCollectionLotteryBookCell extends ItemBase<Tier> {
  qualityLab!: QualityLabel;
  lab!: Label;

  override UpdateItem(tier: Tier, index = 0): void {
    super.UpdateItem(tier, index);
    this.qualityLab.setName(tier.desc1, tier.id);
    this.lab.string = tier.desc2 && `${tier.desc2}%`;
    this.UpdateSelectionUI();
  }
}

/** A prize with its own chance, which tables count in thousandths of a percent. */
export class Collectioncellitem extends ItemBase<Prize> {
  cell!: bagItem;
  pointLab!: Label;

  override UpdateItem(prize: Prize, index = 0): void {
    super.UpdateItem(prize, index);
    const { id, type, count, book } = prize;
    const item = GlobalFunc.parseItem(id, type, count);
    if (item) this.cell.initForShow(item, true);
    this.pointLab.string = book ? `${book / 1000}%` : '';
  }
}

/** The odds of a draw: the server draws by the same tables. */
export class NCollectionLotteryBookView extends BaseView<ViewData[typeof ViewId.COLLECTION_LOTTERY_BOOK_VIEW]> {
  tiers!: VirtualViewList<Tier>;
  prizes!: VirtualViewList<Prize>;
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    // The best comes first.
    const book = [...(BOOKS[this.viewData.type] ?? CFG_PetBook).getList()].reverse() as Tier[];
    const tiers = this.viewData.type === ARTIFACTS ? book.map(withoutChances) : book;
    const choose = (index: number): void => {
      this.prizes.ShowData(tiers[index]?.item ?? []);
      this.tiers.SetItemSelected(index, true);
    };
    this.tiers.itemClickEvents = [(_, index) => choose(index)];
    this.tiers.ShowData(tiers);
    choose(0);
  }
}
