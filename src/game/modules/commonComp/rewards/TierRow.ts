/*
 * Fills one row from a `Tier`: background, title, optional progress, reward cells and whatever
 * fits its state. `showTier` takes the whole record and passes the pair of numbers on to
 * `showProgress` only when there is one. The state decides the rest: 'due' brings the highlight
 * and the fetch button, 'taken' the faint title and the taken mark, and 'later' the way there if
 * `canGo` is set. A 'locked' tier gets none of these.
 */
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../cells/bagItem';
import { show } from '../cells/cellParts';
import { fillCells } from '../cells/fillCells';
import type { RewardState } from './rewardState';

export interface Tier {
  /** What has to be done. */
  readonly text: Markup;
  /** How far the player is, of how much. */
  readonly progress?: readonly [done: number, needed: number] | undefined;
  /** It counts payments, whose sum stands out. */
  readonly isRecharge?: boolean;
  readonly items: readonly VoItemData[];
  readonly state: RewardState;
  /** A button leads to where it can be done. */
  readonly canGo?: boolean;
}

/**
 * Height of the title while the progress is shown below it; without progress the title sits at 0.
 */
const ABOVE = 17;
const FAINT = 120;
const SUM = '#FFE13B';

/** A step of an offer or a task: what it asks for, what it gives, and what can be done now. */
export class TierRow<Data = unknown> extends ItemBase<Data> {
  face!: Sprite;
  titleLab!: RichTextEx;
  /** Bar and count. */
  progress: Node | null = null;
  /**
   * These parts start as null and are checked before use, so a row can do without them.
   */
  bar: ProgressBar | null = null;
  barFace: Sprite | null = null;
  countLab: RichTextEx | null = null;
  items!: CellRow<bagItem>;
  btnGet!: UIButton;
  btnGo: UIButton | null = null;
  taken!: Node;

  showTier({ text, progress, isRecharge, items, state, canGo = false }: Tier): void {
    const isDue = state === 'due';
    const isTaken = state === 'taken';
    this.face.picture = `${Bundles.KIT}/row${isDue ? '-selected' : ''}`;
    this.titleLab.setImageString(text);
    this.titleLab.node.y = progress ? ABOVE : 0;
    this.titleLab.node.opacity = isTaken ? FAINT : 255;
    show(this.progress, !!progress);
    if (progress) this.showProgress(progress, isDue, isRecharge ? SUM : ColorUtils.WHITE_STRING);
    fillCells(this.items, items, isTaken);
    this.btnGet.node.active = isDue;
    // Both conditions count: with `canGo` set, a tier that is due, taken or locked still shows no
    // way there.
    show(this.btnGo?.node, canGo && state === 'later');
    this.taken.active = isTaken;
  }

  private showProgress([done, needed]: readonly [number, number], isDue: boolean, color: string): void {
    // The bar takes a share, so [3, 4] fills it to 0.75.
    if (this.bar) this.bar.value = done / needed;
    if (this.barFace) this.barFace.picture = `${Bundles.KIT}/bar-${isDue ? 'gold' : 'blue'}`;
    // Only the number done gets the colour; the slash and the number needed keep the label's own.
    if (this.countLab) this.countLab.string = markup`${HtmlUtils.setColor(done, color)}/${needed}`;
  }
}
