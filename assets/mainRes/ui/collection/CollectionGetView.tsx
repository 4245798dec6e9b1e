/*
 * Shows a newly gained collection piece: its picture with light behind it, then name, attributes,
 * selling price and a closing line. CollectionGetView fills the slots.
 */
import { Cost, Light, OpenBand, PathPicture, Rich, Struck, TapArea, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionGetView } from '#src/game/modules/collection/view/CollectionGetView';

const $ = slots(CollectionGetView);

/**
 * The tap area comes first and so lies under everything else. The price caption ends at x -4
 * whatever its length, so it can't run into the amount beside it.
 */
export default prefab(
  <node name="collectionGetView" size={[1366, 768]}>
    <CollectionGetView />
    <TapArea slot={$.btn_closeBg} />
    <OpenBand top={-4} height={232} title="获得新藏品" />
    <Light size={380} y={150} slot={$.light} />
    <Struck size={200} y={150} slot={$.flash}>
      <PathPicture name="picture" size={[200, 200]} slot={$.icon} />
    </Struck>
    <Text look="title" color={0xffffff} y={-66} slot={$.nameLab} />
    <Rich y={-108} slot={$.attrTipsLab} />
    <Text text="[撤离售价]：" color="level" x={-4} y={-146} anchor={[1, 0.5]} />
    <Cost x={92} y={-146} slot={$.asset} />
    <Rich look="small" y={-190} slot={$.lab} />
  </node>,
);
