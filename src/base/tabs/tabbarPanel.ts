import { box, label, type Parts, viewStack } from '../layout';
import { centered, column, fullPanel, pages, tabStrip, texts } from '../theme';

/** For tabs that bring no picture of their title. */
export const tabCaption = label({
  var: 'lblTitle',
  ...texts.plate,
  ...centered,
  overflow: 'shrink',
  centerX: 0,
  top: 16,
  width: 432,
  height: 76,
});

/** All of a dialog with one strip of tabs; others may lay something over it. */
export const tabbarPanel: Parts = [
  fullPanel({ titleSkin: '' }),
  tabCaption,
  column({}, [
    box({ var: 'boxContainer', ...pages.single, mouseThrough: true }),
    viewStack({ var: 'viewStack', ...pages.single, mouseThrough: true }),
    tabStrip({ var: 'tbrBottom' }),
  ]),
];
