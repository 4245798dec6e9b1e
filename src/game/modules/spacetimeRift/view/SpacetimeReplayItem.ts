/*
 * Draws one player of the ready check as a hero card with his answer. Each refresh reads player
 * and answer by place from the rift model and compares them with those shown last, so that the
 * card is touched only for a change.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { BComponent } from '../../../component/base/BComponent';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import type { HeroAnswer, HeroCard } from '../../commonComp/heroes/HeroCard';
import { type RiftPlayer, SpacetimeReplayState, SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';

/**
 * As a Record over the enum it must name an answer for each state, or it does not compile.
 */
const ANSWERS: Readonly<Record<SpacetimeReplayState, HeroAnswer>> = {
  [SpacetimeReplayState.Wait]: 'waits',
  [SpacetimeReplayState.Accept]: 'accepts',
  [SpacetimeReplayState.Refuse]: 'refuses',
};

/** Somebody who is asked whether he is ready. */
export class SpacetimeReplayItem extends BComponent {
  card!: HeroCard;
  private player: RiftPlayer | null = null;
  private actor = new ActorPropertyModel();
  private answer: HeroAnswer | null = null;

  refresh(place: number): void {
    const rift = SpacetimeRiftMgr.instance;
    const player = rift.getMatchPlayer(place);
    const answer = ANSWERS[rift.getReplayState(place)];
    // Players are compared by reference: a new object for the same person counts as a change.
    if (player === this.player && answer === this.answer) return;
    // The actor is built anew only for another player. When just the answer changes, from waits to
    // accepts, the old one is used again.
    if (player?.info && player !== this.player) {
      this.actor = new ActorPropertyModel();
      this.actor.setAppearance(player.appear);
      this.actor.name = player.info.name;
      this.actor.setPropValue(Prop.CREATURE_LEVEL, player.info.lv);
    }
    this.player = player;
    this.answer = answer;
    const isSelf = player?.info?.aid === App.acModel?.roleId;
    // An empty place passes null, so that the actor of an earlier player is not shown there.
    const actor = player?.info ? this.actor : null;
    this.card.show({ actor, answer, isSelf, tag: player?.is_help === 1 ? '助战' : '' });
  }
}
