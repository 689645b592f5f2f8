/*
 * Shows a tapped player's icon and name near the top of the screen, and opens the full details
 * when it is clicked itself. setData supplies the player before a click can lead anywhere.
 */
import { type ImageBase, type Label, NodeEvent, stage } from '#engine';
import { acceptClick, View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { stripServerPrefix } from '../../shell/text/names';

const top = 150;

/** A player whom one has tapped where nobody fights. Another tap tells more of him. */
export class WatchPlayerDetailView extends View {
  declare imgIcon: ImageBase;
  declare lblNickName: Label;

  private serverId = 0;
  private userId = 0;

  protected override onCreate(): void {
    this.x = Math.floor((stage.width - this.width) / 2);
    this.y = top;
    this.on(NodeEvent.CLICK, this, this.openDetails);
  }

  setData(serverId: number, userId: number, icon: string, name: string): void {
    this.serverId = serverId;
    this.userId = userId;
    this.imgIcon.skin = icon;
    this.lblNickName.text = stripServerPrefix(name);
  }

  /**
   * Takes the view off its parent but keeps both ids; the next setData replaces them.
   */
  clear(): void {
    this.imgIcon.skin = '';
    this.removeSelf();
  }

  private openDetails(): void {
    const { serverId, userId } = this;
    // An id of 0 means no player has been set, and the click does nothing. acceptClick is asked
    // last, only when there is somebody to show.
    if (serverId && userId && acceptClick(this))
      void openScreen('ShowPlayerDetailsDlg', 'popup', { params: [serverId, userId] });
  }
}
