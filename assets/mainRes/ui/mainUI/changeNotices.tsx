/*
 * Three small notices for changes: an item, an attribute and an artifact. Each is a prefab of its
 * own whose cell component is given its icon and labels through slots of that component's class,
 * so the three sets must not be mixed.
 */
import { PathPicture, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactPropChangeCell } from '#src/game/modules/main/view/top/ArtifactPropChangeCom';
import { ItemChangeCell } from '#src/game/modules/main/view/top/ItemChangeCom';
import { PropChangeCell } from '#src/game/modules/main/view/top/PropChangeCom';
import { QualityName } from '../equipment/info/pieces';

const item = slots(ItemChangeCell);
const prop = slots(PropChangeCell);
const artifact = slots(ArtifactPropChangeCell);

const LEFT = [0, 0.5] as const;
/** They stand on their place. */
const BELOW = [0.5, 0] as const;

/**
 * With the origin on the lower edge, y = 17 is the middle of the 34. The name may run from -74 to
 * 116, inside the right edge at 128.
 */
export const itemNotice = prefab(
  <Picture name="itemChangeCell" frame="toast" size={[256, 34]} anchor={BELOW}>
    <ItemChangeCell />
    <PathPicture size={[30, 30]} x={-96} y={17} slot={item.icon} />
    <QualityName look="field" x={-74} y={17} anchor={LEFT} maxWidth={190} slot={item.qualityLab} />
  </Picture>,
);

/**
 * One line without a background, at y = 13, half of the 26.
 */
export const attributeNotice = prefab(
  <node name="propChangeCell" size={[240, 26]} anchor={BELOW}>
    <PropChangeCell />
    <Rich look="field" color="name" y={13} slot={prop.lab} />
  </node>,
);

/**
 * The icon is centred at y = 30, half of the 60. The two lines of text stand 13 above and below
 * that, at 43 and 17.
 */
export const artifactNotice = prefab(
  <Picture name="artifactPropChangeCell" frame="toast" size={[320, 60]} anchor={BELOW}>
    <ArtifactPropChangeCell />
    <PathPicture size={[48, 48]} x={-112} y={30} slot={artifact.icon} />
    <QualityName look="field" x={-80} y={43} anchor={LEFT} slot={artifact.qualityLab} />
    <Text text="效果加成" look="fieldSmall" color="heading" x={110} y={43} />
    <Rich look="fieldSmall" outline="black" color="name" x={-80} y={17} anchor={LEFT} slot={artifact.countLab} />
  </Picture>,
);
