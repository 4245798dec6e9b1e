/*
 * Lays out one suggestion of where to go: an icon, a name, a button to go there and a ribbon that
 * marks it as recommended. The ribbon is a node with its own slot, so GotoViewTipItem can treat
 * picture and text as one.
 */
import { Button, Picture, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { GotoViewTipItem } from '#src/game/modules/tips/view/GotoViewTipItem';

const $ = slots(GotoViewTipItem);

/**
 * The name may run from -88 to 48, which keeps it 10 clear of the button's left edge at 58.
 */
export default prefab(
  <node name="GotoViewTipItem" size={[336, 84]}>
    <GotoViewTipItem />
    <Picture frame="row" size={[336, 84]} />
    <node name="icon" size={[60, 60]} x={-128}>
      <Sprite size="custom" />
      <ResSprite slot={$.iconSpr} />
    </node>
    <Text name="name" color="name" x={-88} anchor={[0, 0.5]} maxWidth={136} slot={$.nameLab} />
    <Button name="goto" label="前往" size={[100, 44]} x={108} slot={$.gotoBtn} />
    <node name="sell" x={-58} y={28} slot={$.sellNode}>
      <Picture frame="tag-ribbon" size={[60, 24]} />
      <Text text="推荐" look="fieldSmall" color="name" x={-4} y={1} />
    </node>
  </node>,
);
