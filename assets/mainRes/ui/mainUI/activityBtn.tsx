import { PathPicture, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ActivityBtn } from '#src/game/modules/commonComp/ActivityBtn';

const $ = slots(ActivityBtn);

/** An activity on a bar of the main screen. */
export default prefab(
  <node name="activityBtn" size={[76, 80]}>
    <ActivityBtn />
    <UIButton slot={$.btn} />
    <PathPicture name="icon" size={[56, 56]} y={10} slot={$.iconSpr} />
    <Rich name="name" look="fieldSmall" color="name" y={-28} slot={$.nameLab} />
  </node>,
);
