/*
 * Switches the start area of the login between two states: typing an account, or showing the
 * chosen server. It keeps no server of its own but reads `loginContext.servers.selectedServer`,
 * which SelectServersDlg changes before it closes. The start button only raises START_GAME_CLICK;
 * the entry itself is left to whoever listens.
 */
import type { Box, ImageBase, Label, TextInput } from '#engine';
import type { Button } from '../../base/component/Button';
import { confirmed } from '../../base/DialogResult';
import { View } from '../../base/View';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { PlatformEnv, platformConfig } from '../../shell/platform/platformConfig';
import { ui } from '../../shell/ui';
import { loginContext } from './LoginContext';
import { SelectServersDlg } from './SelectServersDlg';
import { reviewServerIndex, type ServerEntry } from './ServerList';
import { ServerStatusDrawer } from './serverStatus';

/** Account, chosen server and the start button. */
export class LoginStartGame extends View {
  declare btnStart: Button;
  declare inputAccout: Box;
  declare account: TextInput;
  declare selector: Box;
  declare openStatusIcon: ImageBase;
  declare serverName: Label;
  declare lblSelect: Label;

  private accountShown = false;

  protected override onCreate(): void {
    if (loginContext.servers.selectedServer) return; // the login was quicker
    this.showAccountInput(platformConfig.env === PlatformEnv.DEVELOPMENT);
  }

  /** Where the platform has no login of its own, the player types his account. */
  showAccountInput(visible: boolean): void {
    this.inputAccout.visible = visible;
    this.btnStart.visible = true;
    this.selector.visible = false;
  }

  setVisible(visible: boolean): void {
    this.visible = visible;
    // The account is filled in at the first showing only; later calls would otherwise overwrite
    // what the player has typed since.
    if (!visible || this.accountShown) return;
    this.accountShown = true;
    this.account.text = loginContext.player.openId;
  }

  /**
   * Counterpart of `showAccountInput`: both set the same three parts, because the input and the
   * selector share one place.
   */
  selectServerButtonType(): void {
    this.selector.visible = true;
    this.btnStart.visible = true;
    this.inputAccout.visible = false;
    this.updateServer(loginContext.servers.selectedServer);
  }

  updateServer(server: ServerEntry | undefined): void {
    ServerStatusDrawer.drawServer(server, this.openStatusIcon, this.serverName);
    // Without a choice of servers the hint to choose goes, too; `onSelectorClick` returns early on
    // the same condition.
    this.lblSelect.visible = !this.isReviewServer;
  }

  onBtnStartClick(): void {
    eventBus.event(GameEvent.START_GAME_CLICK);
  }

  async onSelectorClick(): Promise<void> {
    if (this.isReviewServer) return;
    const dialog = await ui.show(SelectServersDlg, { closeOnClick: true });
    const { result } = await dialog.wait();
    // The dialog has already stored the choice in the context, so `confirmed` just tells that it
    // is worth drawing again. Any other result leaves the display as it is.
    if (result === confirmed) this.updateServer(loginContext.servers.selectedServer);
  }

  private get isReviewServer(): boolean {
    return loginContext.servers.selectedServer?.index === reviewServerIndex;
  }
}
