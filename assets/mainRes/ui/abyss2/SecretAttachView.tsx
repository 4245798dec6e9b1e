/*
 * Lays out the dialog that starts an unattended run: level, rate and duration, a switch for a full
 * bag, and the tiredness time left today. Captions stand in a left column and the controls beside
 * them, and the start button sits in the dialog's foot. The view reads and fills the controls
 * through its slots.
 */
import { Bar, Button, Dialog, Divider, DropDown, Picture, Switch, Text } from '#kit';
import { Slider } from '#src/engine/components/Slider';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SecretAttachView } from '#src/game/modules/secretRealm/view/SecretAttachView';
import { RateChoice } from './RateChoice';

const $ = slots(SecretAttachView);
/**
 * The thumb is drawn beside the slider component and given to it as its handle, so it must stay in
 * the same node as the bar.
 */
const slider = slots(Slider);
/**
 * Shared by the slider's node, its bar and the level drop-down. Placed at x = 84, they all run
 * from -109 to 277.
 */
const TRACK = 386;
const LEFT = [0, 0.5] as const;
/**
 * The left edge of the captions. The hourglass at X + 14 is 34 wide, so it ends at -239, and its
 * text starts at X + 40 = -230.
 */
const X = -270;

const Row = ({ text, y }: { readonly text: string; readonly y: number }) => (
  <Text text={text} look="body" color="body" x={X} y={y} anchor={LEFT} />
);

/**
 * The drop-down comes last although its row is the first, since later children are drawn over
 * earlier ones and its place is above the other controls.
 */
export default prefab(
  <node name="SecretAttachView" size={[604, 616]}>
    <SecretAttachView />
    <Dialog
      size={[604, 616]}
      title="自动托管"
      closes
      foot={[<Button kind="gold" label="开启托管" size={[298, 62]} y={58} slot={$.startBtn} />]}
    >
      <Row text="关卡选择：" y={210} />
      <Text text="已速通的关卡，可进行自动托管。" look="tiny" color="note" x={-110} y={166} anchor={LEFT} />
      <Row text="玩法效率：" y={112} />
      <RateChoice x={84} y={112} step={132} slot={$.rates} />
      <Row text="托管时长：" y={42} />
      <Text look="itemName" size={24} color="gain" x={84} y={42} slot={$.timeLab} />
      <node name="track" size={[TRACK, 52]} x={84} y={-8}>
        <Slider slot={$.slider} />
        <Bar color="gold" width={TRACK} slot={$.bar} />
        <Picture frame="slider-thumb" nodeSlot={slider.handle} />
      </node>
      <Row text="背包满时停止自动托管：" y={-72} />
      <Switch x={236} y={-72} slot={$.fullSwitch} />
      <Divider width={540} y={-120} />
      <Picture frame="image/large/hourglass" size={[34, 34]} x={X + 14} y={-162} />
      <Text text="今日剩余疲劳时间：" look="body" color="body" x={X + 40} y={-162} anchor={LEFT} />
      <Text look="field" color="gain" x={272} y={-162} anchor={[1, 0.5]} slot={$.leftLab} />
      <DropDown width={TRACK} x={84} y={210} slot={$.levels} />
    </Dialog>
  </node>,
);
