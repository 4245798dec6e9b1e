/*
 * Covers the whole window with a shade, and blocks touches so that nothing beneath reacts while it
 * is up; LoadingHeimu sits on its root.
 */
import { FILL } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab } from '#src/engine/prefab/prefab';
import { Shade } from '#src/game/component/pictures/Shade';
import { LoadingHeimu } from '#src/game/modules/map/view/LoadingHeimu';

export default prefab(
  <node name="LoadingHeimu1" size={[1366, 768]}>
    <LoadingHeimu />
    <Widget margins={FILL} />
    <TouchBlock />
    <Shade />
  </node>,
);
