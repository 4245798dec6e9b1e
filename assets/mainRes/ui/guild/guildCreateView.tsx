/*
 * Lays out the page for founding a guild: the flag with its edit button at the left, name, shared
 * form and create button at the right.
 */
import { ActionRow, Button, Divider, Heading, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildCreateView } from '#src/game/modules/guild/view/GuildCreateView';
import { Form } from './form';
import { HungFlag, Input } from './parts';

const $ = slots(GuildCreateView);

/**
 * The form leaves out `counts`, so it has no letter count here. At 330 high it spans 196 to -134,
 * between the name box and the divider.
 */
export default prefab(
  <node name="guildCreateView">
    <GuildCreateView />
    <HungFlag height={440} size={[900, 690]} x={-195} y={9} slot={$.flag} />
    <Button label="定制旗帜" size={[218, 56]} x={-195} y={-308} slot={$.btnFlag} />
    <Panel kind="window" size={[542, 644]} x={386} y={-39}>
      <Heading text="公会名称" x={-241} y={286} />
      <Input size={[482, 52]} hint="点击输入公会名字" y={239} slot={$.nameBox} />
      <Form title="公会宣言" y={31} slot={$.form} />
      <Divider width={480} y={-193} />
      <ActionRow label="创建" width={482} y={-259} slot={$.action} />
    </Panel>
  </node>,
);
