/*
 * Shows a server's load as an icon and its name as text, on whichever of the two components the
 * caller hands over.
 */
import type { ImageBase, Label } from '#engine';
import type { ServerEntry } from './ServerList';

/** Status icons by the load of a server: maintenance, smooth, hot, full. */
export const serverStatusSkin: Record<number, string> = {
  0: 'login/img_weihu.png',
  1: 'login/img_liuchang.png',
  2: 'login/img_huobao.png',
  3: 'login/img_man.png',
};

export const ServerStatusDrawer = {
  drawServer(server: ServerEntry | undefined, icon?: ImageBase | null, label?: Label | null): void {
    // Without a server both components stay as they were.
    if (!server) return;
    if (icon) {
      // An unknown load clears the picture.
      icon.skin = serverStatusSkin[server.flag] ?? '';
      icon.visible = true;
    }
    if (label) label.text = server.name + server.area;
  },
};
