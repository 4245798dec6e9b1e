import { Cost, PathPicture, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CollectionGetView } from '#src/game/modules/collection/view/CollectionGetView';
import { Flash } from '#src/game/modules/commonComp/Flash';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(CollectionGetView);

export default prefab(
  <node name="collectionGetView" size={[1366, 768]}>
    <CollectionGetView />
    <node name="btn_closeBg">
      <FillWindow />
      <UIButton scaleMin={1} scaleMax={1} slot={$.btn_closeBg} />
    </node>
    <Picture frame="lamp-rays" size={[620, 620]} y={150} opacity={150} />
    <Picture frame="lamp-glow" size={[460, 460]} y={150} />
    <PathPicture name="picture" size={[200, 200]} y={150} slot={$.icon} />
    <Picture name="flash" frame="lamp-glow" size={[420, 420]} y={150} active={false}>
      <Flash growth={1.6} slot={$.flash} />
    </Picture>
    <Picture frame="reward-band" size={[1366, 230]} y={-120} />
    <Picture frame="title-crest" size={[320, 56]} y={-4}>
      <Text text="获得新藏品" look="title" color={0xffffff} />
    </Picture>
    <Text look="title" color={0xffffff} y={-66} slot={$.nameLab} />
    <Rich y={-108} slot={$.attrTipsLab} />
    <Text text="[撤离售价]：" color="level" x={-4} y={-146} anchor={[1, 0.5]} />
    <Cost x={92} y={-146} slot={$.asset} />
    <Rich look="small" y={-190} slot={$.lab} />
  </node>,
);
