import { Button, IconButton, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ActivityPopUpView } from '#src/game/modules/shop/view/ActivityPopUpView';
import { FillWindow } from '#src/manager/views/FillWindow';
import { FaceCard, Tick } from '../Activity/offerParts';
import { Figure } from '../hero2/parts';

const $ = slots(ActivityPopUpView);

export default prefab(
  <node name="ActivityPopUpView" size={[1366, 768]}>
    <ActivityPopUpView />
    <node name="blocker">
      <FillWindow />
      <TouchBlock />
    </node>
    <Picture name="band" frame="reward-band" size={[1700, 470]} y={12} />
    <Figure size={2.25} stand={330} light={0xffb880} x={-433} y={-196} slot={$.heroCom} />
    <Picture name="ribbon" frame="ribbon" size={[440, 70]} x={177} y={246}>
      <Text look="title" color={0xffffff} y={4} maxWidth={330} slot={$.titleLab} />
    </Picture>
    <node name="cards" size={[0, 320]} x={177} y={12}>
      <Layout kind="row" gapX={18} resize="container" />
      {[0, 1, 2].map((i) => (
        <FaceCard size={[252, 320]} slot={$.cards[i]!} />
      ))}
    </node>
    <Tick text="今日不再提示" x={-213} y={-280} slot={$.todayShowToggle} />
    <Button name="go" kind="gold" label="前往查看" size={[280, 68]} x={177} y={-280} slot={$.btnGo} />
    <IconButton name="next" frame="button-close" size={[52, 52]} x={557} y={246} slot={$.nextBtn} />
  </node>,
);
