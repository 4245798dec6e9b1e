import { gameProto } from '#proto';
import type { CFG_GuildFlagCfg } from '../../../../config/newCfg/guild/guild';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { paint } from '../../commonComp/cells/cellParts';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';

const { emAC_Level } = gameProto.enum_def.ActorCondition;

/** A badge, or a colour with the chosen badge on it. */
export interface FlagPartData {
  readonly row: CFG_GuildFlagCfg;
  readonly isChosen: boolean;
  /** Of the flag that shows a colour. */
  readonly icon?: number;
}

/** Something that a flag can have. What isn't open yet says from which level on it is. */
export class FlagPartItem extends ItemBase<FlagPartData> {
  picture: ResSprite | null = null;
  flag: GuildFlagItem | null = null;
  lock!: Node;
  lockLab!: Label;

  override UpdateItem(data: FlagPartData, index = 0): void {
    super.UpdateItem(data, index);
    const { row, isChosen, icon = 0 } = data;
    const isOpen = ConditionStd.checkAllMet(row.condition);
    const level = row.condition?.find(({ type }) => type === emAC_Level)?.value;
    paint(this.picture, `${Bundles.GUILD}guild`, row.val);
    this.flag?.setData(row.idx, icon);
    this.lock.active = !isOpen;
    this.lockLab.string = level ? `${level}级` : '';
    this.SetSelected(isChosen);
  }
}
