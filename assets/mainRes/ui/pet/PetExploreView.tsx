/*
 * Lays out the expedition page: six trip cells in two rows, with buttons for the log, the shop and
 * robbing. A cell contains the parts for all its states, among them walking pets, a robber, a
 * chest to collect, an idle place and a lock, mostly hidden at first. PetExploreCell is reached by
 * the page through the cells array and drives the parts through its own slots, while clock,
 * carousel and robber are nested components with slots of their own.
 */
import { Bar, Button, PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CarouselView } from '#src/game/component/lists/CarouselView';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { Shade } from '#src/game/component/pictures/Shade';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { PetExploreCell } from '#src/game/modules/pet/view/PetExploreCell';
import { PetExploreView } from '#src/game/modules/pet/view/PetExploreView';
import { PetPlayerItem } from '#src/game/modules/pet/view/PetPlayerItem';
import { EXPEDITION_WAYS } from '#src/game/modules/pet/view/petLooks';
import { TripClock } from '#src/game/modules/pet/view/TripClock';
import { TripKind } from './parts';

const $ = slots(PetExploreView);
/**
 * Used by both Trip and Robber, so Robber works just inside a trip cell.
 */
const cell = slots(PetExploreCell);
/**
 * The robber's own parts. PetPlayerItem itself goes into the trip cell's robber slot, which links
 * the two levels.
 */
const robber = slots(PetPlayerItem);
/**
 * Serves two clocks in one cell, the trip's and the robber's. The texts and bars are told apart by
 * the node they lie under, so each must stay with its TripClock. The marker is given to the trip's
 * clock alone.
 */
const clock = slots(TripClock);
/**
 * The three pictures of the moving way; entry i lies i widths to the right.
 */
const way = slots(CarouselView);
/**
 * Kept smaller than the grid step of 374 by 288, which leaves 10 between columns and 12 between
 * rows.
 */
const SIZE = [364, 276] as const;
/**
 * The visible part of the scenery, clipped by a mask. The way's pictures are placed at x 0, 352
 * and 704, so the second and third begin outside it. The robber is 160 wide at x 96 and ends at 96
 * + 80 = 176, the window's right edge.
 */
const WINDOW = [352, 166] as const;
/** In which they pass all pictures of a land. */
const WALK_MS = 12000;

/** The robber lies in wait at the right end of the way. */
const Robber = () => (
  <node name="robber" size={[160, 166]} x={96} active={false}>
    <PetPlayerItem slot={cell.robber} />
    <Picture frame="bar-red" size={[160, 166]} tint={0x3d1c2c} opacity={190} />
    <node name="lair">
      {/* He looks to the left, between the last pet and the button. */}
      <HeroRoom left={34} right={50} top={128} bottom={24} aside={14} />
      <node name="figure" x={-50} y={-58} scaleX={-1}>
        <node scale={0.56}>
          <HeroCom slot={robber.hero} />
        </node>
      </node>
    </node>
    <Text text="被掠夺啦" look="field" color="loss" x={32} y={68} />
    <Text look="fieldSmall" color="name" x={30} y={48} maxWidth={96} slot={robber.nameLab} />
    <Text look="fieldSmall" x={30} y={31} slot={robber.powerLab} />
    <node name="clock" x={30} y={14}>
      <TripClock shrinks slot={robber.clock} />
      <Text look="fieldSmall" outline="black" color={0xed6130} slot={clock.timeLab} />
      <Bar color="red" width={92} y={-17} slot={clock.bar} />
    </node>
    <Button kind="red" label="驱赶" size={[92, 42]} x={30} y={-44} slot={robber.btn} />
  </node>
);

/**
 * One expedition cell. The caller may place it but not size it, as the size is left out of the
 * type and fixed after the spread; the slot goes to PetExploreCell and not to the node. Later
 * siblings cover earlier ones, so the robber lies over the pets, and the home, idle and lock
 * layers over the window, with the red dot on top. These layers overlap and start hidden, so the
 * cell has to switch them. Of the sceneries, the first starts visible. The large plus and lock
 * buttons have equal scale limits, which keeps them from shrinking when pressed.
 */
const Trip = ({ slot, ...place }: Omit<Place, 'size' | 'nodeSlot'> & { readonly slot: SlotsOf<PetExploreCell> }) => (
  <node {...place} size={SIZE}>
    <PetExploreCell slot={slot} />
    <node name="ground" size={SIZE}>
      <Sprite size="custom" />
      <ResSprite slot={cell.ground} />
    </node>
    <node name="window" size={WINDOW} y={51}>
      <Mask />
      <node name="scenery" slot={cell.scenery}>
        {EXPEDITION_WAYS.map(([land = ''], i) => (
          <Picture frame={land} size={WINDOW} active={!i} nodeSlot={cell.lands[i]} />
        ))}
      </node>
      <node name="way" active={false}>
        <CarouselView interval={WALK_MS} slot={cell.way} />
        {[0, 1, 2].map((i) => (
          <PathPicture size={WINDOW} x={i * WINDOW[0]} slot={way.sprites[i]} />
        ))}
      </node>
      <node name="pets" y={-52} slot={cell.pets}>
        {[0, 1, 2].map((i) => (
          <node x={(i - 1) * 88}>
            <MonsterCom slot={cell.walkers[i]!} />
          </node>
        ))}
      </node>
      <Robber />
    </node>
    <TripKind
      x={-94}
      y={110}
      active={false}
      bg={cell.kindBg}
      icon={cell.kindIcon}
      label={cell.kindLab}
      slot={cell.kind}
    />
    <Picture name="safe" frame="badge-plate" size={[104, 30]} x={116} y={110} active={false} nodeSlot={cell.safe}>
      <Text text="掠夺保护" look="small" color="gain" />
    </Picture>
    <Picture name="loss" frame="badge-plate" size={[104, 30]} x={116} y={76} active={false} nodeSlot={cell.loss}>
      <Text text="掠夺损失" look="small" color="loss" />
    </Picture>
    <node name="clock" x={-62} y={-80}>
      <TripClock slot={cell.clock} />
      <Text look="itemName" color="gain" x={-104} y={14} anchor={[0, 0.5]} slot={clock.timeLab} />
      <Bar color="gold" width={208} y={-16} slot={clock.bar} />
      <Picture name="marker" frame="slider-thumb" size={[26, 26]} y={-16} nodeSlot={clock.marker} />
    </node>
    <Button label="加速" size={[112, 50]} x={110} y={-82} slot={cell.speedBtn} />
    <node name="home" active={false} slot={cell.home}>
      <Picture frame="lamp-rays" size={[260, 166]} y={51} />
      <PathPicture name="chest" size={[124, 124]} y={50} slot={cell.chest} />
      <Button kind="gold" label="点击领取" size={[200, 54]} y={-82} slot={cell.awardBtn} />
    </node>
    <node name="idle" active={false} slot={cell.idle}>
      <node size={WINDOW} y={51} opacity={90}>
        <Shade />
        <UIButton scaleMin={1} scaleMax={1} slot={cell.plusBtn} />
      </node>
      <Picture frame="button-add" size={[64, 64]} y={51} />
      <Button label="点击开始" size={[200, 54]} y={-82} slot={cell.startBtn} />
    </node>
    <node name="lock" size={SIZE} active={false} slot={cell.lock}>
      <UIButton scaleMin={1} scaleMax={1} slot={cell.lockBtn} />
      <node size={WINDOW} y={51} opacity={130}>
        <Shade />
      </node>
      <Picture frame="mark-lock" size={[44, 49]} y={51} />
      <Rich look="itemName" color="note" y={-82} slot={cell.lockLab} />
    </node>
    <Picture name="dot" frame="red-dot" x={172} y={130} active={false} nodeSlot={cell.redPoint} />
  </node>
);

/**
 * The cells fill the grid row by row. Index 4 has column 1 and row 1, so it lies at x -283 + 374 =
 * 91 and y 80 - 288 = -208.
 */
export default prefab(
  <node name="PetExploreView">
    <PetExploreView />
    <Text text="探险" look="title" x={-464} y={256} anchor={[0, 0.5]} />
    <Button label="记录" size={[120, 48]} x={326} y={256} slot={$.logBtn} />
    <Button label="商店" size={[120, 48]} x={456} y={256} slot={$.shopBtn} />
    <Button label="掠夺" size={[120, 48]} x={586} y={256} slot={$.robBtn} />
    {[0, 1, 2, 3, 4, 5].map((i) => (
      <Trip x={-283 + (i % 3) * 374} y={80 - Math.floor(i / 3) * 288} slot={$.cells[i]!} />
    ))}
  </node>,
);
