import { Button, IconButton, ItemCell, Panel, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { AuctionPopupCom } from '#src/game/modules/auction/view/AuctionPopupCom';
import { QualityName } from './info/pieces';

const button = slots(UIButton);
const $ = slots(AuctionPopupCom);
const CAPTIONS = ['出价被超越', '关注道具上架了', '有更好装备上架了'];
const LEFT = [0, 0.5] as const;

/** Something in the auction concerns the player. It takes no room while there is nothing. */
export default prefab(
  <node name="AuctionPopup" size={[300, 60]}>
    <AuctionPopupCom />
    <Layout kind="row" resize="container" />
    <Panel kind="hud" name="body" size={[300, 60]} nodeSlot={$.body}>
      {CAPTIONS.map((text, i) => (
        <Text text={text} look="fieldSmall" color="level" x={-98} y={18} anchor={LEFT} nodeSlot={$.captions[i]!} />
      ))}
      <ItemCell size={46} x={-123} slot={$.itemCell} />
      <QualityName look="fieldSmall" x={-98} maxWidth={108} slot={$.qualityLab} />
      <Button name="goBtn" kind="gold" label="前往" size={[72, 38]} x={74} y={10} slot={$.goBtn} />
      <node name="toggle" size={[156, 24]} x={-20} y={-18}>
        <UIButton buttonType={UIButtonType.CheckBox} scaleMin={1} scaleMax={1} slot={$.toggle} />
        <Picture frame="checkbox" size={[20, 20]} x={-68} />
        <Picture frame="checkbox-on" size={[20, 20]} x={-68} active={false} nodeSlot={button.selectedNode} />
        <Text text="本次登录不再显示" look="fieldSmall" x={-54} anchor={LEFT} />
      </node>
      <IconButton name="close" frame="button-close" size={[34, 34]} x={130} y={10} slot={$.closeBtn} />
    </Panel>
  </node>,
);
