/*
 * Lays out the general settings page: music and effect volume, frame rate, facts about the
 * character, and buttons for logging out, support and defaults. Each sound row joins a switch with
 * the parts made by Volume, and SetNormalPage holds a separate slider, bar and label for each.
 * Positions are measured from LEFT, the left edge shared by all settings pages.
 */
import { Bar, Button, Panel, Picture, Switch, Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import type { ProgressBar } from '#src/engine/components/ProgressBar';
import { Slider } from '#src/engine/components/Slider';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { SetNormalPage } from '#src/game/modules/setting/view/SetNormalPage';
import { Group, LEFT, Row } from './parts';

const $ = slots(SetNormalPage);
/**
 * Both volume rows use this one handle slot, since it names a field of Slider; what differs
 * between them is the slot that holds the Slider itself.
 */
const slider = slots(Slider);

/**
 * Length of the volume track. The node and the bar both use it, so the filled part and the thumb
 * cover the same distance; it runs from x -178 to 318.
 */
const TRACK = 496;

/** Its field is higher than the track, for thumbs. */
const Volume = (parts: { slider: SlotsOf<Slider>; bar: SlotsOf<ProgressBar>; label: SlotsOf<Label> }) => [
  <node size={[TRACK, 52]} x={LEFT + 276 + TRACK / 2}>
    <Slider slot={parts.slider} />
    <Bar color="gold" width={TRACK} slot={parts.bar} />
    <Picture frame="slider-thumb" nodeSlot={slider.handle} />
  </node>,
  <Text look="itemName" color="name" x={-LEFT - 30} anchor={[1, 0.5]} slot={parts.label} />,
];

const FACTS = [
  ['角色名：', $.nameLab],
  ['角色ID：', $.idLab],
  ['区服：', $.serverLab],
] as const;

/**
 * Volume returns an array, and it is spread because Row flattens its children by one level only.
 * The facts stand at y 31, 0 and -31. Their values start at x -352 and may be 610 wide, so they
 * end at 258, clear of the copy button, which begins at 292.
 */
export default prefab(
  <node name="setNormalPage">
    <SetNormalPage />
    <Group text="声音设置" y={191} />
    <Row text="背景音乐" y={136}>
      {[
        <Switch x={LEFT + 188} slot={$.btn_bgMusicSwitch} />,
        ...Volume({ slider: $.musicSlider, bar: $.musicBar, label: $.musicVolume }),
      ]}
    </Row>
    <Row text="背景音效" y={72}>
      {[
        <Switch x={LEFT + 188} slot={$.btn_audioSwitch} />,
        ...Volume({ slider: $.audioSlider, bar: $.audioBar, label: $.bgAudioVolume }),
      ]}
    </Row>
    <Group text="帧率设置" y={9} />
    <Row text="高帧率模式" y={-46}>
      <Switch x={LEFT + 188} slot={$.highFrameRateSwitch} />
    </Row>
    <Group text="角色信息" y={-105} />
    <Panel kind="card" size={[906, 110]} y={-188}>
      {FACTS.map(([text, slot], i) => (
        <node y={31 - i * 31}>
          <Text text={text} color="note" x={LEFT + 24} anchor={[0, 0.5]} />
          <Text color="name" x={LEFT + 102} anchor={[0, 0.5]} maxWidth={610} slot={slot} />
        </node>
      ))}
      <Button label="复制信息" size={[146, 50]} x={365} slot={$.copyBtn} />
    </Panel>
    <Button kind="red" label="登出" size={[148, 50]} x={-379} y={-285} slot={$.logoutBtn} />
    <Button label="联系客服" size={[160, 50]} x={211} y={-285} slot={$.centerBtn} />
    <Button label="恢复默认" size={[148, 50]} x={379} y={-285} slot={$.resetBtn} />
  </node>,
);
