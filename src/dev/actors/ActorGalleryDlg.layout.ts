/*
 * Lays out a full-screen box for the map and six tabs, in the order of `pages`.
 */
import { box, dialog } from '../../base/layout';
import { tabBar } from '../../base/theme';

export default {
  ActorGalleryDlg: dialog({}, [
    box({ var: 'boxScene', width: 720, height: 1280 }),
    tabBar({ var: 'tabPages', labels: '众生,动作,技能,数字,人海,画像', x: 24, bottom: 24, on: 'change' }),
  ]),
};
