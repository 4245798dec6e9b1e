import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ColorUtils } from '../../../utils/ColorUtils';
import { sortArrow } from '../../commonComp/lists/sortArrow';

/** What a column is sorted by. */
export enum TopNameSortType {
  None,
  LEVEL,
  MEMBER,
  CONTRIB,
}

const REST = 0xd3d8de;

/** The head of a column. A tap sorts by it, the largest first, and the next one no more. Every list that is open follows. */
export class TopNameNode extends BComponent {
  nameLab!: Label;
  btnSort!: UIButton;
  /** They point up and down. The latter tells whether the column sorts. */
  arrows!: Node;
  downRes!: Sprite;
  type = TopNameSortType.None;
  isSort = false;

  protected override onLoad(): void {
    this.btnSort.setOnClick(this.onClickSort, this);
  }

  setData(type: TopNameSortType): void {
    this.type = type;
    this.arrows.active = type !== TopNameSortType.None;
  }
  reset(): void {
    this.isSort = false;
    this.refresh();
  }

  private refresh(): void {
    this.nameLab.node.color = this.isSort ? ColorUtils.GREEN : REST;
    this.downRes.picture = sortArrow(this.isSort);
  }

  private onClickSort(): void {
    if (this.type === TopNameSortType.None) return;
    this.isSort = !this.isSort;
    this.refresh();
    App.EventManager.emitEvent(GameEvent.GUILD_TOP_NAME_SORT, this.type, this.isSort);
  }
}

/** One column at a time sorts a list. */
export function resetOthers(heads: readonly TopNameNode[], type: TopNameSortType): void {
  for (const head of heads) if (head.type !== TopNameSortType.None && head.type !== type) head.reset();
}
