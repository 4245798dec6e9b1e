/*
 * Turns a hero's talent level and the records of his collectibles into attribute lists, which
 * `strength.ts` takes in as sources through `treasures`. The tables are indexed once at loading,
 * while the hero's own state is read anew at each call, so nothing here has to be refreshed after
 * he learns something.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrList } from '../../../src/config/struct/cells';
import { evaluateAttrs } from '../../../src/config/struct/formulas';
import { collectibles } from '../../tables/growth/collectibles';
import { talents } from '../../tables/growth/talents';
import { rowsOf } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { giving } from './growth';
import { rowsOfKind } from './records';
import type { Source } from './strength';

// What a hero has learned and collected.

const { ADT_CollectionData } = gameProto.enum_def.ActorDataType;

const TALENTS = rowsOf(talents, 'CFG_TalentLevel');
const COLLECTIBLES = new Map(rowsOf(collectibles, 'CFG_CollectionItems').map((row) => [row.id, row]));
const CURVES = new Map(rowsOf(collectibles, 'CFG_CollectionLvLib').map((row) => [row.id, row]));
const STARS = rowsOf(collectibles, 'CFG_CollectionStar');

export const starRow = (collectible: number, star: number) =>
  STARS.find(({ id, lv }) => id === collectible && lv === star);
/**
 * A collectible without a row falls back to curve id 0 instead of throwing.
 */
export const curveOf = (collectible: number) => CURVES.get(COLLECTIBLES.get(collectible)?.lv_lib ?? 0);

/** Steps are learned in the order of their ids. */
export const learntAttributes = ({ properties }: Actor): AttrList => {
  const level = properties.get(Prop.TalentLv) ?? 0;
  // Steps add up and don't replace each other: level 3 gives the attributes of all rows with ids
  // up to 3.
  return TALENTS.flatMap(({ id, attr }) => (id <= level ? attr : []));
};

/**
 * `val` is one behind the `lv` of its star row, so a record with val 0 already gets the row of lv
 * 1. Without a matching row it adds nothing.
 */
const starAttributes = (actor: Actor): AttrList =>
  rowsOfKind(actor, ADT_CollectionData).flatMap(({ id, val }) => starRow(id, val + 1)?.attr ?? []);
const levelAttributes = (actor: Actor): AttrList =>
  rowsOfKind(actor, ADT_CollectionData).flatMap(({ id, lv: level }) =>
    evaluateAttrs(curveOf(id)?.attr, { method: 'collectibles', level, zeroAtZero: true }),
  );

export const treasures: readonly Source[] = [
  giving('talent', learntAttributes),
  giving('collectionStar', starAttributes),
  giving('collectionLevel', levelAttributes),
];
