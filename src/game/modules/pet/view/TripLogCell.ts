/*
 * Shows a finished expedition as a log entry, whether it was the player's own trip or another
 * player's that he tried to rob. UpdateItem first lets endOf sort the entry into one of the five
 * endings in ENDS; that ending then decides state text, colour, note and which award column of the
 * trip's config row is read. The two kinds of log are told apart by the presence of a name field,
 * both in endOf and in UpdateItem.
 */
import { CFG_PetAdventrueMap } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { itemsOf } from '../../shop/model/awards';
import type { PetAdventrueLog, PetAdventrueRobLog } from '../model/PetAdventrueDataManager';
import { expeditionName, PET } from './petLooks';

type Ending = PetAdventrueLog | PetAdventrueRobLog;

interface End {
  readonly state: string;
  readonly isGood: boolean;
  /** Of the trip's row: what it brings the player. */
  readonly awards?: 'awards' | 'last_awards' | 'rob_awards';
  readonly note?: string;
}
/**
 * These objects also serve as identities: UpdateItem compares an ending with ENDS.robbed, so endOf
 * has to return the entries themselves and not copies.
 */
const ENDS = {
  quiet: { state: '风平浪静~', isGood: true, awards: 'awards' },
  defended: { state: '驱逐成功', isGood: true, awards: 'awards' },
  robbed: { state: '被掠夺!!', isGood: false, awards: 'last_awards' },
  // Of others, robbed by the player
  looted: { state: '掠夺成功', isGood: true, awards: 'rob_awards' },
  missed: { state: '掠夺失败', isGood: false, note: '啥子也没捞着...' },
} satisfies Record<string, End>;

/**
 * The raid test must come first, because lost has opposite meanings: in a raid it is the player's
 * gain, on his own trip his loss.
 */
function endOf(ending: Ending): End {
  if ('name' in ending) return ending.lost ? ENDS.looted : ENDS.missed;
  if (ending.lost) return ENDS.robbed;
  // Nothing was lost, yet a robber is on record, so he was driven off.
  return ending.actorBase?.aid ? ENDS.defended : ENDS.quiet;
}

/** What lies behind the pictures of the better trips: the player's own, and those that he has robbed. */
const GROUNDS: Readonly<Record<number, readonly [own: number, robbed: number]>> = { 2: [3, 3], 3: [5, 6] };
/**
 * Used for types that GROUNDS doesn't list, such as 1.
 */
const PLAIN_GROUND = 2;

/** What a trip has brought. A mark tells that robbers left less of it. */
export class PetBagItem extends BComponent {
  cell!: bagItem;
  cut!: Node;

  initForShow(item: VoItemData, isReduced: boolean): void {
    this.cell.initForShow(item, true);
    this.cut.active = isReduced;
  }
}

/** How one of them has ended, and what it has brought. */
export class TripLogCell extends ItemBase<Ending> {
  kindBg!: ResSprite;
  kindIcon!: ResSprite;
  /** Of whoever has robbed it, in a frame. */
  head!: ResSprite;
  titleLab!: Label;
  whoLab!: Label;
  stateLab!: Label;
  awards!: CellRow<PetBagItem>;

  override UpdateItem(ending: Ending, index = 0): void {
    super.UpdateItem(ending, index);
    const { type } = ending;
    const end = endOf(ending);
    // Types 1, 2 and 3 lead to the pictures ending in 005, 006 and 007.
    this.kindIcon.setSpriteFrame(PET, `icon_cw_tx_00${type + 4}`);
    const isRaid = 'name' in ending;
    const robber = isRaid ? null : ending.actorBase;
    // Type 3 gives 5 for an own trip and 6 for a raid; type 2 gives 3 for both.
    this.kindBg.setSpriteFrame(PET, `box_cw_tx_00${GROUNDS[type]?.[isRaid ? 1 : 0] ?? PLAIN_GROUND}`);
    // The parent is switched so that the frame disappears together with the head.
    this.head.node.parent!.active = !!robber?.aid;
    const face = robber?.icon?.icon ?? 0;
    if (face > 0) this.head.setSpriteFrame(`${Bundles.HEAD}head_zjm_${StringUtils.getIdStr(face)}`);
    this.titleLab.string = isRaid ? `【${ending.name}】的${expeditionName(type)}` : expeditionName(type);
    this.whoLab.string = robber?.aid ? `掠夺者 ${robber.name}` : (end.note ?? '');
    this.stateLab.string = end.state;
    this.stateLab.node.color = end.isGood ? ColorUtils.GREEN : ColorUtils.RED;
    // The log entry holds no goods here; they come from the config row of the trip's type. A
    // failed raid names no column and an unknown type has no row, and both end in an empty list.
    const awards = (end.awards && CFG_PetAdventrueMap.getOrNull(type)?.[end.awards]) ?? [];
    // The mark of a reduced haul appears on an own trip that was robbed, not on the loot of a
    // raid.
    this.awards.fill(itemsOf(awards), (cell, item) => cell.initForShow(item, end === ENDS.robbed));
  }
}
