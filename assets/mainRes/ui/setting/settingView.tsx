/*
 * Lays out the settings window: a dialog with a row of tabs, a sunken panel and the five pages
 * stacked over it. The PageStack stands outside the Dialog, so pages are placed from the middle of
 * the window.
 */
import { Dialog, PageStack, Panel, Tab } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SettingView } from '#src/game/modules/setting/view/SettingView';
import cdKeyPage from './setCdKeyPage';
import fightPage from './setFightPage';
import normalPage from './setNormalPage';
import privatePage from './setPrivatePage';
import viewPage from './setViewPage';

const $ = slots(SettingView);
/**
 * The pages given to PageStack below stand in this same order, so a tab that is added or moved
 * needs its page added or moved too.
 */
const TABS = [
  ['通用', $.btnNormal],
  ['战斗', $.btnFight],
  ['显示', $.btnView],
  ['兑换码', $.btnCdKey],
  ['私隐合规', $.btnPrivate],
] as const;

export default prefab(
  <node name="settingView" size={[1366, 768]}>
    <SettingView />
    <Dialog size={[980, 680]} title="设置" closes>
      <node name="tabs" x={-393} y={243}>
        {TABS.map(([label, slot], i) => (
          <Tab label={label} size={[130, 50]} x={i * 136} slot={slot} />
        ))}
      </node>
      <Panel kind="well" size={[940, 542]} y={-49} />
    </Dialog>
    <PageStack pages={[normalPage, fightPage, viewPage, cdKeyPage, privatePage]} slot={$.pages} />
  </node>,
);
