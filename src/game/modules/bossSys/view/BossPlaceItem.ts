/*
 * Draws one land in the list of places, with its picture, level note, lock text and a sign for its
 * danger. The danger comes from the scene type of the first scene of the first boss there, looked
 * up in DANGERS. Whether the land is open decides between the colour of that danger and grey for
 * the name.
 */
import { type CFG_BossArr, CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_BossInfoEx } from '../../../../config/newCfg/world/bosses';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { LandCard } from '../../commonComp/runs/LandCard';

export interface BossPlace {
  /**
   * The owner of the list works this out and hands over new entries when the choice changes; the
   * item keeps no choice of its own.
   */
  readonly row: CFG_BossArr;
  readonly isChosen: boolean;
}

/** By the danger of a land: whether heroes attack each other there. */
const DANGERS: Readonly<Record<number, readonly [sign: string, color: number]>> = {
  1: ['icon_dt_015', 0x2fe27a],
  2: ['icon_dt_016', 0xeed757],
  3: ['icon_dt_017', 0xfb5762],
};
const LOCK_WIDTH = 126;
const [OPEN, CLOSED] = [0xffffff, 0xb4b4b4];

/** A land where bosses live. */
export class BossPlaceItem extends ItemBase<BossPlace> {
  land!: LandCard;
  sign!: ResSprite;

  protected override onLoad(): void {
    if (this.land.lockLab) this.land.lockLab.maxWidth = LOCK_WIDTH;
  }

  override UpdateItem(place: BossPlace, index = 0): void {
    super.UpdateItem(place, index);
    const { row, isChosen } = place;
    const isOpen = ConditionStd.checkAllMet(row.conds);
    const [first] = CFG_BossInfoEx.getInfoList(row.id, row.group);
    // A land with no bosses, an unknown scene or a type outside 1 to 3 gets no sign and a white
    // name.
    const [sign, color] = DANGERS[CFG_Scene.getOrNull(first?.scene[0] ?? 0)?.scene_type ?? 0] ?? ['', OPEN];
    // The picture of a chosen land has the number after the plain one: button 3 uses 3, and 4 when
    // chosen.
    this.land.show({
      picture: `${Bundles.BOSS_SYS}bossSys/icon_sl_ditu_${StringUtils.getIdStr(row.button + Number(isChosen))}`,
      name: row.name,
      note: row.show_level,
      isChosen,
      ...(!isOpen && { lock: `${ConditionStd.getName(row.conds)}解锁` }),
    });
    this.land.nameLab.node.color = isOpen ? color : CLOSED;
    this.sign.node.active = !!sign;
    if (sign) this.sign.setSpriteFrame(`${Bundles.MAP_ICON}map`, sign);
  }
}
