import { ConditionStd } from '../../../../../config/struct/ConditionStd';
import { NavBtnVir } from '../../../../component/lists/navigation/NavBtn';
import type { NavBtnData } from '../../../../component/lists/navigation/NavBtnData';
import type { Land, LandCard } from '../../../commonComp/runs/LandCard';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { type AbyssSystemType, levelRow } from '../../model/levels';

export interface ChapterTabData extends NavBtnData, Pick<Land, 'picture' | 'light'> {
  readonly kind: AbyssSystemType;
  readonly level: number;
}

/** A chapter of the abyss, or a floor of the realm, as a strip of its land. */
export class ChapterTab extends NavBtnVir<ChapterTabData> {
  card!: LandCard;

  override initView(data: ChapterTabData): void {
    super.initView(data);
    this.showCard();
  }
  override handleNodes(): void {
    super.handleNodes();
    this.showCard();
  }

  private showCard(): void {
    const { mData: data, card } = this;
    const row = data && levelRow(data.kind, data.level);
    if (!row) return;
    card.show({
      picture: data.picture,
      light: data.light,
      name: row.type,
      note: row.id_name,
      isChosen: this.checked_,
      lock: ConditionStd.checkAllMet(row.condition) ? undefined : '',
      tag: BoxBagMgr.instance.isQuickPass(data.kind, data.level) ? '速通' : '',
    });
  }
}
