import { gameProto } from '#proto';
import { CFG_HorseConfig, CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { CycleActMgr } from '../model/CycleActMgr';

const { LAD_ride, LAD_pet, LAD_treasure, LAD_rune, LAD_diamond, LAD_artifact } = gameProto.enum_def.LoopActivityDef;

/** What stands for a feast that is about things. */
const THINGS: Readonly<Partial<Record<number, string>>> = {
  [LAD_treasure]: 'chest_gold',
  [LAD_rune]: 'star_stone',
  [LAD_diamond]: 'diamond',
  [LAD_artifact]: 'icon_sq_shenqi_001',
};

/** Who or what the feast is about: a mount with its rider, a pet, or a thing. */
export class FeastFigure extends BComponent {
  heroCom!: HeroCom;
  monsterCom!: MonsterCom;
  thing!: ResSprite;

  /** `model` is the number of the mount or pet, whose name it returns. Things have none. */
  show(model: number): string {
    const { actId } = CycleActMgr.instance;
    this.heroCom.node.active = actId === LAD_ride;
    this.monsterCom.node.active = actId === LAD_pet;
    this.thing.node.active = actId in THINGS;
    if (THINGS[actId]) this.thing.setSpriteFrame(`image/large/${THINGS[actId]}`);
    if (actId === LAD_ride) {
      void this.heroCom.getHorseModel(model);
      return CFG_HorseConfig.getOrNull(model)?.name ?? '';
    }
    if (actId !== LAD_pet) return '';
    const pet = CFG_PetConfig.getOrNull(model);
    void this.monsterCom.loadMonster(pet?.battle_id ?? 0);
    return pet?.name ?? '';
  }
}
