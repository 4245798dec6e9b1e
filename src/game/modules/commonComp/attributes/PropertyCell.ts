import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { ItemBase } from '../../../component/base/ItemBase';
import { AttrComp } from './AttrComp';

/** Properties of the hero, or attributes with their values. */
export interface PropertyGroup {
  readonly typeList: readonly ({ readonly id: number } | { readonly type: number; readonly value: number })[];
}

/** What the groups need in a list, each of them with its title and two attributes in a row. */
export const heightsOf = (groups: readonly PropertyGroup[]): number[] =>
  groups.map(({ typeList }) => 62 + 50 * Math.ceil(typeList.length / 2));

/** A group of attributes under its title. */
export class PropertyCell extends ItemBase<PropertyGroup> {
  titleLab!: Label;
  layout!: Node;
  itemPrefab!: Prefab;
  private isArtifact = false;

  set setIsArtifact(isArtifact: boolean) {
    this.isArtifact = isArtifact;
  }

  override UpdateItem(group: PropertyGroup, index = 0): void {
    super.UpdateItem(group, index);
    this.updateContent(group, index);
  }

  /** `hasValues`: the group isn't about the hero, but has values of its own. `isSingle`: there is no other group. */
  updateContent({ typeList }: PropertyGroup, index: number, hasValues = false, isSingle = true, title = ''): void {
    this.titleLab.string = hasValues
      ? this.titleOf(index, isSingle, title)
      : App.getLanCustom(`pro_title_${index + 1}`);
    this.layout.destroyChildren();
    for (const entry of typeList) {
      const row = this.layout.addChild(instantiate(this.itemPrefab)).getComponent(AttrComp)!;
      if ('value' in entry) row.initAttr(entry.type, entry.value);
      else row.initAttrPropId(entry.id);
    }
  }

  private titleOf(index: number, isSingle: boolean, title: string): string {
    if (this.isArtifact) return title || (index ? '出战属性' : '基础属性');
    return isSingle || index ? '特殊属性' : '基础属性';
  }
}
