/*
 * Frames the gallery: a backdrop, a column of side tabs and an empty content node, with tabs and
 * content handed to GalleryView.
 */
import { Picture, Tab } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryView } from '#src/game/modules/gallery/view/GalleryView';

const $ = slots(GalleryView);

/**
 * A label's position is also its index in $.tabs, so inserting one shifts the slots after it. The
 * 17 labels run from y 352 down to -352.
 */
const LABELS = [
  ...['界面 Kit', '文字 Text', '控件', '导航', '物品', '列表', '成长', '战场', '天赋树'],
  ...['人物', '英雄', '商品', '奖励', '地点', '首领', '副本', '结局'],
];

export default prefab(
  <node name="gallery" size={[1366, 768]}>
    <GalleryView />
    <Picture frame="backdrop-window" size={[1366, 768]} />
    {LABELS.map((label, i) => (
      <Tab kind="side" label={label} size={[164, 40]} x={-601} y={352 - i * 44} slot={$.tabs[i]} />
    ))}
    <node name="content" x={84} slot={$.content} />
  </node>,
);
