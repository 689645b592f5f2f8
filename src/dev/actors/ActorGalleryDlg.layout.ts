import { box, dialog, label } from '../../base/layout';
import { tabBar, texts } from '../../base/theme';

export default {
  ActorGalleryDlg: dialog({}, [
    box({ var: 'boxScene', width: 720, height: 1280 }),
    label({ var: 'lblCost', ...texts.small, x: 24, y: 24 }),
    tabBar({ var: 'tabPages', labels: '众生,动作,技能,数字,人海', x: 24, bottom: 24, on: 'change' }),
  ]),
};
