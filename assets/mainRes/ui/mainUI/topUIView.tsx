import { FILL } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab } from '#src/engine/prefab/prefab';
import { FillWindow } from '#src/manager/views/FillWindow';
import auctionPopup from '../equipment/auctionPopup';
import quickWear from '../equipment/quickWear';

/** Over all screens: tips and what celebrates. */
export default prefab(
  <node name="topUIView" size={[1366, 768]}>
    <FillWindow />
    <node name="quickWearNode" size={[264, 116]}>
      <Widget margins={{ centerX: 232, bottom: 148 }} />
      {quickWear.tree}
    </node>
    <node name="auctionPopupNode" size={[264, 144]}>
      <Widget margins={{ centerX: -232, bottom: 148 }} />
      {auctionPopup.tree}
    </node>
    <node name="tips" size={[1366, 768]}>
      <Widget margins={FILL} />
    </node>
  </node>,
);
