import type { Point } from '../../../engine/node/space';

/** Keys of the numeric keypad. */
export enum CalculatorAction {
  ADD_DIGIT = 'add_digit',
  CLEAR = 'clear',
  BACKSPACE = 'backspace',
  CONFIRM = 'confirm',
  CANCEL = 'cancel',
}

export type CalculatorKey =
  | { readonly action: CalculatorAction.ADD_DIGIT; readonly digit: number; readonly isAuction: boolean }
  | { readonly action: Exclude<CalculatorAction, CalculatorAction.ADD_DIGIT> };

/** With what the keypad is opened. */
export interface CalculatorData {
  /** In the world. */
  readonly position: Point;
  readonly margin: number;
  readonly isAuction: boolean;
  /** Beside the place instead of above or below it. */
  readonly isLRType: boolean;
  readonly onAction: (key: CalculatorKey) => void;
}
