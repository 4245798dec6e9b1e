/*
 * Shows a small notice that a boss has come, with his picture, his name, a button to go there and
 * one to close it. The component and the Layout sit on the outer node, which stays active; the
 * panel inside is what gets switched.
 */
import { Button, IconButton, Panel, PathPicture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { OpenServerBossComp } from '#src/game/modules/main/view/top/OpenServerBossComp';

/**
 * The body is marked as a node, the others as what they show or do.
 */
const $ = slots(OpenServerBossComp);

/** It takes no room while he hasn't come. */
export default prefab(
  <node name="openServerBoss" size={[300, 110]}>
    <OpenServerBossComp />
    <Layout kind="column" resize="container" />
    <Panel name="body" kind="hud" size={[300, 110]} active={false} nodeSlot={$.body}>
      <PathPicture size={[84, 84]} x={-96} slot={$.img_icon} />
      <Text look="field" color="heading" x={-42} y={32} anchor={[0, 0.5]} maxWidth={86} slot={$.label_name} />
      <Text text="已降临" look="field" color="loss" x={78} y={32} />
      <Button kind="gold" label="立即前往" size={[156, 48]} x={48} y={-18} slot={$.btn_go} />
      <IconButton frame="button-close" size={[34, 34]} x={130} y={34} slot={$.btn_close} />
    </Panel>
  </node>,
);
