import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import type { MonsterFace } from '../../commonComp/MonsterFace';
import { ElementBossMgr, invadersOf } from '../model/ElementBossMgr';
import { nextRefresh } from '../model/invasion';

export enum Rank {
  Lord = 1,
  Guards = 2,
}
const GUARDS = 8;
const [ALIVE, DOWN] = [0x30e57c, 0xfb5762];

/** Whether the lord of the planet is awake, or how many of his guards: a lamp for each. */
export class BossStateCom extends BComponent {
  face!: MonsterFace;
  typeLab!: Label;
  stateLab!: Label;
  lamps: Sprite[] = [];
  private type = Rank.Lord;

  protected override onLoad(): void {
    this.listen(GameEvent.ELEMENTALCNT_CHANGE, () => this.setData(this.type));
  }

  setData(type: Rank): void {
    this.type = type;
    const { instance } = ElementBossMgr;
    const info = instance.getBigMapInfo();
    const isLord = type === Rank.Lord;
    const count = (isLord ? info?.sp_boss_cnt : info?.normal_boss_cnt) ?? 0;
    this.face.show(invadersOf(instance.getTheme())[isLord ? 0 : 1]?.id ?? 0, !count);
    this.typeLab.string = isLord ? '主宰' : '守卫';
    this.stateLab.string = !count ? nextRefresh() : isLord ? '存活' : `${count}/${GUARDS}只存活`;
    this.stateLab.node.color = count ? ALIVE : DOWN;
    this.lamps.forEach((lamp, i) => {
      lamp.node.active = i < (isLord ? 1 : GUARDS);
      lamp.picture = `${Bundles.KIT}/state-${i < count ? 'smooth' : 'closed'}`;
    });
  }
}
