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
/** As high as the title bar of a window, on which it may lie. */
const SIZE = [396, 68] as const;

/** Something in the auction concerns the player. It takes no room while there is nothing. */
export default prefab(
  <node name="AuctionPopup" size={SIZE}>
    <AuctionPopupCom />
    <Layout kind="row" resize="container" />
    <Panel kind="hud" name="body" size={SIZE} nodeSlot={$.body}>
      <ItemCell size={54} x={-167} slot={$.itemCell} />
      {CAPTIONS.map((text, i) => (
        <Text text={text} look="fieldSmall" color="level" x={-134} y={14} anchor={LEFT} nodeSlot={$.captions[i]!} />
      ))}
      <QualityName look="fieldSmall" x={-134} y={-13} maxWidth={132} slot={$.qualityLab} />
      <node name="toggle" size={[100, 48]} x={46}>
        <UIButton buttonType={UIButtonType.CheckBox} scaleMin={1} scaleMax={1} slot={$.toggle} />
        <Picture frame="checkbox" size={[26, 26]} x={-34} />
        <Picture frame="checkbox-on" size={[26, 26]} x={-34} active={false} nodeSlot={button.selectedNode} />
        {['本次登录', '不再显示'].map((text, i) => (
          <Text text={text} look="fieldSmall" x={-16} y={11 - i * 22} anchor={LEFT} />
        ))}
      </node>
      <Button name="goBtn" kind="gold" label="前往" size={[62, 44]} x={132} slot={$.goBtn} />
      <IconButton name="close" frame="button-close" size={[32, 32]} x={180} slot={$.closeBtn} />
    </Panel>
  </node>,
);
