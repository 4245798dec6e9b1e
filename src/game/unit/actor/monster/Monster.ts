import { App } from '../../../../App';
import { UnitType } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { Bundles } from '../../../utils/Bundles';
import { MonsterType, PlayerCamp } from '../../PlayerType';
import type { VoMonster } from '../../VoMonster';
import { RemoteActor } from '../base/RemoteActor';

const BARS: Partial<Record<MonsterType, string>> = {
  [MonsterType.BOSS]: 'BossInfoCom',
  [MonsterType.Elite]: 'EliteInfoCom',
};
const OWN_BAR = 0x4a9bff;
const STATIC_OBJECT = 18;

/** An enemy, or something to open or gather: the server moves it. */
export class Monster extends RemoteActor<VoMonster> {
  override unitType = UnitType.Monster;
  protected override createInfo(): void {
    const { data } = this;
    void this.makeInfo(BARS[data.subType as MonsterType] ?? 'EnemyInfoCom', this.getBodyHeight(), (info) => {
      info.setLv(data.level);
      info.setName(data.playerName);
      if (data.camp === PlayerCamp.Own) info.setBarColor(OWN_BAR);
    });
  }

  override onDead(): void {
    super.onDead();
    App.EventManager.emitEvent(GameEvent.MONSTER_DIE);
  }

  override playLevelUpSpine(): void {
    if (this.data.cfgMonster?.race === STATIC_OBJECT) return;
    void this.playLevelUpSpineOnNode(`${Bundles.LEVELUP}level_up_001/level_up_001`, this.holder('LevelUp_0'));
  }
}
