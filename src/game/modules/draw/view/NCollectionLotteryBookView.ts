/*
 * Lists the prizes of one kind of draw by tier, with their chances, as rows that fold and unfold.
 * The view picks the table by the type it was opened with, makes one row for each tier and
 * remembers which row is open. A tap on a row goes back to the view, which folds the old row
 * before it unfolds the new one. A row builds its prize cells on unfolding and destroys them on
 * folding, so only the open tier costs nodes.
 */
import {
  CFG_ArtifactBook,
  CFG_CollectionBook,
  CFG_PetBook,
  CFG_WeaponBook,
} from '../../../../config/autoCFG/ConfigInterface';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { tween } from '../../../../engine/tween/Tween';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import { BComponent } from '../../../component/base/BComponent';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { bagItem } from '../../commonComp/cells/bagItem';

type Tier = CFG_WeaponBook;
type Prize = Tier['item'][number];

/**
 * Indexed by the view's type, so the order matters: 0 weapons, 1 collectibles, 2 artifacts, 3
 * pets.
 */
const BOOKS = [CFG_WeaponBook, CFG_CollectionBook, CFG_ArtifactBook, CFG_PetBook];
/** Their tiers don't tell how likely they are, and their prizes stand farther apart. */
const ARTIFACTS = 2;

/** Number of the frame before that of the first tier. */
const FRAMES = 21;
const FOLD_SECONDS = 0.1;
const HEADER = 52;
const GAP = 8;
const IN_LINE = 8;

/** A prize with its own chance, which tables count in thousandths of a percent. */
export class Collectioncellitem extends ItemBase<Prize> {
  cell!: bagItem;
  pointLab!: Label;

  override UpdateItem(prize: Prize, index = 0): void {
    super.UpdateItem(prize, index);
    const { id, type, count, book } = prize;
    const item = GlobalFunc.parseItem(id, type, count);
    if (item) this.cell.initForShow(item, true);
    this.cell.setSelectCallBack(() => GlobalFunc.showItemTips(item, this.cell.node, { artifactTip: 'own' }));
    // A count of 1500 reads "1.5%"; with 0 or none the label stays empty.
    this.pointLab.string = book ? `${book / 1000}%` : '';
  }
}

/** A tier of prizes. Its prizes are there only while it is unfolded. */
export class NCollectionLotteryBookCell extends BComponent {
  bg!: ResSprite;
  qualityLab!: QualityLabel;
  lab!: Label;
  Btn!: UIButton;
  arrImg!: Node;
  content!: Node;
  cell!: Prefab<Prize>;
  private tier!: Tier;
  private lineHeight = 78;

  /**
   * Must run before unfold, which reads the tier and the line height kept here.
   */
  setTier(tier: Tier, isArtifact: boolean): void {
    this.tier = tier;
    this.bg.setSpriteFrame(`${Bundles.SKILL_UI}skilldraw`, `box_jncj_${StringUtils.getIdStr(tier.id + FRAMES)}`);
    this.qualityLab.setName(tier.desc1, tier.id);
    this.lab.string = isArtifact ? '' : `${tier.desc2}%`;
    if (isArtifact) this.lineHeight = 102;
  }

  /**
   * Serves both ways: folding is the same work with an empty list of prizes, which clears the
   * content and leaves the header alone.
   */
  unfold(isOpen: boolean): void {
    const { content, lineHeight, tier } = this;
    const prizes = isOpen ? tier.item : [];
    const lines = Math.ceil(prizes.length / IN_LINE);
    content.destroyChildren();
    prizes.forEach((prize, i) => {
      const cell = content.addChild(instantiate(this.cell));
      cell.height = lineHeight;
      cell.getComponent(Collectioncellitem)!.UpdateItem(prize, i);
    });
    // The last line has no gap below it. Ten prizes make 2 lines: 2 * (78 + 8) - 8 = 164, and 216
    // with the header. No lines would give -8, hence the lower bound of 0.
    const height = Math.max(0, lines * (lineHeight + GAP) - GAP);
    // A quick second tap may come while the row still moves; the old tween would pull height and
    // arrow the other way.
    this.stopAllTrackedTweens();
    this.trackTween(
      tween(this.node)
        .to(FOLD_SECONDS, { height: HEADER + height }, 'sineOut')
        .start(),
    );
    this.trackTween(
      tween(this.arrImg)
        .to(FOLD_SECONDS, { angle: isOpen ? 180 : 0 }, 'sineOut')
        .start(),
    );
  }
}

/** The odds of a draw: the server draws by the same tables. */
export class NCollectionLotteryBookView extends BaseView<ViewData[typeof ViewId.COLLECTION_LOTTERY_BOOK_VIEW]> {
  cell!: Prefab;
  cont!: Node;
  override showMask = true;
  override canClickBgClose = true;
  private rows: readonly NCollectionLotteryBookCell[] = [];
  /** The one that is unfolded; -1 for none. */
  private opened = -1;

  protected override start(): void {
    const { type } = this.viewData;
    // The best comes first.
    const tiers = [...(BOOKS[type] ?? CFG_PetBook).getList()].reverse() as Tier[];
    // The rows have to be stored before the first toggle, which looks them up by index.
    this.rows = tiers.map((tier, i) => {
      const row = this.cont.addChild(instantiate(this.cell)).getComponent(NCollectionLotteryBookCell)!;
      row.setTier(tier, type === ARTIFACTS);
      row.Btn.setOnClick(() => this.toggle(i), this);
      return row;
    });
    this.toggle(0);
  }

  /**
   * A tap on the open row only folds it: with 2 open, toggle(2) folds row 2 and sets -1, which
   * finds no row to unfold. With 0 open, toggle(2) folds row 0 and unfolds row 2.
   */
  private toggle(index: number): void {
    this.rows[this.opened]?.unfold(false);
    this.opened = index === this.opened ? -1 : index;
    this.rows[this.opened]?.unfold(true);
  }
}
