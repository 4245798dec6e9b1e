import type { CFG_AbyssLevel, CFG_WonderlandLevel } from '../../../../../config/autoCFG/ConfigInterface';
import { escape, type Markup, markup } from '../../../../../engine/parts/markup';
import { UIButton } from '../../../../component/buttons/UIButton';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import { request } from '../../../../net/protocol/request';
import { ColorUtils } from '../../../../utils/ColorUtils';
import { HtmlUtils } from '../../../../utils/HtmlUtils';
import { TierRow } from '../../../commonComp/rewards/TierRow';
import { itemsOf } from '../../../shop/model/awards';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { AbyssSystemType, levelRow, PassAward } from '../../model/levels';

/** Of the realm it also tells the other way, for which there is room in a second line. */
function describeQuick(
  kind: AbyssSystemType,
  { quick_time, quick_level }: CFG_AbyssLevel | CFG_WonderlandLevel,
): Markup {
  const time = markup`<color=#eed757>${quick_time}秒</color>通关`;
  const other = kind === AbyssSystemType.SECRET_REALM ? levelRow(kind, quick_level) : null;
  return other ? markup`<size=20>${time}<br/>/通关<color=#eed757>${escape(other.type)}</color></size>` : time;
}

/** What the first or a quick clear of a level gives, once. For the abyss and for the secret realm. */
export class BoxBagAwardBtn extends TierRow {
  setData(kind: AbyssSystemType, level: number, award: PassAward): void {
    const row = levelRow(kind, level);
    const [item] = itemsOf((award === PassAward.Quick ? row?.quick_awards : row?.first_awards)?.slice(0, 1) ?? []);
    this.node.active = !!row && !!item;
    if (!row || !item) return;
    const state = BoxBagMgr.instance.awardState(kind, level, award);
    const text = award === PassAward.Quick ? describeQuick(kind, row) : markup`首次通关`;
    this.showTier({ text: HtmlUtils.setOutline(text, 2, ColorUtils.OUTLINE_STRING1), items: [item], state });
    const take = (): unknown => request(() => Abyss100.getPassAward(level, award, kind), 's_actor_list_data_change_5');
    this.btnGet.setOnClick(take, this);
    this.items.cells[0]!.setSelectCallBack(state === 'due' ? take : null);
    // The rest of the row can be pressed as well.
    const plate = this.face.getComponent(UIButton) ?? this.face.node.addComponent(UIButton);
    plate.scaleMin = plate.scaleMax = 1;
    plate.setOnClick(state === 'due' ? take : () => this.items.cells[0]!.showItemTips(), this);
  }
}
