/*
 * Connects the sound, frame rate and account controls with the managers behind them. refresh
 * copies the stored state into the controls, and runs when the page is shown and after a switch or
 * a reset. Dragging a slider takes a shorter way: the level goes to SoundManager, then showVolumes
 * redraws the bars and numbers from the sliders alone.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Slider } from '../../../../engine/components/Slider';
import { stage } from '../../../../engine/node/Stage';
import { StoreMgr } from '../../../../manager/settings/StoreMgr';
import { PlatFormUtils } from '../../../../platform/PlatFormUtils';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ask } from '../../msgBox/model/ask';

const LOW = 30;
const HIGH = 60;

/** Sound, frame rate, who the player is, and the ways out. */
export class SetNormalPage extends BasePage {
  btn_bgMusicSwitch!: UIButton;
  musicSlider!: Slider;
  musicBar!: ProgressBar;
  musicVolume!: Label;
  btn_audioSwitch!: UIButton;
  audioSlider!: Slider;
  audioBar!: ProgressBar;
  bgAudioVolume!: Label;
  highFrameRateSwitch!: UIButton;
  nameLab!: Label;
  idLab!: Label;
  serverLab!: Label;
  copyBtn!: UIButton;
  resetBtn!: UIButton;
  logoutBtn!: UIButton;
  centerBtn!: UIButton;

  protected override onLoad(): void {
    this.btn_bgMusicSwitch.setOnClick(this.switchMusic, this);
    this.btn_audioSwitch.setOnClick(this.switchEffects, this);
    this.musicSlider.node.on('slid', (level) => this.slideMusic(level), this);
    this.audioSlider.node.on('slid', (level) => this.slideEffects(level), this);
    this.highFrameRateSwitch.setOnClick(this.switchFrameRate, this);
    this.copyBtn.setOnClick(this.copy, this);
    this.resetBtn.setOnClick(this.reset, this);
    this.logoutBtn.setOnClick(() => App.SdkManger.Logout(), this);
    this.centerBtn.setOnClick(() => App.SdkManger.openHelpCenter(), this);
  }

  override onPage(): void {
    this.refresh();
  }

  private refresh(): void {
    const { bgMusicSwitch, audioEffectSwitch, bgMusicVolume, audioEffectVolume } = App.UserController.userInfo;
    this.btn_bgMusicSwitch.checked = bgMusicSwitch;
    this.btn_audioSwitch.checked = audioEffectSwitch;
    // Stored volumes run from 0 to 100 and sliders from 0 to 1, so 70 becomes 0.7. A sound that is
    // off shows 0 while its stored volume is kept, and turning it on again brings the slider back
    // there.
    this.musicSlider.value = bgMusicSwitch ? bgMusicVolume / 100 : 0;
    this.audioSlider.value = audioEffectSwitch ? audioEffectVolume / 100 : 0;
    this.showVolumes();
    // What the game draws, not what is set: on slow devices it lowers the rate itself.
    this.highFrameRateSwitch.checked = stage.frameRate >= HIGH;
    this.centerBtn.node.active = App.SdkManger.hasHelpCenter();
    const { name, id } = App.UserController.userInfo;
    this.nameLab.string = name;
    this.idLab.string = String(id);
    this.serverLab.string = `${AppConfig.serverID} ${AppConfig.serverName}`;
  }

  /**
   * Reads the sliders and not userInfo, so their values must be set before the call. A slider at
   * 0.456 is written as 46.
   */
  private showVolumes(): void {
    const { musicSlider, audioSlider } = this;
    this.musicBar.value = musicSlider.value;
    this.audioBar.value = audioSlider.value;
    this.musicVolume.string = String(Math.round(100 * musicSlider.value));
    this.bgAudioVolume.string = String(Math.round(100 * audioSlider.value));
  }

  // Sound

  private switchMusic(): void {
    App.SoundManager.setBgOn(this.btn_bgMusicSwitch.checked);
    // The slider must follow the switch, to 0 or to the stored volume.
    this.refresh();
  }
  private switchEffects(): void {
    App.SoundManager.setEffectOn(this.btn_audioSwitch.checked);
    this.refresh();
  }

  private slideMusic(level: number): void {
    App.SoundManager.setBgVolume(level);
    // Dragging up from silence turns the music on. Dragging down to 0 leaves the switch as it is.
    if (level > 0 && !this.btn_bgMusicSwitch.checked) {
      App.SoundManager.setBgOn(true); // only once: the track begins anew
      this.btn_bgMusicSwitch.checked = true;
    }
    this.showVolumes();
  }
  private slideEffects(level: number): void {
    App.SoundManager.setEffectVolume(level);
    if (level > 0 && !this.btn_audioSwitch.checked) {
      App.SoundManager.setEffectOn(true);
      // Setting the switch here keeps the next step of the same drag from turning the effects on
      // again.
      this.btn_audioSwitch.checked = true;
    }
    this.showVolumes();
  }

  // Frame rate

  private async switchFrameRate(): Promise<void> {
    const isHigh = this.highFrameRateSwitch.checked;
    if (!isHigh || (await ask({ text: App.getLanCustom('set_tip2') }))) {
      App.UserController.userInfo.highFrameRate = isHigh;
      stage.frameRate = isHigh ? HIGH : LOW;
    }
    // The page may be gone by the time the question is answered. If the player declined, refresh
    // sets the switch back to the rate that is still drawn.
    if (this.isValid) this.refresh();
  }

  // The player

  private async copy(): Promise<void> {
    // The text is taken from the labels, so it holds what refresh last wrote there, and the server
    // line has both number and name.
    const { nameLab, idLab, serverLab } = this;
    const lines = [`角色名：${nameLab.string}`, `角色ID：${idLab.string}`, `区服：${serverLab.string}`];
    const isCopied = await PlatFormUtils.copyToClipboard(lines.join('\n'));
    App.showTip(isCopied ? '复制成功' : '复制失败');
  }

  /** What runs now goes on as it does until the settings are applied again. */
  private reset(): void {
    StoreMgr.defaultSetting();
    // The controls are redrawn from the defaults before the others hear of the change.
    this.refresh();
    App.EventManager.emitEvent(GameEvent.GAME_SETTING_FINISH);
  }
}
