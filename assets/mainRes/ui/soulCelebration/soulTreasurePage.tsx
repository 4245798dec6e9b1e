/*
 * Draws the treasure hunt page: one large piece of gear on a pedestal, six smaller ones around it,
 * and buttons for one or ten draws below. Gear gives each piece a default picture and a ResSprite,
 * through which SoulTreasurePage can put another in its place. The page reaches pieces and their
 * buttons by index, with 0 for the large one and 1 to 6 for the ring.
 */
import { CostButton, Picture, type Place, Rich, RoundButton, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { SoulTreasurePage } from '#src/game/modules/soulCelebration/view/SoulTreasurePage';

const $ = slots(SoulTreasurePage);

/** A piece of soul gear. Tables may name another one. */
const Gear = ({
  part,
  size,
  slot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & { readonly part: number; readonly size: number; slot: SlotsOf<ResSprite> }) => (
  <Picture frame={`image/godGear/icon_sz_yuanhua_${String(part).padStart(3, '0')}`} size={[size, size]} {...place}>
    <ResSprite sizeType={ResSpriteSize.FIT} slot={slot} />
  </Picture>
);

/**
 * Number of the middle piece, padded to three digits by Gear, so 4 gives a picture name ending in
 * `_004`.
 */
const BEST = 4;
/**
 * Order matters, for entry `i` is bound to `icons[i + 1]` and `iconButtons[i + 1]`: the first
 * entry, part 3 at x -372, is slot 1. Swapping two entries moves their slots to other places on
 * the screen. The x values mirror each other in pairs, and each scale shrinks the whole node with
 * its button, so 0.86 makes the 150 frame 129 wide.
 */
const RING = [
  { part: 3, x: -372, y: -10, scale: 0.86 },
  { part: 2, x: -236, y: 62, scale: 0.94 },
  { part: 6, x: 236, y: 62, scale: 0.94 },
  { part: 9, x: 372, y: -10, scale: 0.86 },
  { part: 12, x: -250, y: -118, scale: 0.8 },
  { part: 5, x: 250, y: -118, scale: 0.8 },
] as const;

/**
 * The red dots are siblings of their buttons, not children, so a button that moves must take its
 * dot along: the task dot sits 25 right of and 24 above the centre of its button.
 */
export default prefab(
  <node name="soulTreasurePage">
    <SoulTreasurePage />
    <node name="treasury" x={88} y={54}>
      <Picture frame="lamp-rays-blue" size={[1180, 1180]} opacity={150} />
      <Picture frame="lamp-glow-blue" size={[1000, 900]} opacity={190} />
      <Picture frame="pedestal" size={[470, 141]} y={-176} />
      <Picture frame="lamp-glow-blue" size={[440, 136]} y={-176} />
      {RING.map(({ part, ...place }, i) => (
        <node {...place} size={[150, 150]}>
          <UIButton slot={$.iconButtons[i + 1]} />
          <Picture frame="lamp-glow-blue" size={[250, 250]} opacity={200} />
          <Picture frame="skill-face" size={[136, 136]} />
          <Gear part={part} size={104} slot={$.icons[i + 1]!} />
          <Picture frame="skill-ring" size={[150, 150]} />
        </node>
      ))}
      <node name="best" y={14} size={[336, 336]}>
        <UIButton slot={$.iconButtons[0]} />
        <Picture frame="lamp-glow-blue" size={[620, 620]} />
        <Gear part={BEST} size={336} slot={$.icons[0]!} />
      </node>
    </node>
    <Picture name="words" frame="toast" size={[520, 40]} x={88} y={-182}>
      <Rich
        text="<outline color=#223880 width=3>灵魂套装效果：<color=#EED757>偷取对方属性</color>增幅自身</outline>"
        color="name"
      />
    </Picture>
    <RoundButton name="tasks" icon="func-task" label="庆典任务" x={-443} y={-176} slot={$.btnTask} />
    <Picture name="taskDot" frame="red-dot" x={-418} y={-152} nodeSlot={$.taskDot} />
    <RoundButton name="prizes" icon="func-rank" label="大奖预览" x={617} y={234} slot={$.btnReward} />
    <node name="promise" x={-237} y={-304}>
      <Picture frame="skill-face" size={[104, 104]} />
      <Picture frame="skill-ring" size={[116, 116]} />
      <Text text="100" look="sum" color="level" y={2} maxWidth={66} slot={$.countLab} />
      <Text text="次内必得" look="field" color="name" x={68} y={14} anchor={[0, 0.5]} />
      <Text text="灵魂神装" look="field" color={0x58e2f4} x={68} y={-14} anchor={[0, 0.5]} />
    </node>
    <CostButton name="one" kind="plain" label="寻宝1次" x={99} y={-306} slot={$.btnOne} />
    <Picture name="oneDot" frame="red-dot" x={202} y={-272} nodeSlot={$.oneDot} />
    <CostButton name="ten" label="寻宝10次" size={[236, 76]} x={349} y={-306} slot={$.btnTen} />
    <Picture name="tenDot" frame="red-dot" x={462} y={-272} nodeSlot={$.tenDot} />
  </node>,
);
