/*
 * Tells chests from other units and says when a run is complete; a chest is a monster unit whose
 * config has the race of static objects.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { Monster } from '../../../unit/actor/monster/Monster';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';

const { enStaticObject } = gameProto.enum_def.EntityType;
/** Of the progress of a run. */
const WHOLE = 10_000;

/**
 * The type check comes first, since other units' data needn't have a monster config; without a
 * config it is no chest.
 */
export const isChest = ({ data }: Unit): boolean =>
  data instanceof VoMonster && data.cfgMonster?.race === enStaticObject;
/** From 1. */
export const indexOf = ({ data }: Unit): number => (data as VoMonster).getAttr(Prop.MONSTER_Idx);
export function hideGlow(chest: Unit): void {
  if (chest instanceof Monster) chest.setSecretBoxIsOpen(true);
}

/**
 * Progress counts up to 10000: at 9999 a run is complete only if it is already over.
 */
export const isRunComplete = (): boolean => BoxBagMgr.instance.isOver || BoxBagMgr.instance.progress >= WHOLE;
