/*
 * Lays out the dialog for putting an item up for auction: the item with a recommended price, a
 * choice of two currencies, and steppers for the starting and the buyout price. The title comes
 * through a slot instead of being fixed text. Prices of the last launch stand at the bottom in one
 * node, so the view can show or hide them together.
 */
import { Button, Cost, Dialog, ItemCell, Panel, Picture, Stepper, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { AuctionLaunchTipView } from '#src/game/modules/auction/view/AuctionLaunchTipView';
import { QualityName } from '../equipment/info/pieces';

const $ = slots(AuctionLaunchTipView);
/**
 * Shared by both currency buttons: within each, they tie the plain picture, the selected picture
 * and the caption to that button. The selected picture starts inactive, so a chip looks unselected
 * at first.
 */
const button = slots(UIButton);
const CHIP = [236, 50] as const;
/**
 * The order is a contract with the view: entry 0 belongs to moneyBtns[0] and entry 1 to
 * moneyBtns[1]. They stand at -124 and -124 + 248 = 124, which leaves 12 between chips 236 wide. A
 * third entry would need a third slot and new positions.
 */
const CURRENCIES = [
  ['星币拍卖', 'currency-star'],
  ['钻石拍卖', 'currency-diamond'],
] as const;

export default prefab(
  <node name="AuctionLaunchTipView" size={[1366, 768]}>
    <AuctionLaunchTipView />
    <Dialog
      size={[580, 600]}
      titleSlot={$.titleLab}
      foot={[
        <Button label="取消" x={-110} y={54} slot={$.cancelBtn} />,
        <Button kind="gold" label="上架" x={110} y={54} slot={$.launchBtn} />,
      ]}
    >
      <ItemCell size={104} x={-194} y={168} slot={$.item} />
      <QualityName x={-120} y={192} maxWidth={380} slot={$.qualityLabel} />
      <Text text="推荐价格：" look="small" color="note" x={-120} y={146} anchor={[0, 0.5]} />
      <Cost x={72} y={146} slot={$.tjLab} />
      <node name="currencies" y={74}>
        {CURRENCIES.map(([text, icon], i) => (
          <node name={text} size={CHIP} x={-124 + 248 * i}>
            <UIButton buttonType={UIButtonType.Radio} selectColor={0xfff3d0} slot={$.moneyBtns[i]!} />
            <Picture frame="chip" size={CHIP} nodeSlot={button.normalNode} />
            <Picture frame="chip-selected" size={CHIP} active={false} nodeSlot={button.selectedNode} />
            <Picture frame={icon} size={[32, 32]} x={-66} />
            <Text text={text} look="tab" color={0xaeb7c6} x={16} slot={button.buttonTitle} />
          </node>
        ))}
      </node>
      <Panel kind="well" size={[532, 208]} y={-74} />
      <Text text="起拍价：" x={-246} y={-10} anchor={[0, 0.5]} />
      <Stepper x={54} y={-10} slot={$.stepCom1} />
      <Text text="一口价：" x={-246} y={-82} anchor={[0, 0.5]} />
      <Stepper x={54} y={-82} slot={$.stepCom2} />
      <node name="last" y={-144} slot={$.lastNode}>
        <Text text="上次起拍价：" look="small" color="note" x={-246} anchor={[0, 0.5]} />
        <Cost x={-52} scale={0.8} slot={$.lastInitialLab} />
        <Text text="上次一口价：" look="small" color="note" x={16} anchor={[0, 0.5]} />
        <Cost x={210} scale={0.8} slot={$.lastOneLab} />
      </node>
    </Dialog>
  </node>,
);
