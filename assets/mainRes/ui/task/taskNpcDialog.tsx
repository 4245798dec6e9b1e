/*
 * Lays out the talk with a character: a band along the bottom edge with the speaker at the left,
 * the words beside it and a button at the right. Widgets hold these parts to the edges, so they
 * keep their distances on wider screens. The touch area over the whole screen comes first and
 * therefore lies beneath the band and its button. Its scale is fixed at 1, so that pressing it
 * does not shrink the node.
 */
import { FILL, IconButton, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { TaskNpcDialogView } from '#src/game/modules/task/view/TaskNpcDialogView';

const $ = slots(TaskNpcDialogView);

/**
 * Height of the band. The name plate is centred at 176 / 2 + 16 = 104 and is 48 high, so it
 * straddles the band's upper edge at 88.
 */
const HEIGHT = 176;
/** The speaker stands behind the edge of the screen, from the knees up. */
const FIGURE = { y: -186, scale: 2.35 } as const;

/**
 * The speaker and words nodes have no width, so their children count x from the margin. The
 * plate's middle at 125 is half its width, and the name in it starts at 125 - 91 = 34, in line
 * with the words below. Model and hero share one place, with the hero inactive at first. The words
 * hang from y 48, which leaves room for three lines of 40 above the band's lower edge at -88.
 */
export default prefab(
  <node name="taskNpcDialog" size={[1366, 768]}>
    <TaskNpcDialogView />
    <Widget margins={FILL} />
    <node name="touch" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} slot={$.clickNode} />
    </node>
    <node name="talk" size={[1366, HEIGHT]}>
      <Widget margins={{ left: 0, right: 0, bottom: 0 }} />
      <Picture frame="dialogue" size={[1400, HEIGHT + 14]}>
        <Widget margins={{ left: -17, right: -17, top: 0, bottom: -14 }} />
      </Picture>
      <node name="speaker" size={[0, HEIGHT]}>
        <Widget margins={{ left: 158 }} />
        <node name="conModel" {...FIGURE} slot={$.conModel} />
        <node name="hero" {...FIGURE} active={false}>
          <HeroCom slot={$.heroCom} />
        </node>
      </node>
      <node name="words" size={[0, HEIGHT]}>
        <Widget margins={{ left: 446 }} />
        <Picture frame="dialogue-name" size={[250, 48]} x={125} y={HEIGHT / 2 + 16}>
          <Text look="itemName" color="heading" x={-91} anchor={[0, 0.5]} maxWidth={170} slot={$.npcName} />
        </Picture>
        <Text look="question" color="name" x={34} y={48} anchor={[0, 1]} wrap={700} lineHeight={40} slot={$.descLab} />
      </node>
      <node name="next" size={[72, 72]}>
        <Widget margins={{ right: 42, centerY: 0 }} />
        <IconButton frame="button-round-gold" size={[72, 72]} slot={$.btnNext} />
        <Picture frame="arrow-down" size={[30, 20]} angle={90} x={2} />
      </node>
    </node>
  </node>,
);
