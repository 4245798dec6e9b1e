import { Bar, Heading, Panel, Picture, Text } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { prefab } from '#src/engine/prefab/prefab';
import { GalleryField } from '#src/game/modules/gallery/view/GalleryField';

export default prefab(
  <node name="gallery" size={[1366, 768]}>
    <Picture frame="ui/common/common/backdrop-window" size={[1366, 768]} />
    <Panel kind="window" size={[660, 360]} x={-340} y={190}>
      <Heading text="文字 Text" x={-310} y={150} />
      <Text text="裂谷深处的呼声" look="windowTitle" color={0xffffff} x={-300} y={105} anchor={[0, 0.5]} />
      <Text text="按钮与页签 24 · Confirm" look="itemName" color="name" x={-300} y={60} anchor={[0, 0.5]} />
      <Text
        text="正文 20:击败巨像后领取奖励,并在天黑之前回到营地。 Defeat the colossus and come back to the camp before night."
        wrap={300}
        x={-300}
        y={38}
        anchor={[0, 1]}
      />
      <node x={20} y={60} anchor={[0, 1]} color={0xd3d8de}>
        <RichText
          maxWidth={290}
          string={
            '获得 <color=#fe7d23>[裂风战斧]</color> × <size=26>3</size>，<u>点此查看</u>。<br/><outline color=black width=2><color=#30e57c>+1520</color></outline> <b>粗体</b> a < b &amp; c'
          }
        />
      </node>
    </Panel>
    <Panel kind="window" size={[660, 360]} x={340} y={190}>
      <Heading text="进度 Bars" x={-310} y={150} />
      <Bar color="gold" width={300} value={0.62} text="12,800/20,000" x={-150} y={105} />
      <Bar color="red" width={300} value={0.4} text="生命" x={-150} y={70} />
      <Bar color="blue" width={300} value={0.8} text="法力" x={-150} y={35} />
    </Panel>
    <Panel kind="window" size={[1340, 340]} y={-190}>
      <node size={[1300, 300]}>
        <GalleryField />
      </node>
    </Panel>
  </node>,
);
