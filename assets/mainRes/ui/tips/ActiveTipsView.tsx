/*
 * Builds a prompt about one item: its cell, a rich text below it and a row of buttons at the foot.
 * Title, panel, item, text and buttons are slotted into ActiveTipsView.
 */
import { Button, Dialog, FILL, ItemCell, Rich } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ActiveTipsView } from '#src/game/modules/msgBox/view/ActiveTipsView';

const $ = slots(ActiveTipsView);

/**
 * The ok and ads buttons have the same x and y, so they are alternatives: with both active, ads
 * would cover ok.
 */
export default prefab(
  <node name="ActiveTipsView" size={[1366, 768]}>
    <ActiveTipsView />
    <Widget margins={FILL} />
    <Dialog
      title="提示"
      size={[560, 380]}
      titleSlot={$.titleLab}
      nodeSlot={$.panel}
      foot={[
        <Button name="cancel" label="取消" x={-110} y={48} slot={$.cancleBtn} />,
        <Button name="ok" kind="gold" label="前往激活" x={110} y={48} slot={$.okBtn} />,
        <Button name="ads" kind="gold" label="广告获取" x={110} y={48} slot={$.btnAds} />,
      ]}
    >
      <ItemCell y={64} slot={$.item} />
      <Rich size={22} maxWidth={480} lineHeight={30} align="center" y={-24} slot={$.content} />
    </Dialog>
  </node>,
);
