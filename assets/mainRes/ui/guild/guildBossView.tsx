/*
 * Lays out the guild boss page: the boss on its stage with name and strength, the chests for
 * damage goals along the bottom, and a panel with damage, rewards, rules and the ways to fight.
 * Data enters through the slots of GuildBossView; only captions and places are fixed here. The
 * fight button is put together by hand from a sprite, a UIButton and a running light, unlike the
 * sweep button beside it.
 */
import {
  Button,
  Divider,
  Heading,
  IconButton,
  List,
  Milestones,
  Panel,
  Picture,
  Rich,
  Stage,
  Text,
  Window,
} from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { Mask } from '#src/engine/components/Mask';
import { RichText } from '#src/engine/components/RichText';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { GuildBossView } from '#src/game/modules/guild/view/GuildBossView';
import bagCell from '../bag/bagItem';

const $ = slots(GuildBossView);
/**
 * Binds the text to the countdown component, which is in turn bound to `$.time`.
 */
const time = slots(CustomTimeLab);
/**
 * x is the left edge with this anchor: the rules start at -188 and, at most 376 wide, end at 188.
 */
const LEFT = [0, 0.5] as const;
const RIGHT = [1, 0.5] as const;
/** Light runs from the left end of the button to the right one, and rests. */
const SHINES: AnimationClip = {
  name: 'saoguang',
  seconds: 2.2,
  repeats: true,
  tracks: {
    light: {
      x: [
        [0, -150, 'sineInOut'],
        [1, 150],
      ],
    },
  },
};

/**
 * The track in the clip is called `light` like the node it moves, so the two names must change
 * together. The move takes the first second of 2.2, which leaves 1.2 seconds of rest before the
 * next run. The mask on `shine` keeps the tall glow within 212 by 46, inside the 220 by 56 button.
 * The caption and the red dot come after `shine`, so the light passes beneath them. Sweep ends at
 * -42 and fight begins at -30, a gap of 12.
 */
export default prefab(
  <Window name="guildBossView" money={[$.money[0], $.money[1], $.money[2]]}>
    <GuildBossView />
    <Stage x={-150} y={-136} width={440}>
      <node name="boss" y={4}>
        <MonsterCom room={446} slot={$.boss} />
      </node>
    </Stage>
    <Picture name="name" frame="price-plate" size={[200, 44]} x={-546} y={254}>
      <Text look="toast" color="name" maxWidth={184} slot={$.nameLab} />
    </Picture>
    <Picture name="fear" frame="badge-plate" size={[152, 36]} x={-570} y={206}>
      <Picture size={[28, 28]} x={-52} slot={$.fearIcon} />
      <Text color="name" x={-28} anchor={LEFT} maxWidth={96} slot={$.fearLab} />
    </Picture>
    <Panel kind="hud" size={[872, 160]} x={-223} y={-284}>
      <Milestones width={860} slot={$.chests} />
    </Panel>
    <Panel kind="window" size={[422, 644]} x={446} y={-39}>
      <Heading text="今日最高伤害" x={-194} y={287} />
      <Text look="sum" color="level" y={232} slot={$.bestLab} />
      <Picture frame="row" size={[386, 44]} y={177}>
        <Text text="公会伤害" x={-178} anchor={LEFT} />
        <Text color="name" x={176} anchor={RIGHT} slot={$.totalLab} />
      </Picture>
      <Heading text="奖励预览" x={-194} y={119} />
      <List cell={bagCell} size={[386, 88]} rows={1} gap={10} y={50} slot={$.rewards} />
      <Heading text="副本说明" x={-194} y={-27} />
      <Text look="small" x={-188} y={-66} anchor={LEFT} maxWidth={376} slot={$.ruleLab} />
      <Divider width={386} y={-152} />
      <Rich outline="black" color="name" x={-188} y={-190} anchor={LEFT} slot={$.countLab} />
      <IconButton name="add" frame="button-add" size={[34, 34]} x={-24} y={-190} slot={$.addBtn} />
      <node name="time" x={188} y={-190} anchor={RIGHT} color={0xffffff}>
        <RichText outline={[2, 0]} slot={time.lab} />
        <CustomTimeLab slot={$.time} />
      </node>
      <Button name="sweep" label="扫荡" size={[148, 56]} x={-116} y={-270} slot={$.sweepBtn} />
      <node name="fight" size={[220, 56]} x={80} y={-270}>
        <Sprite slot={$.fightFace} />
        <UIButton slot={$.fightBtn} />
        <node name="shine" size={[212, 46]} slot={$.saoguangNode}>
          <Mask />
          <Animation clips={[SHINES]} />
          <node name="light" angle={-20}>
            <Picture frame="lamp-glow" size={[120, 260]} />
            <Picture frame="lamp-glow" size={[60, 260]} />
          </node>
        </node>
        <Text text="挑战" look="itemName" color="name" y={2} />
        <Picture name="dot" frame="red-dot" x={106} y={24} nodeSlot={$.dot} />
      </node>
    </Panel>
  </Window>,
);
