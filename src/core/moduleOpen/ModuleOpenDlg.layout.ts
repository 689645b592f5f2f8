/*
 * Describes the dialog for a newly opened feature: a backdrop between two lines, a heading, and
 * places for the feature's picture and name, which the dialog fills in by `var`.
 */
import { image, label, view } from '../../base/layout';
import { centered, picture, texts } from '../../base/theme';

const width = 720;
/**
 * The backdrop runs from 24 to 376; the lines start two pixels above these edges, at 22 and 374.
 */
const height = 400;

export default {
  ModuleOpenDlg: view({ width, height }, [
    picture('common/img_heidi.png', { y: 24, width, height: height - 48 }),
    picture('common/img_fengexian.png', { y: 22, width }),
    picture('common/img_fengexian.png', { y: height - 26, width }),
    picture('common/img_xiaobiaoti.png', { centerX: 0, y: 0 }),
    label({ ...texts.heading, ...centered, text: '新功能开启', width, height: 48 }),
    // It grows and shrinks about its middle.
    image({ var: 'imgIcon', width: 144, height: 144, anchorX: 0.5, anchorY: 0.5, centerX: 0, y: 152 }),
    image({ var: 'imgName', width: 240, height: 64, centerX: 0, y: 272 }),
  ]),
};
