import { Cost, Crest, PathPicture, Picture, Rich, Struck, TapArea, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionGetView } from '#src/game/modules/collection/view/CollectionGetView';

const $ = slots(CollectionGetView);

export default prefab(
  <node name="collectionGetView" size={[1366, 768]}>
    <CollectionGetView />
    <TapArea slot={$.btn_closeBg} />
    <Picture frame="lamp-rays" size={[620, 620]} y={150} opacity={150} />
    <Picture frame="lamp-glow" size={[460, 460]} y={150} />
    <Struck size={200} y={150} slot={$.flash}>
      <PathPicture name="picture" size={[200, 200]} slot={$.icon} />
    </Struck>
    <Picture frame="reward-band" size={[1366, 230]} y={-120} />
    <Crest text="获得新藏品" y={-4} />
    <Text look="title" color={0xffffff} y={-66} slot={$.nameLab} />
    <Rich y={-108} slot={$.attrTipsLab} />
    <Text text="[撤离售价]：" color="level" x={-4} y={-146} anchor={[1, 0.5]} />
    <Cost x={92} y={-146} slot={$.asset} />
    <Rich look="small" y={-190} slot={$.lab} />
  </node>,
);
