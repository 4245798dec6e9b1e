/*
 * Lays out the dialog for rerolling talents, with the present four above and the new four below.
 * The lower buttons have two states in one place: the reroll button, or the pair that rejects or
 * accepts the result. PetTalentRefinedView gets slots for both groups, and the pair starts
 * inactive.
 */
import { Button, Dialog, Divider, PathPicture, Picture, Price, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { PetTalentRefinedView } from '#src/game/modules/pet/view/PetTalentRefinedView';
import { Talent } from './parts';

const $ = slots(PetTalentRefinedView);
/**
 * Used in each of the four locks for the pictures of its own check box.
 */
const button = slots(UIButton);
/**
 * Gives -100, 18, 136 and 254. Both rows use it, so a talent stands right above its successor and
 * can be compared with it.
 */
const xOf = (i: number): number => -100 + i * 118;

/**
 * A lock is a node beside the talent, not inside it, because the talent has a button of its own.
 */
export default prefab(
  <node name="PetTalentRefinedView" size={[1366, 768]}>
    <PetTalentRefinedView />
    <Dialog title="宠物洗炼" size={[760, 480]} closes>
      <Text text="洗练前天赋" x={-340} y={130} anchor={[0, 0.5]} />
      <Text look="small" color="level" x={-340} y={102} anchor={[0, 0.5]} slot={$.scoreLab} />
      {[0, 1, 2, 3].map((i) => (
        <node x={xOf(i)} y={116}>
          <Talent slot={$.before[i]!} />
          <node name="lock" size={[92, 34]} y={-54}>
            <UIButton buttonType={UIButtonType.CheckBox} slot={$.locks[i]!} />
            <Picture frame="checkbox" size={[28, 28]} x={-24} nodeSlot={button.normalNode} />
            <Picture frame="checkbox-on" size={[28, 28]} x={-24} active={false} nodeSlot={button.selectedNode} />
            <Text text="锁定" look="small" x={10} />
          </node>
        </node>
      ))}
      <Divider width={680} y={22} />
      <node name="after" y={-36} slot={$.afterNode}>
        <Text text="洗练后天赋" x={-340} y={14} anchor={[0, 0.5]} />
        <Text look="small" x={-340} y={-14} anchor={[0, 0.5]} slot={$.afterScoreLab} />
        <PathPicture name="arrow" size={[24, 26]} x={-210} y={-14} slot={$.arrow} />
        {[0, 1, 2, 3].map((i) => (
          <Talent x={xOf(i)} slot={$.after[i]!} />
        ))}
      </node>
      <node name="prices" y={-124} slot={$.prices}>
        <Price x={-110} slot={$.price} />
        <Price x={130} slot={$.keyPrice} />
      </node>
      <Button kind="gold" label="洗练" y={-190} slot={$.refineBtn} />
      <node name="answers" y={-190} active={false} slot={$.answers}>
        <Button label="取消" x={-120} slot={$.cancelBtn} />
        <Button kind="gold" label="确认" x={120} slot={$.confirmBtn} />
      </node>
    </Dialog>
  </node>,
);
