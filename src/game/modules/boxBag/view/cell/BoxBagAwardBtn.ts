import { escape, markup } from '../../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../../manager/GlobalFunc';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import { request } from '../../../../net/protocol/request';
import { TierRow } from '../../../commonComp/TierRow';
import { type AbyssSystemType, BoxBagMgr, levelRow, PassAward } from '../../model/BoxBagMgr';

/** What the first or a quick clear of a level gives, once. For the abyss and for the secret realm. */
export class BoxBagAwardBtn extends TierRow {
  setData(kind: AbyssSystemType, level: number, award: PassAward): void {
    const row = levelRow(kind, level);
    const [first] = (award === PassAward.Quick ? row?.quick_awards : row?.first_awards) ?? [];
    const item = first && GlobalFunc.parseItem(first.id, first.type, first.count);
    this.node.active = !!row && !!item;
    if (!row || !item) return;
    const bags = BoxBagMgr.instance;
    const state = bags.isGetAward(kind, level, award)
      ? 'taken'
      : bags.canGetPassAwardByType(kind, level, award)
        ? 'due'
        : 'later';
    const text = award === PassAward.Quick ? markup`<color=#eed757>${row.quick_time}秒</color>通关` : markup`首次通关`;
    const next = award === PassAward.Quick ? levelRow(kind, row.quick_level) : null;
    const note = next ? markup`/通关<color=#eed757>${escape(next.type)}</color>` : markup``;
    this.showTier({ text, note, items: [item as never], state });
    this.btnGet.setOnClick(
      () => request(() => Abyss100.getPassAward(level, award, kind as number), 's_actor_list_data_change_5'),
      this,
    );
  }
}
