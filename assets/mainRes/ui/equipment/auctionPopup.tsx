import { Button, IconButton, ItemCell, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { AuctionPopupCom } from '#src/game/modules/equipment/view/AuctionPopupCom';
import { QualityName } from './info/pieces';

const button = slots(UIButton);
const $ = slots(AuctionPopupCom);
const CAPTIONS = ['出价被超越', '关注道具上架了', '有更好装备上架了'];

/** Something in the auction concerns the player. */
export default prefab(
  <node name="AuctionPopup" size={[264, 144]}>
    <AuctionPopupCom />
    <Panel kind="hud" name="body" size={[264, 144]} nodeSlot={$.body}>
      {CAPTIONS.map((text, i) => (
        <Text text={text} look="field" color="level" y={54} nodeSlot={$.captions[i]!} />
      ))}
      <ItemCell size={64} x={-90} y={4} slot={$.itemCell} />
      <QualityName look="field" x={-46} y={24} maxWidth={160} slot={$.qualityLab} />
      <Button name="goBtn" kind="gold" label="前往" size={[128, 44]} x={30} y={-12} slot={$.goBtn} />
      <node name="toggle" size={[210, 34]} y={-52}>
        <UIButton buttonType={UIButtonType.CheckBox} scaleMin={1} scaleMax={1} slot={$.toggle} />
        <Picture frame="checkbox" size={[26, 26]} x={-88} />
        <Picture frame="checkbox-on" size={[26, 26]} x={-88} active={false} nodeSlot={button.selectedNode} />
        <Text text="本次登录不再显示" look="fieldSmall" x={-68} anchor={[0, 0.5]} />
      </node>
      <IconButton name="close" frame="button-close" size={[34, 34]} x={126} y={66} slot={$.closeBtn} />
    </Panel>
  </node>,
);
