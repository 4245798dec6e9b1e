/*
 * Lets the player pick a server: tabs on the left, the servers in two columns on the right, and a
 * legend of their states at the foot. SelectSeverPanel is given the tabs, the list and the hint
 * for an empty list through $, and the cells of both lists come from prefabs.
 */
import { CloseArea, Dialog, Empty, FILL, List, LongTabs, Panel, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButtonType } from '#src/game/component/buttons/UIButton';
import { NavBtnVir } from '#src/game/component/lists/navigation/NavBtn';
import { SelectSeverPanel } from '#src/game/modules/login/view/SelectSeverPanel';
import serverItem from './serverItem';

const $ = slots(SelectSeverPanel);
const tab = slots(NavBtnVir);
/**
 * As wide as the tab strip in the dialog, 146, so change both together.
 */
const TAB = [146, 54] as const;

/**
 * The two chips share one place and the selected one starts hidden. The title begins in the muted
 * colour set on the text; `selectColor` is the lighter one for the selected state.
 */
const serverType = prefab(
  <node name="ServerType" size={TAB}>
    <NavBtnVir buttonType={UIButtonType.Radio} selectColor={0xfff3d0} />
    <Picture frame="chip" size={TAB} nodeSlot={tab.normalNode} />
    <Picture frame="chip-selected" size={TAB} active={false} nodeSlot={tab.selectedNode} />
    <Text look="body" color={0xaeb7c6} maxWidth={124} slot={tab.buttonTitle} />
  </node>,
  NavBtnVir,
);

/**
 * The legend pairs two arrays by index, so their order must agree: 0 is 流畅 with state-smooth at x
 * = 112, 1 is 爆满 with state-full at 202, 2 is 维护 with state-closed at 292.
 */
export default prefab(
  <node name="selectServer" size={[1366, 768]}>
    <SelectSeverPanel showMask maskOpacity={140} />
    <Widget margins={FILL} />
    <CloseArea />
    <Dialog title="选择区服" size={[732, 656]} closes>
      <LongTabs tab={serverType} kind="side" size={[146, 510]} x={-272} y={-4} slot={$.typeBar} />
      <Panel kind="well" size={[528, 518]} x={80} y={-4}>
        <List cell={serverItem} size={[502, 496]} columns={2} gap={8} slot={$.serverList} />
        <Empty text="该大区无可用服务器" nodeSlot={$.empty} />
      </Panel>
      {(['流畅', '爆满', '维护'] as const).map((text, i) => (
        <node x={112 + i * 90} y={-291}>
          <Picture frame={`state-${['smooth', 'full', 'closed'][i]}`} size={[24, 24]} />
          <Text text={text} look="small" x={18} anchor={[0, 0.5]} />
        </node>
      ))}
    </Dialog>
  </node>,
);
