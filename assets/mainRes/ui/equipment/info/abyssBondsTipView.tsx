/*
 * Lays out a tip with an icon and title, then two headed lists, one of steps and one of rows. The
 * view gets a prefab for each kind of entry and the nodes that hold them, which start at height 0.
 * Their column layouts stretch them, and the panel's own column follows, so nothing here needs a
 * fixed height for the lists.
 */
import { CloseArea, Heading, PathPicture, Picture, Rich } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssBondsTipView } from '#src/game/modules/boxBag/view/tips/AbyssBondsTipView';
import { bondStep, tipRow } from '../../boxBag/tips';
import { INNER, LEFT, TipPanel, WIDTH } from './pieces';

const $ = slots(AbyssBondsTipView);

/**
 * The headings have a Rich laid over them at LEFT + 36, so the view can set their wording through
 * stepsLab and weaponLab. In the head the hexagon ends at -118 + 36 = -82 and the title starts at
 * -156 + 88 = -68, 14 further on.
 */
export default prefab(
  <node name="abyssBondsTipView" size={[1366, 768]}>
    <AbyssBondsTipView rowPrefab={tipRow} stepPrefab={bondStep} />
    <CloseArea />
    <TipPanel slot={$.panel}>
      <node name="head" size={[WIDTH, 92]}>
        <Picture frame="cell-hex" size={[72, 78]} x={LEFT + 38} y={-4} />
        <PathPicture size={[44, 44]} x={LEFT + 38} y={-4} slot={$.icon} />
        <node name="title" x={LEFT + 88} y={-4} anchor={[0, 0.5]}>
          <Label style={{ size: 28, face: 'title', outline: [2.5, 0x23110c] }} slot={$.titleLab} />
        </node>
      </node>
      <node name="heading" size={[INNER, 38]}>
        <Heading text="" width={INNER} x={LEFT} />
        <Rich look="heading" color="heading" x={LEFT + 36} y={1} anchor={[0, 0.5]} slot={$.stepsLab} />
      </node>
      <node name="steps" size={[INNER, 0]} slot={$.steps}>
        <Layout kind="column" resize="container" gapY={6} />
      </node>
      <node name="heading" size={[INNER, 38]}>
        <Heading text="" width={INNER} x={LEFT} />
        <Rich look="heading" color="heading" x={LEFT + 36} y={1} anchor={[0, 0.5]} slot={$.weaponLab} />
      </node>
      <node name="rows" size={[INNER, 0]} slot={$.rows}>
        <Layout kind="column" resize="container" gapY={6} />
      </node>
    </TipPanel>
  </node>,
);
