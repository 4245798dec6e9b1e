/*
 * Lays out the dice game: a ring of squares with slabs, rewards and locks, a host and guests
 * inside it, the die, the player's token, and the buttons around the board. Two components share
 * the tree. The page itself owns the host, die, token and buttons, while the board component,
 * placed in the ring, owns the per-square parts. Both the slabs and the rewards are generated from
 * the same list of squares, and a square's index ties its position, node name and slots together.
 */
import { AnyFigure, Button, PathPicture, Picture, RewardColumn, Rich, RoundButton, Switch, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { Spectator } from '#src/game/modules/commonComp/fights/Spectator';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { depthOf, isCorner, SQUARES } from '#src/game/modules/openServerLaunch/model/board';
import { DiceBoard, slabOf } from '#src/game/modules/openServerLaunch/view/DiceBoard';
import { DicePage } from '#src/game/modules/openServerLaunch/view/DicePage';

/**
 * Slots of the page: the board as a whole, the token, the die and the controls.
 */
const $ = slots(DicePage);
/**
 * Slots of the board component, held as arrays by square index. The sorted order of places affects
 * drawing and not these indices, so square 5 fills entry 5 wherever it comes in the order.
 */
const board = slots(DiceBoard);
/** What lies farther away is drawn first. */
const places = [...SQUARES.keys()].sort((a, b) => SQUARES[b]!.y - SQUARES[a]!.y);

/** Within the ring; who looks to the left is mirrored. */
const GUESTS = [
  [4, 6, -186, 0.6],
  [6, 196, -62, -0.66],
  [3, -96, -138, 0.62],
  [8, 112, -142, -0.62],
] as const;

/**
 * The ground tile of one square, drawn in a pass of its own before anything that stands on the
 * board. Corners get a larger tile, 166 by 119 instead of 142 by 102.
 */
const Slab = ({ place }: { readonly place: number }) => {
  // The place must be a valid index of SQUARES: the assertion silences the compiler, but taking x
  // and y from undefined would throw. The same holds in Thing.
  const { x, y } = SQUARES[place]!;
  return (
    <node name={`slab${place}`} x={x} y={y - 6} size={isCorner(place) ? [166, 119] : [142, 102]}>
      <Sprite size="custom" picture={slabOf(place)} slot={board.slabs[place]} />
    </node>
  );
};

/**
 * The reward on one square, with its button, icon, lock and count. Its zIndex comes from the depth
 * of the square, because the things are siblings of the token in the ring and have to be ordered
 * with it, not just among themselves.
 */
const Thing = ({ place }: { readonly place: number }) => {
  const { x, y } = SQUARES[place]!;
  const big = isCorner(place);
  // The other measures follow from this: a corner gives a touch area of 72 + 20 = 92 and a lock at
  // x 72 / 2 - 4 = 32, a plain square gives 66 and 19.
  const size = big ? 72 : 46;
  return (
    <node
      name={`thing${place}`}
      x={x}
      y={y}
      size={[size + 20, size + 20]}
      zIndex={depthOf(place)}
      slot={board.things[place]}
    >
      <UIButton slot={board.buttons[place]} />
      {big ? <Picture frame="lamp-glow" size={[120, 120]} y={20} opacity={150} /> : null}
      <PathPicture name="icon" size={[size, size]} y={big ? 24 : 14} slot={board.icons[place]} />
      <Picture
        name="lock"
        frame="mark-lock"
        size={[14, 18]}
        x={size / 2 - 4}
        y={big ? 46 : 29}
        nodeSlot={board.locks[place]}
      />
      <Text look={big ? 'field' : 'fieldSmall'} color="name" y={big ? -16 : -14} slot={board.counts[place]} />
    </node>
  );
};

/**
 * The squares are walked twice so that the slabs lie under the pedestal, guests, host, die and
 * token, while the rewards come after them. The red dots of the two round buttons are separate
 * nodes, set 25 right of and 25 above the button's centre (-451 + 25 = -426), so moving a button
 * means moving its dot too. The dot of the move button is its child and follows by itself.
 */
export default prefab(
  <node name="DicePage">
    <DicePage />
    <node name="board" x={7} y={16}>
      <Picture frame="lamp-glow" size={[1050, 640]} y={-40} opacity={110} tint={0xff9a70} />
      <node name="square" size={[656, 392]} x={6} y={-52}>
        <Sprite picture="image/feast/square" />
      </node>
      <node name="ring">
        <DiceBoard slot={$.board} />
        {places.map((place) => (
          <Slab place={place} />
        ))}
        <Picture frame="lamp-rays" size={[460, 460]} x={5} y={-6} opacity={190} tint={0xffa860} />
        <Picture frame="pedestal" size={[300, 90]} x={5} y={-74} />
        {GUESTS.map(([pet, x, y, scale]) => (
          <node x={x} y={y} scaleX={scale} scaleY={Math.abs(scale)}>
            <Spectator pet={pet} />
          </node>
        ))}
        <AnyFigure name="host" x={5} y={-48} scale={0.54} slot={$.host} />
        <PathPicture name="die" size={[138, 155]} x={5} y={-70} angle={-7} slot={$.die} />
        <node name="token" slot={$.token}>
          <Picture frame="lamp-glow" size={[170, 90]} y={4} opacity={170} />
          <node name="figure" slot={$.figure}>
            <node name="hero" y={-4} scale={0.92}>
              <HeroCom slot={$.hero} />
            </node>
          </node>
        </node>
        {places.map((place) => (
          <Thing place={place} />
        ))}
      </node>
    </node>
    <Picture frame="toast" size={[440, 40]} x={57} y={268}>
      <Rich
        text="达到<color=#EED757>3/6/9/12</color>圈后奖励<color=#EED757>全面升级！</color>"
        outline={[3, 0x512280]}
        color="name"
        align="center"
      />
    </Picture>
    <RoundButton name="tasks" icon="func-task" label="冒险任务" x={-451} y={-176} slot={$.taskBtn} />
    <Picture name="taskDot" frame="red-dot" x={-426} y={-151} nodeSlot={$.taskDot} />
    <RoundButton name="choice" icon="image/item/dice_gold" label="万能骰子" x={-451} y={-280} slot={$.choiceBtn} />
    <Picture name="choiceDot" frame="red-dot" x={-426} y={-255} nodeSlot={$.choiceDot} />
    <Switch x={283} y={-240} slot={$.tenBtn} />
    <Text text="十连骰子" look="field" color="name" x={330} y={-240} anchor={[0, 0.5]} />
    <Button name="move" kind="gold" size={[256, 84]} x={341} y={-302} slot={$.moveBtn} labelSlot={$.moveLab}>
      <Picture frame="image/item/dice" size={[58, 58]} x={-88} y={4} />
      <Picture name="dot" frame="red-dot" x={122} y={36} nodeSlot={$.moveDot} />
    </Button>
    <RewardColumn caption="圈数" x={598} y={-40} slot={$.column} />
  </node>,
);
