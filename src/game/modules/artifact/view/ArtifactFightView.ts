/*
 * Lets the player see the battle slots and a list of owned artifacts, with those in battle on top.
 * start fills the list and numbers the slots by their place in the array; afterwards a change of
 * any slot property sorts the list anew and scrolls it back to the top. A tap on a row opens the
 * artifact's tip beside its cell.
 */
import { App } from '../../../../App';
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { PlayerRow } from '../../../../neighbours';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { allOwned, inBattle, SLOTS } from '../model/artifacts';
import type { ArtifactFightCom } from './ArtifactFightCom';
import { showArtifactTip } from './showArtifactTip';

/** Between an artifact of the list and its tip. */
const MARGIN = 200;

/** Which artifacts come along into battle. */
export class ArtifactFightView extends BasePage {
  places: ArtifactFightCom[] = [];
  List!: VirtualViewList<PlayerRow>;
  Btn!: UIButton;

  protected override onLoad(): void {
    this.listenOwn(
      SLOTS.map(({ property }) => property),
      this.updateList,
    );
    this.Btn.setOnClick(() => App.ViewManager.show(ViewId.ARTIFACT_PROPERTY_VIEW, { pageType: 1 }), this);
    this.List.itemClickEvents.push((_, index, __, row) => row && this.OnItemClick(row, index));
  }
  protected override start(): void {
    this.List.ShowData(ordered());
    // The array index becomes the slot number, so the order of places must match SLOTS.
    this.places.forEach((place, i) => place.initView(i));
  }

  updateList(): void {
    this.List.UpdateData(ordered());
    this.List.ScrollToIndex(0, 0);
  }

  OnItemClick({ id }: PlayerRow, index: number): void {
    const cfg = CFG_ArtifactItemsEx.getOrNull(id);
    // Without a node for that index, the tip is placed by the list itself.
    const cell = this.List.GetItemNode(index) ?? this.List.node;
    if (cfg) showArtifactTip(cell, { cfg, isShowBtn: true, margin: MARGIN });
  }
}

/** Those in battle come first, in the order of their slots; then the newest kinds. */
function ordered(): PlayerRow[] {
  // Empty slots drop out, so 12, 0, 7 becomes 12, 7; artifact 12 then ranks 2, 7 ranks 1 and the
  // others 0.
  const placed = inBattle().filter(Boolean);
  const rank = ({ id }: PlayerRow): number => (placed.includes(id) ? placed.length - placed.indexOf(id) : 0);
  // Sorts a copy, since sort works in place and would reorder the array that allOwned returned.
  // Equal ranks fall back to the higher id first.
  return [...allOwned()].sort((a, b) => rank(b) - rank(a) || b.id - a.id);
}
