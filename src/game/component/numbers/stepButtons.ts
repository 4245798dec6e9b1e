/*
 * Gives the step buttons the picture for being able or unable to act, from the value and its
 * limits. With the value 1 in a range of 1 to 100, the two lowering buttons get their second
 * picture and the two raising ones their first. Clicks aren't blocked here, and a missing button
 * is skipped.
 */
import { Bundles } from '../../utils/Bundles';
import type { UIButton } from '../buttons/UIButton';
import { ResSprite } from '../pictures/ResSprite';

/** The buttons of a stepper, each with its pictures while it can act and while it can't. */
const PICTURES = {
  maxBtn: ['btn_sc_007', 'btn_sc_008'],
  minBtn: ['btn_sc_005', 'btn_sc_006'],
  minusBtn: ['btn_sc_001', 'btn_sc_002'],
  addBtn: ['btn_sc_003', 'btn_sc_004'],
} as const;

type StepButtons = { readonly [Name in keyof typeof PICTURES]: UIButton | null };

export function showStepButtons(buttons: StepButtons, value: number, min: number, max: number): void {
  const [canSink, canRise] = [value > min, value < max];
  const canAct = { maxBtn: canRise, addBtn: canRise, minBtn: canSink, minusBtn: canSink };
  for (const name of Object.keys(PICTURES) as (keyof typeof PICTURES)[])
    buttons[name]?.getComponent(ResSprite)?.setSpriteFrame(`${Bundles.SHOP}shop`, PICTURES[name][canAct[name] ? 0 : 1]);
}
