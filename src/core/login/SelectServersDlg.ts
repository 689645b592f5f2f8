/*
 * Lets the player choose a server from tabs: the first lists the servers of his account, the
 * others fetch one page each from the login server. `selectTab` sets the tab, gets its servers and
 * hands them to the server list, whose cells `drawServerCell` fills. A click on a server stores
 * the choice in `loginContext.servers` and closes with `confirmed`; the caller reads it from
 * there.
 */
import type { DisplayNode, ImageBase, Label, ListCell } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { confirmed } from '../../base/DialogResult';
import { netService } from '../../net/netService';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { ui } from '../../shell/ui';
import { loginContext } from './LoginContext';
import type { ServerEntry } from './ServerList';
import { ServerStatusDrawer } from './serverStatus';

/** Marks of servers on which the account has no role; a smooth or hot one has none. */
const flagMarks: Record<number, string> = { 0: 'login/img_wei.png', 3: 'login/img_man.png' };

/** The account's servers, and all others page by page. */
export class SelectServersDlg extends BaseDialog {
  declare lstTab: List;
  declare lstServer: List;

  /** 0 shows the account's own servers, k + 1 page k of the list. */
  private selectedTab = -1;

  protected override onCreate(): void {
    const { servers } = loginContext;
    this.lstTab.array = ['已选角色', ...pageTitles(servers.maxServersNum, servers.getServerGroupNum())];
    // An account without servers of its own starts on the first page instead of an empty tab.
    this.selectTab(servers.checkRegisted() ? 0 : 1);
  }

  onLstTabRender(cell: ListCell, index: number): void {
    const selected = index === this.selectedTab;
    const title = part<Label>(cell, 'lblTab');
    title.text = String(this.lstTab.array[index]);
    title.color = selected ? '#ffe68f' : '#636363';
    part<ImageBase>(cell, 'imgTab').skin = selected ? 'login/btn_anyeqian.png' : 'login/btn_daqu2.png';
  }

  onLstTabCellClick(_event: unknown, index: number): void {
    if (index !== this.selectedTab) this.selectTab(index);
  }

  onLstServerRender(cell: ListCell, index: number): void {
    drawServerCell(cell, this.lstServer.array[index] as ServerEntry);
  }

  onLstServerCellClick(_event: unknown, index: number): void {
    const server = this.lstServer.array[index] as ServerEntry;
    // The setter gets the index less one: server 1 is passed as 0. It has to run before `close`,
    // as the caller reads the selection once the result is there.
    loginContext.servers.setSelectedServer(server.index - 1);
    this.close(confirmed);
  }

  /**
   * Callers do not wait for it, so a failed request is dealt with in here. The dialog may be
   * closed during the request, hence the checks of `destroyed` before its parts are touched.
   */
  private async selectTab(index: number): Promise<void> {
    const { net, servers } = loginContext;
    this.selectedTab = index;
    // Draws the tabs anew, as `onLstTabRender` compares each index with the `selectedTab` just
    // set.
    this.lstTab.refresh();
    if (index === 0) {
      this.showServers(servers.userServers);
      return;
    }
    // Blocks input until the page is there, so that no second tab can be chosen whose answer might
    // arrive in the wrong order.
    this.mouseEnabled = false;
    try {
      // Login servers close connections on which nothing happens.
      if (!netService.ws.isConnected) await net.connectLoginServer();
      // Tab 0 is the account's own, so tab 1 asks for page 0.
      const page = await servers.getserverList(index - 1);
      if (!this.destroyed) this.showServers(page);
    } catch {
      this.selectedTab = -1; // another tap on the tab asks again
      if (!this.destroyed) this.showServers([]);
      ui.toast('服务器列表加载失败，请重试');
    } finally {
      if (!this.destroyed) this.mouseEnabled = true;
    }
  }

  private showServers(servers: ServerEntry[]): void {
    this.lstServer.array = servers;
    this.lstServer.scrollTo(0);
  }
}

/** "1-30服" and so on; the last page keeps its full range. */
export function pageTitles(serverCount: number, pageSize: number): string[] {
  // 65 servers at 30 a page give three titles, the last "61-90服". A page size of 0 gives none;
  // dividing by it would ask for an endless array.
  const count = pageSize ? Math.ceil(serverCount / pageSize) : 0;
  return Array.from({ length: count }, (_, page) => {
    const first = page * pageSize + 1;
    const last = first + pageSize - 1;
    return first === last ? `${first}服` : `${first}-${last}服`;
  });
}

function drawServerCell(cell: ListCell, server: ServerEntry): void {
  const { servers } = loginContext;
  // Both are needed: a nickname with level 0 counts as no role.
  const hasRole = !!server.nickName && !!server.lvl;
  const open = servers.isCurServerOpen(server.openTime);
  // Despite its name the test holds from the fourth day on.
  const isNew = open && !servers.isCurServerNew(server.openTime) && server.flag !== 0;
  ServerStatusDrawer.drawServer(server, part<ImageBase>(cell, 'imgStatus'));
  part<Label>(cell, 'lblSeverName').text = server.name;
  part<Label>(cell, 'lblSeverArea').text = server.area;
  // The mark of a new server goes before that of its flag, but not where the account has a role:
  // there a server with flag 3 keeps its own mark.
  part<ImageBase>(cell, 'imgNew').skin =
    isNew && !hasRole ? 'login/img_xinfu.png' : (flagMarks[server.flag] ?? '');

  const state = part<Label>(cell, 'lblOpen');
  state.visible = open && !hasRole;
  state.text = server.flag === 0 ? '维护中' : '已开服';
  state.color = server.flag === 0 ? '#9d9d9d' : '#4eff00';

  const detail = part(cell, 'boxDetail');
  // The exact opposite of `state.visible`, since both take the same place. The box shows name and
  // level of a role, or else the opening day of a server not yet open.
  detail.visible = hasRole || !open;
  part<Label>(detail, 'lblFirst').text = hasRole ? server.nickName! : '开服时间';
  part<Label>(detail, 'lblSecond').text = hasRole
    ? `lv.${server.lvl}`
    : TimeUtil.serverMonthDay(server.openTime);
}

/**
 * The cast is unchecked: a name that differs from the layout shows up only when the part is used.
 */
function part<Type extends DisplayNode = DisplayNode>(parent: DisplayNode, name: string): Type {
  return parent.getChildByName(name) as Type;
}
