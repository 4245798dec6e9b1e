import { type Fields, gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { isResident } from '../../residents/cast';
import { dungeons } from '../../tables/adventure/dungeons';
import { rowsOf, rulesIn } from '../../tables/table';
import { TIMES } from '../../tables/town/rules';
import { type Actor, save, shownName } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { propertyOf } from '../hero/body';
import { gain } from '../hero/goods';
import { looksOf, summaryOf } from '../hero/heroes';
import { spread } from '../hero/news';
import type { Player } from '../hero/Player';
import { change, playerOf, tell } from '../hero/presence';
import { isRiftHelper, riftStateOf } from '../hero/rift';
import { tellEnd } from '../hero/tip';
import { shuffled } from '../luck';
import { Comrade } from './Comrade';
import { type Floor, Rift } from './Rift';
import type { World } from './World';

export const RIFT_RULES = rulesIn(dungeons, 'CFG_TeamdungeonBase');
const AWARDS = rowsOf(dungeons, 'CFG_TeamdungeonAward');

enum Step {
  Fight = 1,
  Cards,
  Over,
}
interface Card {
  readonly idx: number;
  readonly award: RowOf<'CFG_TeamdungeonAward'>;
  owner: Actor | null;
}

const { TDMA_Agree: ACCEPTS, TDMA_Refuse: REFUSES } = gameProto.enum_def.TeamDungeonMatchAgree;
/** As the others see him before the rift. */
export const introduce = (actor: Actor, agree = ACCEPTS): Fields<gameProto.team_dungeon_actor_data> => ({
  ...{ info: summaryOf(actor), appear: looksOf(actor) },
  ...{ agree, is_help: Number(isRiftHelper(actor)) },
});

/** Each resident turns as many as a player, but never before one. */
const TURNS = 2;
const TURN_MS = 500;

/** What a victory is worth to him, in cards. It costs him one of the day's runs, or one of its helps. */
function useRun(actor: Actor, isTogether: boolean): number {
  riftStateOf(actor);
  const isHelping = isRiftHelper(actor);
  const counter = isHelping ? Prop.TeamDungeonHelpCount : Prop.TeamDungeonCount;
  const used = propertyOf(actor, counter);
  if (used >= (isHelping ? RIFT_RULES.help_count : RIFT_RULES.count) || (isHelping && !isTogether)) return 0;
  change(actor, { [counter]: used + 1 });
  return isTogether && !isHelping ? 2 : 1;
}

/** Heroes on a floor of the rift, from the first wave to the last card. */
export class RiftRun {
  private readonly scene: Rift;
  private step = Step.Fight;
  private isWon = false;
  private endsAt = serverSeconds() + TIMES.rift.fight;
  private cards: readonly Card[] = [];
  /** Cards that each may still turn. */
  private readonly turns = new Map<Actor, number>();
  /** Those who fight, also while their connection is lost. */
  private readonly fighters = new Set<Actor>();

  constructor(
    private readonly world: World,
    private readonly floor: Floor,
    private readonly group: readonly Actor[],
  ) {
    this.scene = new Rift(world.clock, floor, {
      onEnter: ({ player }) => this.welcome(player),
      onWave: () => this.tellStep(),
      onEnd: (isWon) => (isWon ? this.win() : this.lose()),
      onLeave: ({ player }) => {
        this.fighters.delete(player.actor);
        if (player.isHere) this.settle(player.actor);
        else this.owe(player.actor);
      },
    });
    runs.set(this.scene, this);
  }

  /** Without those who have lost their connection. */
  private get players(): readonly Player[] {
    return [...this.scene.heroes].map(({ player }) => player).filter(({ isHere }) => isHere);
  }

  begin(): void {
    const players = this.group.flatMap((actor) => playerOf(actor) ?? []);
    // Those of a party are on their way with it already.
    const known = players.flatMap(({ hero }) => [...hero.comrades]);
    const place = this.scene.arriveAt();
    const comrades = this.group
      .filter(isResident)
      .map((actor) => known.find((one) => one.actor === actor) ?? new Comrade(actor, place));
    for (const player of players) this.world.sendOut(player, this.scene);
    this.scene.accompany(comrades);
  }
  private welcome({ actor }: Player): void {
    const { floor, endsAt: time } = this;
    // His page may be new, and learns in no other way which floor it is. It asks nobody who has refused already.
    if (this.fighters.has(actor)) {
      const list = [introduce(actor, REFUSES)];
      tell(actor, gameProto.s_team_dungeon_match_success_14, { lv: floor.id, list, time });
    }
    this.fighters.add(actor);
    this.tellStepTo(actor);
  }

  private enter(step: Step, seconds: number): void {
    this.step = step;
    this.endsAt = serverSeconds() + seconds;
    this.tellStep();
  }
  private tellStep(): void {
    for (const { actor } of this.players) this.tellStepTo(actor);
  }
  private tellStepTo(actor: Actor): void {
    const { step, endsAt: time, isWon } = this;
    tell(actor, gameProto.s_team_dungeon_fuben_17, { idx: this.scene.wave, step, win: Number(isWon), time });
  }

  // How it ends

  private lose(): void {
    for (const { actor } of this.players) spread({ who: actor, when: 'riftLost', about: this.floor.id_name });
    this.finish();
  }

  private win(): void {
    this.isWon = true;
    const library = AWARDS.filter(({ id }) => id === this.floor.award_lib);
    this.cards = shuffled(library)
      .slice(0, RIFT_RULES.award_item_num)
      .map((award, i) => ({ idx: i + 1, award, owner: null }));
    const present = this.players.map(({ actor }) => actor);
    for (const actor of this.fighters) {
      const turns = useRun(actor, this.group.length > 1);
      // The others find theirs in a letter.
      if (present.includes(actor)) this.turns.set(actor, turns);
      riftStateOf(actor).owed = this.cards.slice(0, turns).map(({ award }) => award.award);
      // Floors are climbed one by one, also by whoever is helped up.
      if (propertyOf(actor, Prop.TeamDungeonLevel) === this.floor.id - 1)
        change(actor, { [Prop.TeamDungeonLevel]: this.floor.id });
      spread({ who: actor, when: 'riftWon', about: this.floor.id_name });
      save(actor);
    }
    this.enter(Step.Cards, TIMES.rift.cards);
    const list = this.cards.map(({ idx }) => ({ idx }));
    for (const { actor } of this.players)
      tell(actor, gameProto.s_team_dungeon_award_18, { list, count: this.turns.get(actor)! });
    this.scene.later(this.world.clock() + TIMES.rift.cards * 1000, () => {
      for (const { actor } of this.players) this.settle(actor);
    });
    this.goOn();
  }

  /** Turns a card for him, and gives him what is on it. */
  turn(actor: Actor, idx: number): void {
    const card = this.cards.find((one) => one.idx === idx);
    const left = this.turns.get(actor) ?? 0;
    if (!card || card.owner || left <= 0) return;
    this.turns.set(actor, left - 1);
    const state = riftStateOf(actor);
    state.owed = state.owed.slice(1);
    gain(actor, [card.award.award]);
    save(actor);
    this.show(card, actor);
    this.goOn();
  }
  private show(card: Card, owner: Actor): void {
    card.owner = owner;
    const list = [{ idx: card.idx, aid: owner.id, name: shownName(owner), lib_idx: card.award.idx }];
    for (const { actor } of this.players)
      tell(actor, gameProto.s_team_dungeon_award_update_19, { list, count: this.turns.get(actor) ?? 0 });
  }
  private get closed(): readonly Card[] {
    return this.cards.filter(({ owner }) => !owner);
  }
  /** Whoever goes, or can't choose in time, gets his cards all the same. */
  private settle(actor: Actor): void {
    while ((this.turns.get(actor) ?? 0) > 0 && this.closed.length) this.turn(actor, this.closed[0]!.idx);
  }

  /** Whose connection was lost meanwhile gets his by a letter, or he wouldn't know what they were. */
  private owe(actor: Actor): void {
    const cards = this.closed.slice(0, this.turns.get(actor) ?? 0);
    if (!cards.length) return;
    this.turns.set(actor, 0);
    riftStateOf(actor).owed = cards.map(({ award }) => award.award);
    save(actor);
    for (const card of cards) this.show(card, actor);
    this.goOn();
  }

  /** Once the players have turned theirs, the residents turn some, and nothing is left to do. */
  private goOn(): void {
    if (this.step !== Step.Cards || [...this.turns.values()].some((left) => left > 0)) return;
    const residents = this.group.filter(isResident).flatMap((actor) => Array<Actor>(TURNS).fill(actor));
    shuffled(residents).forEach((actor, i) => {
      this.scene.later(this.world.clock() + (i + 1) * TURN_MS, () => {
        const [card] = shuffled(this.closed);
        if (card) this.show(card, actor);
      });
    });
    this.finish();
  }

  private finish(): void {
    this.enter(Step.Over, TIMES.rift.exit);
    this.scene.later(this.world.clock() + TIMES.rift.exit * 1000, () => {
      for (const player of this.players) {
        goHome(player);
        // He has looked elsewhere all the time: nothing else would say how it ended.
        if (!this.isWon) tellEnd(player, `没能闯过“${this.floor.id_name}”，时空裂缝的次数没有减少`);
      }
    });
  }
}

const runs = new WeakMap<object, RiftRun>();
export const runOf = ({ hero }: Player): RiftRun | null => runs.get(hero.scene!) ?? null;

/** Back to where he was before. */
export function goHome(player: Player): void {
  if (runOf(player)) player.server.world.comeBack(player);
}
