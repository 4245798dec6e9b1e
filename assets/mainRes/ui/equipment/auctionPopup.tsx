/*
 * Builds a small notice with an item, a caption, a checkbox, a close button and a button to go
 * there. The root's column layout takes its size from the body, so it is by switching the body off
 * that the room is given back.
 */
import { Button, IconButton, ItemCell, Panel, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { AuctionPopupCom } from '#src/game/modules/auction/view/AuctionPopupCom';
import { QualityName } from './info/pieces';

const button = slots(UIButton);
const $ = slots(AuctionPopupCom);
/**
 * All three stand in the same place, so they overlap unless one is shown at a time. Index i here
 * is index i in the view's captions, so the order must agree with the view.
 */
const CAPTIONS = ['出价被超越', '关注道具上架了', '有更好装备上架了'];
const LEFT = [0, 0.5] as const;
/**
 * Root and body share this size. The checkbox row ends at -52 + 92 = 40 and the go button starts
 * at 96 - 47 = 49, which leaves 9 between them.
 */
const SIZE = [300, 92] as const;

/** Something in the auction concerns the player. It takes no room while there is nothing. */
export default prefab(
  <node name="AuctionPopup" size={SIZE}>
    <AuctionPopupCom />
    <Layout kind="column" resize="container" />
    <Panel kind="hud" name="body" size={SIZE} nodeSlot={$.body}>
      <ItemCell size={42} x={-121} y={21} slot={$.itemCell} />
      {CAPTIONS.map((text, i) => (
        <Text text={text} look="small" color="level" x={-90} y={32} anchor={LEFT} nodeSlot={$.captions[i]!} />
      ))}
      <QualityName look="small" x={-90} y={10} maxWidth={180} slot={$.qualityLab} />
      <IconButton name="close" frame="button-close" size={[34, 34]} x={130} y={25} slot={$.closeBtn} />
      <node name="toggle" size={[184, 44]} x={-52} y={-23}>
        <UIButton buttonType={UIButtonType.CheckBox} scaleMin={1} scaleMax={1} slot={$.toggle} />
        <Picture frame="checkbox" size={[26, 26]} x={-77} />
        <Picture frame="checkbox-on" size={[26, 26]} x={-77} active={false} nodeSlot={button.selectedNode} />
        <Text text="本次登录不再显示" look="fieldSmall" x={-58} anchor={LEFT} />
      </node>
      <Button name="goBtn" kind="gold" label="前往" size={[94, 44]} x={96} y={-23} slot={$.goBtn} />
    </Panel>
  </node>,
);
