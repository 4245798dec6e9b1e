import { gameProto } from '#proto';
import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import type { Point } from '../../engine/node/space';
import { ActorPropertyModel } from '../data/ActorPropertyModel';
import type { PropertyMap } from '../utils/Int64Utils';
import { Buff, type BuffEntry } from './Buff';
import { VoEntity } from './VoEntity';

const State = gameProto.enum_def.EntityState;

/** An entity with properties, hit points and buffs. */
export class VoUnit extends VoEntity {
  /** 0 while it lives, -1 once it's dead for good; else the server time at which it may come back. */
  rebornTime = 0;
  /** Where it appears. */
  rebornPosX = 0;
  rebornPosY = 0;
  dieX = 0;
  dieY = 0;
  /** Of its model, in percent. */
  scale = 100;
  /** Shown to testers as a circle. */
  chaseRange = 0;
  acModel = new ActorPropertyModel();
  readonly buffs: Buff[] = [];

  /** What pulls it: `absorbDeltaMs` says how strongly. */
  absorbData: { pos: Point | null; absorbDeltaMs: number } = { pos: null, absorbDeltaMs: 0 };
  /** Who taunts it. */
  mockeryData: { handler: string | null } = { handler: null };
  /** In whom it dwells. */
  attachmentData: { handler: string | null } = { handler: null };

  private riding = false;

  get playerName(): string {
    return '';
  }

  /** Another record of the same kind. What lies on the unit, and how it's bound to others, stays behind. */
  clone(): this {
    const copy = new (this.constructor as new () => this)();
    const { handler, unitType, idExcel, rebornTime, rebornPosX, rebornPosY, dieX, dieY } = this;
    Object.assign(copy, { handler, unitType, idExcel, rebornTime, rebornPosX, rebornPosY, dieX, dieY });
    copy.acModel = this.acModel.clone();
    return copy;
  }

  // Properties

  getAttr(id: number, otherwise = 0): number {
    return this.acModel.getPropValueAsNumber(id) || otherwise;
  }
  setAttr(id: number, value: number | string): void {
    this.acModel.setPropValue(id, value);
  }
  cloneAttr(): PropertyMap {
    return this.acModel.copyAllProperties();
  }

  getHp(): number {
    return this.getAttr(Prop.CREATURE_HP);
  }
  setHp(hp: number): void {
    this.setAttr(Prop.CREATURE_HP, hp);
  }
  getMaxHp(): number {
    return this.getAttr(Prop.CREATURE_MAXHP);
  }
  getHpMax(): number {
    return this.getMaxHp();
  }
  setHpMax(hp: number): void {
    this.setAttr(Prop.CREATURE_MAXHP, hp);
  }
  /** Never above the maximum; below 0 it may fall. */
  addHp(delta: number): void {
    this.setHp(Math.min(this.getHp() + delta, this.getMaxHp()));
  }

  getMana(): number {
    return this.getAttr(Prop.CREATURE_MP);
  }
  setMana(mana: number): void {
    this.setAttr(Prop.CREATURE_MP, mana);
  }
  getMaxMana(): number {
    return this.getAttr(Prop.CREATURE_MAXMP);
  }
  setMaxMana(mana: number): void {
    this.setAttr(Prop.CREATURE_MAXMP, mana);
  }
  addMana(delta: number): void {
    this.setMana(Math.min(this.getMana() + delta, this.getMaxMana()));
  }

  /** Monsters keep something else under the number of the shield: they have none. */
  getShield(): number {
    return this.getAttr(Prop.ACTOR_ShieldVal);
  }
  setShield(shield: number): void {
    this.setAttr(Prop.ACTOR_ShieldVal, shield);
  }

  // Buffs

  updateBuff(entry: BuffEntry): void {
    let buff = this.buffs.find(({ gid }) => gid === entry.idx);
    if (buff) buff.update(entry);
    else {
      buff = new Buff(entry);
      this.buffs.push(buff);
    }
    if (buff.isMockeryBuff()) this.mockeryData = { handler: buff.getGiverHandler() };
  }

  /** What was removed. */
  removeBuff(idx: number): Buff[] {
    const index = this.buffs.findIndex(({ gid }) => gid === idx);
    if (index < 0) return [];
    if (this.buffs[index]!.isMockeryBuff()) this.mockeryData = { handler: null };
    return this.buffs.splice(index, 1);
  }

  getBuff(buffId: number): Buff | undefined {
    return this.buffs.find(({ buffCfg }) => buffCfg?.id === buffId);
  }
  getBuffArray(): Buff[] {
    return this.buffs;
  }
  getBuffsByGroup(group: number): Buff[] {
    return this.buffs.filter(({ buffCfg }) => buffCfg?.group === group);
  }

  // States

  has(state: gameProto.enum_def.EntityState): boolean {
    return this.acModel.getBitStatus(Prop.CREATURE_STATE, state);
  }
  get isAbsorb(): boolean {
    return this.has(State.esAbsorbed);
  }
  get isMockery(): boolean {
    return this.has(State.esStateMockery);
  }
  get isAttachment(): boolean {
    return this.has(State.esStateAttachment);
  }
  get isBeAttached(): boolean {
    return this.has(State.esStateBeAttached);
  }
  get isChangeModel(): boolean {
    return this.has(State.esStateInMonsterState);
  }

  // Mounts

  /** As of the last change of state that was shown. */
  get isRide(): boolean {
    return this.riding;
  }
  setIsRide(): void {
    const before = this.riding;
    this.riding = this.has(State.esStateRide);
    if (before !== this.riding && App.acModel?.handler === this.acModel.handler)
      App.EventManager.emitEvent(GameEvent.RIDE_STATE_CHANGE);
  }
  get rideHorseId(): number {
    return this.getAttr(Prop.RideID);
  }
  get wearHorseId(): number {
    return this.getAttr(Prop.WearRideID);
  }
}
