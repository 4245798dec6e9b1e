import { CloseArea, Heading, PathPicture, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssBondsTipView } from '#src/game/modules/boxBag/view/tips/AbyssBondsTipView';
import { BondStep, tipRow } from '../../boxBag/tips';
import { INNER, LEFT, TipPanel, WIDTH } from './pieces';

const $ = slots(AbyssBondsTipView);

export default prefab(
  <node name="abyssBondsTipView" size={[1366, 768]}>
    <AbyssBondsTipView rowPrefab={tipRow} />
    <CloseArea />
    <TipPanel slot={$.panel}>
      <node name="head" size={[WIDTH, 92]}>
        <Picture frame="cell-hex" size={[72, 78]} x={LEFT + 38} y={-4} />
        <PathPicture size={[44, 44]} x={LEFT + 38} y={-4} slot={$.icon} />
        <Text look="title" color={0xffffff} x={LEFT + 88} y={-4} anchor={[0, 0.5]} slot={$.titleLab} />
      </node>
      <node name="heading" size={[INNER, 38]}>
        <Heading text="" width={INNER} x={LEFT} slot={$.stepsLab} />
      </node>
      {[0, 1, 2].map((i) => (
        <BondStep slot={$.steps[i]!} />
      ))}
      <node name="heading" size={[INNER, 38]}>
        <Heading text="" width={INNER} x={LEFT} slot={$.weaponLab} />
      </node>
      <node name="rows" size={[INNER, 0]} slot={$.rows}>
        <Layout kind="column" resize="container" gapY={6} />
      </node>
    </TipPanel>
  </node>,
);
