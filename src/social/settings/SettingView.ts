/*
 * Shows the player's name, portrait and server, and lets him change sound, head bars and portrait
 * or go on to other dialogs. Two methods copy shared state to the controls: change_player_info
 * from the player record and onSystemSetChange from the system manager. onCreate runs both once,
 * after it has placed the sliders. The handlers for sound send a value to the system manager and
 * leave the display to onSystemSetChange, while changeFigure writes the player record itself and
 * then announces it.
 */
import type { Box, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import type { CheckBox } from '../../base/component/CheckBox';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { loginContext } from '../../core/login/LoginContext';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { platformSdk } from '../../shell/platform/platformSdk';
import { MiniGameSdk } from '../../shell/platform/sdk/MiniGameSdk';
import { ui } from '../../shell/ui';
import { CdkeyDlg } from './CdkeyDlg';
import { ChangePlayerInfoDlg } from './ChangePlayerInfoDlg';
import { figureNumber, figurePath, pickFigure } from './figures';
import { SettingVipDlg } from './SettingVipDlg';
import type { VolumeSlider } from './VolumeSlider';

/** Numbers of the settings in `SystemManager`. */
const setting = { musicVolume: 1, soundVolume: 2, hideHeadBars: 6, music: 14, sound: 15 } as const;
/**
 * Numbers under which the badge manager is given the two buttons.
 */
const badge = { realName: 167, service: 168 } as const;
/**
 * Goes to PlatformGiftDlg as its parameter; SettingVipDlg passes 1 and 2 to the same dialog.
 */
const realNamePage = 0;
/** Service and mail stand beside the real-name button, or share the row. */
const rowPlaces = { three: [250, 392], two: [162, 353] } as const;

/** The player himself, and how the game sounds and looks. */
export class SettingView extends View {
  override _modelEvents = [GameEvent.CHANGE_PLAYER_INFO, GameEvent.SYSTEM_SET_CHANGE];
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblServer: Label;
  declare lblOpenId: Label;
  declare btnMusic: Button;
  declare btnSound: Button;
  declare sldMusic: VolumeSlider;
  declare sldSound: VolumeSlider;
  declare chkHeadBars: CheckBox;
  declare btnChangeName: Button;
  declare btnRealName: Button;
  declare btnVip: Button;
  declare btnMail: Button;
  declare boxRow: Box;

  protected override onCreate(): void {
    const { badge: badges, system, platformGift } = gameGlobal.manager;
    badges.on(this.btnRealName, badge.realName);
    badges.on(this.btnVip, badge.service);
    this.btnVip.visible = !(platformSdk instanceof MiniGameSdk);
    this.btnChangeName.visible = !gameGlobal.isSubmitVersion;
    const { selectedServer } = loginContext.servers;
    // Without a selected server both halves fall back to empty text; otherwise the label would
    // read "undefined".
    this.lblServer.text = `${selectedServer?.name ?? ''}${selectedServer?.area ?? ''}`;
    this.lblOpenId.text = loginContext.player.openId;
    // The manager holds a fraction and the slider wants 0 to 100, so 0.35 becomes 35. Setting the
    // value from code sends no change event, so nothing is sent back to the manager here.
    this.sldMusic.value = 100 * system.systemMusicBarValue;
    this.sldSound.value = 100 * system.systemSoundBarValue;
    this.chkHeadBars.selected = system.systemIgnoreHpBar;
    this.btnRealName.visible = platformGift.checkRealNameBtnShow();
    // Needs the visibility set on the line before. With the real-name button shown the other two
    // stand at 250 and 392, without it at 162 and 353.
    [this.btnVip.x, this.btnMail.x] = this.btnRealName.visible ? rowPlaces.three : rowPlaces.two;
    this.change_player_info();
    this.onSystemSetChange();
  }

  change_player_info(): void {
    const { nickName, avatarUrl } = gameGlobal.manager.player.me;
    this.lblName.text = nickName;
    this.imgIcon.skin = avatarUrl;
  }

  onSystemSetChange(): void {
    const { system } = gameGlobal.manager;
    // Only the button and the slider's disabled state are refreshed; the knob stays where onCreate
    // or the player put it.
    showVolume(this.btnMusic, this.sldMusic, '音乐', system.systemMusicOpen, system.systemMusicBarValue);
    showVolume(this.btnSound, this.sldSound, '音效', system.systemSoundOpen, system.systemSoundBarValue);
  }

  // ---------------------------------------------------------------- how it sounds and looks

  protected onBtnMusicClick(): void {
    const { system } = gameGlobal.manager;
    // Flips the state held by the manager, not the one the button shows: 1 is on, 0 is off.
    system.setSoundSettingData(setting.music, system.systemMusicOpen ? 0 : 1);
  }
  protected onBtnSoundClick(): void {
    const { system } = gameGlobal.manager;
    system.setSoundSettingData(setting.sound, system.systemSoundOpen ? 0 : 1);
  }
  protected onSldMusicChange(): void {
    // Sends the slider's whole number from 0 to 100, not the fraction that systemMusicBarValue
    // gives back.
    gameGlobal.manager.system.setSoundSettingData(setting.musicVolume, this.sldMusic.value);
  }
  protected onSldSoundChange(): void {
    gameGlobal.manager.system.setSoundSettingData(setting.soundVolume, this.sldSound.value);
  }
  protected onChkHeadBarsChange(): void {
    const value = this.chkHeadBars.selected ? '1' : '0';
    // A refusal leaves the setting as it was, and the box says so.
    gameGlobal.manager.system.reqPreferenceSet(setting.hideHeadBars, value).catch(() => {
      if (!this.destroyed) this.chkHeadBars.selected = gameGlobal.manager.system.systemIgnoreHpBar;
    });
  }

  // ---------------------------------------------------------------- the player

  protected onImgIconClick(): Promise<void> {
    return this.changeFigure();
  }
  protected onBtnChangeIconClick(): Promise<void> {
    return this.changeFigure();
  }

  /**
   * Touches no control after its waits, so it may finish when the view is already gone. A portrait
   * from elsewhere counts as -1, which lets figure 0 pass as a change. Picking none or the same
   * figure sends no request.
   */
  private async changeFigure(): Promise<void> {
    const { player } = gameGlobal.manager;
    const { sex, avatarUrl } = player.me;
    const current = figureNumber(avatarUrl);
    const chosen = await pickFigure(sex, current);
    if (chosen === null || chosen === current) return;
    const path = figurePath(sex, chosen);
    try {
      await player.reqChangeRoleAvatar(path, true);
    } catch {
      return; // the player has read why
    }
    // Written only after the request succeeded, and before the event, because change_player_info
    // reads the path from the player record.
    player.me.avatarUrl = path;
    eventBus.event(GameEvent.CHANGE_PLAYER_INFO);
  }

  protected onBtnChangeNameClick(): void {
    ui.popup(ChangePlayerInfoDlg);
  }
  protected onBtnVipClick(): void {
    ui.popup(SettingVipDlg);
  }
  protected onBtnMailClick(): void {
    openScreen('MailDlg', 'showPop');
  }
  protected onBtnCdkeyClick(): void {
    ui.popup(CdkeyDlg);
  }
  protected onBtnRealNameClick(): void {
    openScreen('PlatformGiftDlg', 'popup', { params: [realNamePage] });
  }
}

/**
 * Shows one kind of sound: a volume of 0.354 is written as 35%. When it is off the percentage
 * stays readable, but the slider can't be used.
 */
function showVolume(button: Button, slider: VolumeSlider, name: string, isOn: boolean, volume: number): void {
  button.selected = isOn;
  button.label = `${name} ${Math.round(100 * volume)}%`;
  slider.disabled = !isOn;
}
