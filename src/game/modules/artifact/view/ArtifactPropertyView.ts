/*
 * Sums up what the owned artifacts give and lists it in up to two groups: the attributes of all
 * artifacts, and the special ones of those in battle. Page type 1 leaves out the first group.
 * ofAll and ofBattle collect the entries of single artifacts, and mergeAttributes adds them up by
 * type before start hands the groups to the list.
 */
import { groupBy } from '../../../../config/newCfg/groupBy';
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { AttrEntry, AttrList } from '../../../../config/struct/cells';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { heightsOf, PropertyCell, type PropertyGroup } from '../../commonComp/attributes/PropertyCell';
import { allOwned, inBattle } from '../model/artifacts';

interface Opening {
  /** 0 all artifacts, 1 those in battle. */
  readonly pageType: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ARTIFACT_PROPERTY_VIEW]: Opening;
  }
}

/** What the artifacts give altogether. */
export class ArtifactPropertyView extends BaseView<Opening> {
  depotScrollView!: VirtualViewList<PropertyGroup>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const isBattleOnly = this.viewData.pageType === 1;
    // Groups without attributes are dropped before indices are given out, so no empty cell appears
    // and groups[i] fits the list's rows.
    const groups: PropertyGroup[] = [isBattleOnly ? [] : ofAll(), ofBattle()]
      .filter((attrs) => attrs.length)
      .map((typeList) => ({ typeList }));
    this.depotScrollView.SetCallbacks({
      onItemUpdate: (node, i) => {
        const cell = node.getComponent(PropertyCell)!;
        cell.setIsArtifact = true;
        // The cell is told when it is the sole group, which can also happen on page type 0 if one
        // group turned out empty.
        cell.updateContent(groups[i]!, i, true, groups.length === 1, isBattleOnly ? '出战属性' : '');
      },
    });
    // Comes after SetCallbacks, so that rows find their callback when they are filled.
    this.depotScrollView.ReloadData(
      groups.map(() => ''),
      heightsOf(groups),
    );
  }
}

/**
 * Artifacts giving type 2 with 30, type 1 with 5 and type 2 with 10 end up as type 1 with 5, then
 * type 2 with 40.
 */
const ofAll = (): AttrEntry[] =>
  mergeAttributes(allOwned().flatMap((row) => CFG_ArtifactItemsEx.getAttrBaseTotal(row.id, row)));
/**
 * Starts from the owned rows and not from the slots, because the totals need the row as well as
 * the id; empty slots thus match nothing.
 */
function ofBattle(): AttrEntry[] {
  const placed = inBattle();
  const rows = allOwned().filter(({ id }) => placed.includes(id));
  return mergeAttributes(rows.flatMap((row) => CFG_ArtifactItemsEx.getSpecialAttrTotal(row.id, row)));
}

/** One entry for each kind, without those that add up to nothing. */
const mergeAttributes = (list: AttrList): AttrEntry[] =>
  [...groupBy(list, ({ type }) => type)]
    .map(([type, attrs]) => ({ type, value: attrs.reduce((sum, { value }) => sum + value, 0) }))
    .filter(({ type, value }) => type && value > 0)
    .sort((a, b) => a.type - b.type);
