/*
 * Lists the trainings of a kind and tells whether one of them can be raised now. The hero keeps
 * the level of each training in the property that its row names.
 */
import { App } from '../../../App';
import { CFG_Elixir } from '../../autoCFG/ConfigInterface';
import type { AttrEntry } from '../../struct/cells';
import { evaluateAttrs } from '../../struct/formulas';
import { canPay } from '../canPay';
import { CFGFunction } from '../core/CFGFunction';
import { FuncId } from '../core/FuncId';

/** By kind: heroes, pets, gems, artifacts. */
const FUNCTIONS = [FuncId.Hero, FuncId.Pet, FuncId.Baoshi, FuncId.Artifact] as const;

/** The trainings of heroes, pets, gems and artifacts: four of each kind. */
export class CFG_ElixirEx extends CFG_Elixir {
  static getListByType(kind: number): readonly CFG_ElixirEx[] {
    return CFG_ElixirEx.getList().filter(({ type }) => type === kind);
  }

  getAttrTransformByLevel(level: number | null, placeholder = '#'): AttrEntry[] {
    return evaluateAttrs(this.attr, { method: 'getAttrTransformByLevel', level, placeholder });
  }

  static checkRedPointByTypeAndId(kind: number, place: number): boolean {
    // `place` is the position among the rows of this kind in table order, from 0, and not an id.
    const row = CFG_ElixirEx.getListByType(kind)[place];
    const hero = App.acModel;
    if (!row || !hero || !CFGFunction.isOpen(FUNCTIONS[kind] ?? 0)) return false;
    // At `max_lv` the answer is no, whatever the player could pay.
    return hero.getPropValueAsNumber(row.prop_id) < row.max_lv && canPay(row.consume);
  }
}
