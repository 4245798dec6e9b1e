import { Picture, Tab } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryView } from '#src/game/modules/gallery/view/GalleryView';

const $ = slots(GalleryView);

export default prefab(
  <node name="gallery" size={[1366, 768]}>
    <GalleryView />
    <Picture frame="backdrop-window" size={[1366, 768]} />
    {['界面 Kit', '文字 Text', '控件', '导航', '物品', '列表', '成长', '战场', '天赋树'].map((label, i) => (
      <Tab kind="side" label={label} x={-601} y={320 - i * 80} slot={$.tabs[i]} />
    ))}
    <node name="content" x={84} slot={$.content} />
  </node>,
);
