/*
 * Makes the texts that fly up in a fight, in two families: numbers that rise beside a unit, and
 * strong blows or words that rise over its name. Every clip moves a child called text, so the
 * prefabs here must keep a child of that name. None of the clips plays on load; they wait to be
 * started, by the names right, left and over. The two families of labels are wired to
 * HpChangeLabel and CommonIconLabelComp.
 */
import { Picture } from '#kit';
import { Animation, type AnimationClip, type Key } from '#src/engine/components/Animation';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { CommonIconLabelComp } from '#src/game/modules/commonComp/notices/CommonIconLabelComp';
import { HpChangeLabel } from '#src/game/modules/fight/common/texts/HpChangeLabel';

/**
 * A plain number fills just hp, while a strong blow fills damageType as well.
 */
const $ = slots(HpChangeLabel);
/**
 * Gains fill the label alone; words fill the icon too.
 */
const line = slots(CommonIconLabelComp);

/**
 * A key is a time in seconds, a value and, if wanted, the easing for the way to the next key.
 */
type Pop = readonly Key[];
/**
 * Grows from half size to 1.2 and settles at 1 after 0.17 seconds, long before the number begins
 * to fade at 0.52.
 */
const POP: Pop = [
  [0, 0.5, 'cubicOut'],
  [0.085, 1.2],
  [0.17, 1],
];
/**
 * Overshoots further, to 1.45, and settles at 0.2 seconds. That is well within the 0.35 seconds
 * for which the text stands still, so the pop and the rise don't blur into each other.
 */
const STRONG_POP: Pop = [
  [0, 0.5, 'cubicOut'],
  [0.1, 1.45],
  [0.2, 1],
];
/** Beside the unit, so that its face stays free. */
const BESIDE = 95;
/**
 * Reached at 0.75 seconds, the same moment the number has faded out, so it is never seen standing
 * at the top.
 */
const RISE = 65;

/** Pops up beside the unit and rises more and more slowly. */
const beside = (name: string, x: number): AnimationClip => ({
  name,
  seconds: 0.75,
  tracks: {
    text: {
      x: [[0, x]],
      y: [
        [0, 0, 'cubicOut'],
        [0.75, RISE],
      ],
      scale: POP,
      opacity: [
        [0, 255],
        [0.52, 255],
        [0.75, 0],
      ],
    },
  },
});
/**
 * Both directions are given to one Animation, so whoever plays it picks a side by name. A negative
 * x mirrors the clip; the rise is the same.
 */
const SIDES = [beside('right', BESIDE), beside('left', -BESIDE)];

/** Over the name. It stands still for a moment. */
const over = (from: number): AnimationClip => ({
  name: 'over',
  seconds: 1,
  tracks: {
    text: {
      y: [
        [0, from],
        [0.35, from, 'cubicOut'],
        [1, from + 42],
      ],
      scale: STRONG_POP,
      opacity: [
        [0, 255],
        [0.8, 255],
        [1, 0],
      ],
    },
  },
});
/**
 * Shared by the strong blows. The text stands at 78 until 0.35 seconds, then rises to 120 by the
 * end of the first second and fades during the last 0.2. Words build a clip of their own from
 * their starting height, under the same name.
 */
const OVER = over(78);

/** A number beside whom it concerns. */
export const number: Prefab = prefab(
  <node name="HpChangeNode">
    <HpChangeLabel />
    <Animation clips={SIDES} playsOnLoad={false} />
    <node name="text" color={0xffffff}>
      <Label style={{ size: 30 }} slot={$.hp} />
    </node>
  </node>,
);

/** A strong blow: what it was, and how hard. */
export const strong = (hasPlate = false): Prefab =>
  prefab(
    <node name="typeHpChangeNode">
      <HpChangeLabel />
      <Animation clips={[OVER]} playsOnLoad={false} />
      <node name="text">
        {hasPlate ? <Picture frame="badge-plate" size={[220, 52]} /> : null}
        <node name="word" color={0xffffff}>
          <Label style={{ size: 36 }} slot={$.damageType} />
        </node>
        <node name="number" color={0xffffff}>
          <Label style={{ size: 48 }} slot={$.hp} />
        </node>
      </node>
    </node>,
  );

/** What somebody gains: health, or experience. */
export const gain = (name: string, color: number, rim: number): Prefab =>
  prefab(
    <node name={name}>
      <CommonIconLabelComp />
      <Animation clips={SIDES} playsOnLoad={false} />
      <node name="text" color={color}>
        <Label style={{ size: 30, outline: [3, rim] }} slot={line.label} />
      </node>
    </node>,
  );

/** Words over the head, with the picture of a buff. */
export const words = (name: string, from = 60): Prefab =>
  prefab(
    <node name={name}>
      <CommonIconLabelComp />
      <Animation clips={[over(from)]} playsOnLoad={false} />
      <node name="text" size={[0, 36]}>
        <Layout kind="row" gapX={4} resize="container" />
        <node name="icon" size={[34, 34]}>
          <Sprite size="custom" slot={line.icon} />
          <ResSprite />
        </node>
        <node name="words" color={0xffffff}>
          <Label style={{ size: 32, outline: [3, 0x2a2140] }} slot={line.label} />
        </node>
      </node>
    </node>,
  );
