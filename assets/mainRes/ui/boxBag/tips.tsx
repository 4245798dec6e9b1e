/*
 * Builds two kinds of rows for tips: a thing with its value or owner, and a step of a bond. Each
 * row carries its own component, to which its texts and pictures are bound, so a list can fill the
 * rows one by one. Positions are reckoned from the edges as plus or minus INNER / 2, which keeps
 * the margins when INNER changes.
 */
import { CornerTag, LOOKS, PathPicture, Picture, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { AbyssTipRow } from '#src/game/modules/boxBag/view/tips/AbyssTipRow';
import { BondStepRow } from '#src/game/modules/boxBag/view/tips/BondStepRow';
import { INNER } from '../equipment/info/pieces';

const row = slots(AbyssTipRow);
const step = slots(BondStepRow);
const LEFT = [0, 0.5] as const;
/**
 * Values at the right end there, 12 before the edge, and grow towards the name.
 */
const RIGHT = [1, 0.5] as const;

/** A thing with its name, and what it does or whose it is. */
export const tipRow = prefab(
  <Picture name="row" frame="row" size={[INNER, 50]}>
    <AbyssTipRow />
    <PathPicture name="icon" size={[42, 42]} x={28 - INNER / 2} slot={row.icon} />
    <node name="name" x={58 - INNER / 2} anchor={LEFT}>
      <Label style={LOOKS.field} maxWidth={150} />
      <QualityLabel slot={row.nameLab} />
    </node>
    <Rich look="field" color="name" x={INNER / 2 - 12} anchor={RIGHT} slot={row.valueLab} />
    <CornerTag text="主角武器" size={[92, 26]} x={INNER / 2 - 48} nodeSlot={row.own} />
  </Picture>,
);

/**
 * Tick and lock share one place, 22 from the left edge, and both are in the tree, so BondStepRow
 * has to choose between them. The name starts at 92 and may take 130, which ends it at 222 from
 * that edge, before the value.
 */
export const bondStep = prefab(
  <node name="step" size={[INNER, 46]}>
    <BondStepRow />
    <node name="face" size={[INNER, 46]}>
      <Sprite picture="ui/common/common/row" slot={step.face} />
    </node>
    <Picture frame="mark-check" size={[22, 19]} x={22 - INNER / 2} nodeSlot={step.tick} />
    <Picture frame="mark-lock" size={[18, 20]} x={22 - INNER / 2} nodeSlot={step.lock} />
    <Text look="field" color="name" x={44 - INNER / 2} anchor={LEFT} slot={step.countLab} />
    <Text look="field" color="body" x={92 - INNER / 2} anchor={LEFT} maxWidth={130} slot={step.nameLab} />
    <Text look="field" color="gain" x={INNER / 2 - 12} anchor={RIGHT} slot={step.valueLab} />
  </node>,
);
