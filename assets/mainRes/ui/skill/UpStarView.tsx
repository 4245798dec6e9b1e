/*
 * Lays out the screen that tells of a gained star: a titled band, the skill's icon, its name and
 * stars, and a list of star rows. UpStarView at the root receives the nodes that change.
 */
import { List, OpenBand, PathPicture, Picture, Stars, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UpStarView } from '#src/game/modules/skill/view/UpStarView';
import { newStarRow } from './parts';

const $ = slots(UpStarView);

/**
 * Later nodes lie over earlier ones, so the icon covers the face and the ring covers the icon's
 * rim. The list is 404 wide because newStarRow is.
 */
export default prefab(
  <node name="UpStarView" size={[1366, 768]}>
    <UpStarView />
    <OpenBand top={62} height={378} title="升星成功" />
    <Picture frame="skill-face" size={[152, 152]} y={194} />
    <PathPicture name="icon" size={[104, 104]} y={194} slot={$.icon} />
    <Picture frame="skill-ring" size={[168, 168]} y={194} />
    <Text look="title" color="name" y={8} slot={$.nameLab} />
    <Stars size={40} y={-32} slot={$.stars} />
    <List size={[404, 224]} y={-176} gap={5} cell={newStarRow} slot={$.list} />
  </node>,
);
