import { FILL, Picture, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Skeleton } from '#src/engine/components/Skeleton';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { LoadingView } from '#src/game/modules/login/view/LoadingView';
import { FillWindow } from '#src/manager/FillWindow';

const $ = slots(LoadingView);
const WIDTH = 1080;

export default prefab(
  <node name="loading" size={[1366, 768]}>
    <LoadingView />
    <Widget margins={FILL} />
    <TouchBlock />
    <Picture frame="backdrop-title" size={[1366, 768]}>
      <FillWindow scales />
    </Picture>
    <Picture frame="logo" size={[310, 125]}>
      <Widget margins={{ left: 36, top: 14 }} />
    </Picture>
    <node name="gate" x={470} y={-250} scale={1.15}>
      <Skeleton path="mapThing/npc/model/sungate/ske" animation="animation" />
    </node>
    <Picture name="pb" frame="bar-track" size={[WIDTH, 24]} y={-318}>
      <node size={[WIDTH - 4, 20]}>
        <ProgressBar value={0} slot={$.bar} />
        <Picture name="bar" frame="bar-gold" size={[WIDTH - 4, 20]} x={2 - WIDTH / 2} anchor={[0, 0.5]} />
      </node>
      <Picture name="star" frame="marker-lamp" size={[68, 68]} nodeSlot={$.star} />
      <Text name="lblProgress2" look="heading" color="name" slot={$.percent} />
    </Picture>
    <Picture frame="tag-ribbon" size={[58, 26]} x={-159} y={-358}>
      <Text text="提示" look="fieldSmall" color="name" x={-4} />
    </Picture>
    <Text text="点击主界面左上角可以打开设置界面" look="field" color="name" x={-115} y={-358} anchor={[0, 0.5]} />
  </node>,
);
