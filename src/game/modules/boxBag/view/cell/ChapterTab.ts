import { ConditionStd } from '../../../../../config/struct/ConditionStd';
import { NavBtnVir } from '../../../../component/lists/navigation/NavBtn';
import type { NavBtnData } from '../../../../component/lists/navigation/NavBtnData';
import type { LandCard } from '../../../commonComp/LandCard';
import { type AbyssSystemType, BoxBagMgr, levelRow } from '../../model/BoxBagMgr';
import type { LandFace } from '../../model/chapters';

export interface ChapterTabData extends NavBtnData {
  readonly kind: AbyssSystemType;
  readonly level: number;
  readonly face: LandFace;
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
    const bags = BoxBagMgr.instance;
    card.show({
      ...{
        picture: data.face.picture,
        light: data.face.light,
        name: row.type,
        note: row.id_name,
        isChosen: this.checked_,
      },
      lock: ConditionStd.checkAllMet(row.condition) ? undefined : '',
      tag: bags.isQuickPass(data.kind, data.level) ? '速通' : '',
    });
  }
}
