/*
 * A row that names one way to get an item, with a tag for recommended ones and a button that leads
 * there.
 */
import { Button, CornerTag, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GetMaterialCell } from '#src/game/modules/tips/view/GetMaterialCell';

const $ = slots(GetMaterialCell);

/**
 * The name may reach x 42; the tag begins at 50 and the button at 110, so none of them overlap.
 */
export default prefab(
  <node name="GetMaterialCell" size={[440, 66]}>
    <GetMaterialCell />
    <Picture frame="row" size={[440, 66]} />
    <PathPicture size={[48, 48]} x={-184} slot={$.icon} />
    <Text look="body" color="name" x={-148} anchor={[0, 0.5]} maxWidth={190} slot={$.nameLab} />
    <CornerTag text="推荐" size={[52, 24]} x={76} nodeSlot={$.tj} />
    <Button label="前往" size={[100, 44]} x={160} slot={$.goBtn} />
  </node>,
  GetMaterialCell,
);
