import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { fight } from '../../tables/fight';
import { BUFF } from '../../tables/fight/buffKinds';
import { SOUL_THROW } from '../../tables/fight/move';
import { rowsOf } from '../../tables/table';
import { serverSeconds } from '../clock';
import type { Fighter } from './Fighter';

/** Bits of the state that a buff brings. */
const STATES = new Map(
  rowsOf(fight, 'CFG_StdBuff').map(({ id, state_params }) => [
    id,
    state_params.reduce((sum, { type }) => sum + 2 ** type, 0),
  ]),
);
const WOUNDS: readonly number[] = [BUFF.burning, BUFF.poison, BUFF.bleeding];
/** Who has one of these does nothing at all. */
const HOLDS: readonly number[] = [BUFF.frozen, BUFF.stunned, BUFF.possessed];
/** These end when one of both is gone. */
const BONDS: readonly number[] = [BUFF.pulled, BUFF.possessed];
/** So long a hero takes for a step of his own on the way to whoever pulls him: in a second he is drawn two of them. */
const PULL_MS = 500;
/** What they raise, as their owner reads it. */
const RAISED: Readonly<Record<number, Attr>> = {
  [BUFF.attack]: Attr.aDamagePower,
  [BUFF.tough]: Attr.aDamageReduceRate,
};
/** Texts over heads count percents so. */
const PERCENT = 10_000;
/** What becomes of his speed. */
const SLOWED = 0.5;
const HASTED = 1.3;
const SECOND = 1000;

interface Buff {
  readonly idx: number;
  readonly id: number;
  readonly giver: Fighter;
  /** In server seconds, as the players count them. */
  readonly end: number;
  readonly until: number;
  /** Percent, or health: what a wound takes a second, what a shield still takes away. */
  power: number;
  /** When a wound hurts again. */
  next: number;
}

/** What helps or hinders a fighter for a while. */
export class Buffs {
  private all: readonly Buff[] = [];
  private last = 0;

  constructor(private readonly owner: Fighter) {}

  /** The same again begins anew. */
  add(id: number, seconds: number, power: number, giver: Fighter, now: number): void {
    const before = this.find(id);
    const buff = {
      idx: before?.idx ?? ++this.last,
      id,
      giver,
      end: serverSeconds() + Math.ceil(seconds),
      until: now + seconds * SECOND,
      power,
      next: before?.next ?? now + SECOND,
    };
    this.all = [...this.all.filter((one) => one !== before), buff];
    this.explain(buff, !before);
    this.owner.tellAll(gameProto.s_send_buff_list_1, this.list([buff], !before));
    this.owner.showState();
  }

  /** What his page has to know of it before it sees the state. */
  private explain({ id, giver, power }: Buff, isNew: boolean): void {
    const { owner } = this;
    const { handle } = giver;
    const raised = isNew && RAISED[id];
    if (id === BUFF.pulled) owner.hear(gameProto.s_send_absorb_data_8, { handle, speed: PULL_MS });
    if (id === BUFF.possessed) owner.hear(gameProto.s_send_attach_data_15, { handle });
    if (id === BUFF.soulTaken) owner.hear(gameProto.s_notify_transfer_skill_13, { active: true, skill_id: SOUL_THROW });
    if (raised)
      owner.hear(gameProto.s_notify_attr_change_7, {
        handle: owner.handle,
        attr_type: raised,
        attr_val: Math.round(power * PERCENT),
      });
  }

  private find(id: number): Buff | undefined {
    return this.all.find((buff) => buff.id === id);
  }
  power(id: number): number {
    return this.find(id)?.power ?? 0;
  }
  get isSilenced(): boolean {
    return !!this.find(BUFF.silenced);
  }
  get hasSoul(): boolean {
    return !!this.find(BUFF.soulTaken);
  }
  /** In somebody else, where nobody can strike him. */
  get isPossessed(): boolean {
    return !!this.find(BUFF.possessed);
  }
  get isHeld(): boolean {
    return this.all.some(({ id }) => HOLDS.includes(id));
  }
  /** Can't walk. */
  get isBound(): boolean {
    return this.isHeld || !!this.find(BUFF.rooted);
  }
  /** Somebody draws him near. */
  get isPulled(): boolean {
    return !!this.find(BUFF.pulled);
  }
  get isHasted(): boolean {
    return !!this.find(BUFF.haste);
  }
  get speed(): number {
    return (this.find(BUFF.slow) ? SLOWED : 1) * (this.isHasted ? HASTED : 1);
  }
  /** The bits of all states that they bring. */
  get states(): number {
    return [...new Set(this.all.map(({ id }) => STATES.get(id)!))].reduce((sum, state) => sum + state, 0);
  }

  /** As others are told of them; null if there are none. */
  get shown(): ReturnType<Buffs['list']> | null {
    return this.all.length ? this.list(this.all, false) : null;
  }
  private list(buffs: readonly Buff[], is_new: boolean) {
    return {
      handle: this.owner.handle,
      buffs: buffs.map(({ idx, id, end, giver }) => ({
        idx,
        buff_id: id,
        over_time: end,
        overlay: 1,
        is_new,
        giver: giver.handle,
      })),
    };
  }

  /** What shields leave of a blow. */
  absorb(damage: number): number {
    const shield = this.find(BUFF.shield);
    if (!shield) return damage;
    const taken = Math.min(damage, shield.power);
    shield.power -= taken;
    if (shield.power) this.owner.showShield();
    else this.remove([shield]);
    return damage - taken;
  }

  tick(now: number): void {
    if (!this.all.length) return;
    for (const buff of this.all) {
      if (!WOUNDS.includes(buff.id) || now < buff.next || this.owner.isDead) continue;
      const { scene } = this.owner;
      const areThere = this.owner.wasIn(scene, buff.next) && buff.giver.wasIn(scene, buff.next);
      buff.next += SECOND;
      if (!areThere) continue;
      const fields = { handle: this.owner.handle, val: buff.power, type: CritType.emCT_Buff, skillEff_Id: buff.id };
      buff.giver.hear(gameProto.s_damage_other_val_1, fields);
      this.owner.suffer(buff.power, buff.giver, now);
    }
    this.remove(this.all.filter((buff) => now >= buff.until || this.isAlone(buff)));
    this.follow(now);
  }
  private isAlone({ id, giver }: Buff): boolean {
    return BONDS.includes(id) && (giver.isDead || giver.scene !== this.owner.scene);
  }
  private follow(now: number): void {
    const host = this.find(BUFF.possessed)?.giver;
    if (host) this.owner.carry(host.place(now));
    const pull = this.find(BUFF.pulled);
    if (!pull || now < pull.next) return;
    pull.next += SECOND;
    // Each time that his page hears of the state, he is drawn a little farther.
    this.owner.showState();
  }

  /** He has thrown it. */
  loseSoul(): void {
    this.remove(this.all.filter(({ id }) => id === BUFF.soulTaken));
  }

  clear(): void {
    this.remove(this.all);
  }
  private remove(gone: readonly Buff[]): void {
    if (!gone.length) return;
    this.all = this.all.filter((buff) => !gone.includes(buff));
    for (const { idx } of gone) this.owner.tellAll(gameProto.s_remove_buff_2, { handle: this.owner.handle, idx });
    if (gone.some(({ id }) => id === BUFF.soulTaken))
      this.owner.hear(gameProto.s_notify_transfer_skill_13, { active: false });
    this.owner.showState();
  }
}
const { CritType } = gameProto.enum_def;
