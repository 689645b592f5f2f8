/*
 * Founds a guild under a name the player types, and shows the item and count it costs as read from
 * the game configuration. The name is checked here before the server is asked, and the dialog
 * closes with the code for success only after a truthy answer.
 */
import { gameConf } from '#data';
import type { Label, TextInput } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { parseItemCount } from '../../shell/text/parseLists';

const created = 2;
/**
 * One to five characters from U+4E00 to U+9FA5, so letters, digits and spaces are refused, and so
 * is the empty name.
 */
export const isGuildName = (name: string): boolean => /^[\u4e00-\u9fa5]{1,5}$/.test(name);

export class GuildCreateDlg extends BaseDialog {
  declare iptName: TextInput;
  declare lblWarning: Label;
  declare viewCost: ItemIcon;
  declare lblCost: Label;

  protected override onCreate(): void {
    const { idx, count } = parseItemCount(gameConf.buildGuild);
    this.viewCost.showItem(idx);
    this.lblCost.text = `x${count}`;
  }

  protected async onBtnCreateClick(): Promise<void> {
    const name = this.iptName.text;
    // Hides the warning of an earlier attempt, so that it shows only if this name fails as well.
    this.lblWarning.visible = false;
    if (!name) queueMessage('请输入行会名');
    else if (!isGuildName(name)) this.lblWarning.visible = true;
    else if ((await gameGlobal.manager.guild.reqGuildCreate(name)) && !this.destroyed) this.close(created);
  }
}
