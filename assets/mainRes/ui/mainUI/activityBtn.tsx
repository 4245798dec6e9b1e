/*
 * A button with an icon, a caption below it and several marks that start hidden: two tags, two
 * state pictures and a time. ActivityBtn is given all of them through $ and can show those it
 * needs.
 */
import { Caption, CornerTag, PathPicture, Picture, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { ActivityBtn } from '#src/game/modules/commonComp/notices/ActivityBtn';

const $ = slots(ActivityBtn);
/**
 * The time's label belongs to CustomTimeLab, which in turn is handed to ActivityBtn as $.timeLab.
 */
const time = slots(CustomTimeLab);

/**
 * Both tags take the same place at the upper left, so they would cover each other if shown
 * together. The two state pictures share a place at the upper right in the same way.
 */
const Tag = ({ text, slot }: { readonly text: string; readonly slot: typeof $.challengeTag }) => (
  <CornerTag text={text} size={[44, 20]} x={-20} y={32} active={false} nodeSlot={slot} />
);

/** An activity on a bar of the main screen. */
export default prefab(
  <node name="activityBtn" size={[76, 80]}>
    <ActivityBtn />
    <UIButton slot={$.btn} />
    <PathPicture name="icon" size={[56, 56]} y={12} slot={$.iconSpr} />
    <Caption y={-26} slot={$.nameLab} />
    <Tag text="挑战" slot={$.challengeTag} />
    <Tag text="进行中" slot={$.actOpening} />
    <Picture name="new" frame="state-new" size={[26, 26]} x={25} y={27} active={false} nodeSlot={$.newRedPoint} />
    <Picture name="full" frame="state-full" size={[26, 26]} x={25} y={27} active={false} nodeSlot={$.fullRedPoint} />
    <node name="time" y={-48} active={false}>
      <CustomTimeLab isUseHtml={false} slot={$.timeLab} />
      <Rich size={22} outline="black" color="gain" slot={time.lab} />
    </node>
  </node>,
);
