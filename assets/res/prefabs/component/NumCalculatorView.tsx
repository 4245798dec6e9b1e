/*
 * Lays out a number pad in a tip panel: digits on the left, clear and back beside the zero, cancel
 * and a tall confirm key on the right.
 */
import { Button, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { NumCalculatorView } from '#src/game/component/numbers/NumCalculatorView';

/**
 * Digit keys land in the digits slot under their own value, so the order of drawing does not
 * matter.
 */
const $ = slots(NumCalculatorView);

const KEY = 74;
const HEIGHT = 56;
const GAP = 8;

/** Keys by their place on a grid of four columns. */
const KEYS = [
  ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map((digit) => [(digit - 1) % 3, Math.floor((digit - 1) / 3), `${digit}`] as const),
  [1, 3, '0'] as const,
];
/**
 * Turns a grid cell into a position around the panel's middle, rows counted from the top. Digit 5
 * sits at column 1, row 1, so x is -41 and y is 32.
 */
const at = (column: number, row: number) => ({
  x: (column - 1.5) * (KEY + GAP),
  y: (1.5 - row) * (HEIGHT + GAP),
  size: [KEY, HEIGHT] as const,
});

/**
 * The confirm key's size comes after the spread to override it: 184 high around row 2, it covers
 * rows 1 to 3.
 */
export default prefab(
  <node name="NumCalculatorView" size={[1366, 768]}>
    <NumCalculatorView />
    <BaseTip />
    <Panel kind="tip" size={[358, 286]} nodeSlot={$.calNode}>
      {[
        ...KEYS.map(([column, row, digit]) => (
          <Button name={`btn${digit}`} label={digit} {...at(column, row)} slot={$.digits[Number(digit)]} />
        )),
        <Button name="btnClear" label="清空" {...at(0, 3)} slot={$.btnClear} />,
        <Button name="btnBack" label="退格" {...at(2, 3)} slot={$.btnBack} />,
        <Button name="btnCancel" label="取消" {...at(3, 0)} slot={$.btnCancel} />,
        <Button
          name="btnConfirm"
          kind="gold"
          label="确认"
          {...at(3, 2)}
          size={[KEY, 3 * HEIGHT + 2 * GAP]}
          slot={$.btnConfirm}
        />,
      ]}
    </Panel>
  </node>,
);
