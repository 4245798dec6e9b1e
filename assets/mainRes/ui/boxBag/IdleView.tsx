/*
 * Builds the idle reward dialog: a night camp with hero and pet on top, the elapsed time and its
 * bar in the middle, the gathered items and the claim button below. The camp is a constant placed
 * inside the dialog. The view fills scene, figures, rates and list through its slots, and the cell
 * of the list is the one the bag uses.
 */
import { Bar, Button, CornerTag, Dialog, List, Panel, Picture, Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { Skeleton } from '#src/engine/components/Skeleton';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HorizontalAlignment } from '#src/framework/game/VirtualList/VirtualListTypes';
import { FadeShade } from '#src/game/component/pictures/FadeShade';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { Shade } from '#src/game/component/pictures/Shade';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { IdleView } from '#src/game/modules/secretRealm/view/IdleView';
import cell from '../bag/bagItem';

const $ = slots(IdleView);
const LEFT = [0, 0.5] as const;
/**
 * Size of the camp and of the layers that must cover it: land, night shade and, in height, the
 * fade. The camp node carries a mask, so a land picture that is scaled to cover is cut at these
 * edges. Order matters among the layers: the shade lies over the land but before the figures and
 * the fire, which keep their full colours. The fade comes after them and spans -483 to -143, dark
 * at the left, behind the texts there. The fire at 16 is midway between hero at -124 and pet at
 * 156, whose negative scaleX mirrors it.
 */
const CAMP = [966, 296] as const;

/** Night in the forest: he rests at the fire, with whoever walks beside him. */
const camp = (
  <node name="camp" size={CAMP} y={130}>
    <Mask />
    {/* No weapon reaches the pet behind the fire. */}
    <HeroRoom left={150} right={205} aside={50} />
    <node name="land" size={CAMP} color={0x8088b8}>
      <Sprite />
      <ResSprite sizeType={ResSpriteSize.COVER} slot={$.land} />
    </node>
    <node name="night" size={CAMP} opacity={110}>
      <Shade fillColor={0x0a0d1c} />
    </node>
    <Picture frame="lamp-glow" size={[620, 420]} x={16} y={-60} opacity={220} />
    <node name="hero" x={-124} y={-118} scale={1.5}>
      <HeroCom slot={$.hero} />
    </node>
    <node name="pet" x={156} y={-118} scaleX={-1.25} scaleY={1.25}>
      <MonsterCom slot={$.pet} />
    </node>
    <node name="fire" x={16} y={-122} scale={1.4}>
      <Skeleton path="mapThing/other/campfire/ske" animation="animation" loop />
    </node>
    <node name="fade" size={[340, CAMP[1]]} x={-313} opacity={220}>
      <FadeShade darkSide="left" />
    </node>
    <Text look="itemName" color="level" x={-455} y={112} anchor={LEFT} slot={$.sceneLab} />
    <node name="rates" slot={$.rates}>
      <Picture frame="currency-exp" size={[30, 30]} x={-440} y={66} />
      <Text look="itemName" color="name" x={-414} y={66} anchor={LEFT} slot={$.expLab} />
      <Picture frame="func-hero" size={[30, 30]} x={-440} y={22} />
      <Rich look="field" color="name" x={-414} y={22} anchor={LEFT} slot={$.fjLvLab} />
    </node>
    <Text text="深渊秘境通关层数越高，奖励越好" look="small" color="body" x={-455} y={-122} anchor={LEFT} />
    <Panel name="month" kind="hud" size={[160, 130]} x={385} y={60} nodeSlot={$.month}>
      <Picture frame="func-month-card" size={[44, 44]} y={34} />
      <Rich text="每日挂机时长<color=#30E57C>+4小时</color>" look="tiny" outline="black" color="name" y={0} />
      <Button label="激活月卡" size={[138, 46]} y={-34} slot={$.goMonthBtn} />
      <CornerTag text="超值" x={56} y={58} />
    </Panel>
  </node>
);

/**
 * The bar is placed by its centre: 756 wide at -77, it runs from -455 to 301 and so lines up with
 * the elapsed time at the left and the maximum at the right. A width change needs a new x as well.
 * The items stand in one centred row, and the empty text takes their place when there are none.
 */
export default prefab(
  <node name="IdleView" size={[994, 676]}>
    <IdleView />
    <Dialog
      size={[994, 676]}
      title="挂机奖励"
      closes
      foot={[<Button kind="gold" label="领取" size={[298, 62]} y={56} slot={$.awardBtn} />]}
    >
      {camp}
      <Text look="amount" color="name" x={-455} y={-50} anchor={LEFT} slot={$.countdownLab} />
      <Text text="最大累计时长：" look="body" color="note" x={206} y={-50} anchor={[1, 0.5]} />
      <Text look="itemName" color="gain" x={300} y={-50} anchor={[1, 0.5]} slot={$.timeLab} />
      <Bar color="gold" width={756} x={-77} y={-84} slot={$.progress} />
      <Button label="增加时长" size={[138, 46]} x={388} y={-80} slot={$.addBtn} />
      <List
        size={[900, 96]}
        cell={cell}
        rows={1}
        gap={10}
        y={-176}
        empty="灯才刚出门"
        settings={{ horizontalAlignment: HorizontalAlignment.CENTER }}
        slot={$.list}
      />
    </Dialog>
  </node>,
);
