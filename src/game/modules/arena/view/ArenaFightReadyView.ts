/*
 * Puts the player and his opponent side by side before a duel. The mode in the view's data decides
 * where the opponent comes from and which number is compared. Both sides are brought into the same
 * Fighter shape, so one loop can fill them.
 */
import { App } from '../../../../App';
import { CFG_BuffType_Const } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import { neighbours } from '../../../../neighbours';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import type { AttrComp } from '../../commonComp/attributes/AttrComp';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { type AssetComp, PLAIN } from '../../commonComp/prices/AssetComp';
import { MapCover } from '../../commonComp/runs/MapCover';
import { ArenaMgr } from '../model/ArenaMgr';

/** What is compared: the score in the arena, the attack in the campaign. */
type Mode = 'ArenaFightReady' | 'CampaignFightReady';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ARENA_FIGHT_READY_VIEW]: { readonly viewId: Mode };
  }
}

/** One of the two who are about to fight. */
interface Fighter {
  readonly acModel: ActorPropertyModel;
  readonly name: string;
  /** His score or attack, as the mode asks. */
  readonly value: number;
}

/** Whom the player has challenged. */
const OPPONENTS: Readonly<Record<Mode, () => Fighter | null>> = {
  ArenaFightReady: () => {
    const enemy = ArenaMgr.instance.getCurrentEnemy();
    return enemy && { ...enemy, value: enemy.score };
  },
  CampaignFightReady: () => {
    const guardian = neighbours.CampaignMgr.getGuardian();
    return guardian && { ...guardian, value: guardian.attack };
  },
};

/** Covers the way into a duel, and shows who fights whom. */
export class ArenaFightReadyView extends MapCover<{ readonly viewId: Mode }> {
  /** The player's own side first. */
  heroes: HeroCom[] = [];
  /**
   * This and the next two lists follow the order of heroes: index 0 is the player, index 1 his
   * opponent.
   */
  names: Label[] = [];
  scores: AssetComp[] = [];
  attacks: AttrComp[] = [];

  protected override readonly MIN_WAIT_TIME = 3000;
  protected override readonly parts = ['map'] as const;

  protected override start(): void {
    const { viewId } = this.viewData;
    const isArena = viewId === 'ArenaFightReady';
    const acModel = App.acModel;
    // Null without a hero, and then the player's side is treated like a missing opponent. The
    // value must be of the same kind as the one OPPONENTS gives for this mode, or the two sides
    // couldn't be compared.
    const own = acModel && {
      acModel,
      name: acModel.pureName,
      value: acModel.getPropValueAsNumber(isArena ? Prop.Arena_Score : Prop.CREATURE_ATTACK),
    };
    [own, OPPONENTS[viewId]()].forEach((fighter, side) => {
      // At most one of the two numbers is visible on a side: the score in the arena, the attack in
      // the campaign. An enemy with a score of 1305 and an attack of 131200 shows 1305 here. Both
      // are switched before the return below, so a side without a fighter shows neither.
      this.scores[side]!.node.active = isArena && !!fighter;
      this.attacks[side]!.node.active = !isArena && !!fighter;
      if (!fighter) return;
      this.heroes[side]!.loadHeroActrualy(fighter.acModel);
      this.names[side]!.string = fighter.name;
      if (isArena) this.scores[side]!.setData({ id: 0, type: Prop.Arena_Score, count: fighter.value }, PLAIN);
      else this.attacks[side]!.initAttr(CFG_BuffType_Const.aAttackAdd, fighter.value);
    });
  }
}
