/*
 * Catches buttons that would do nothing when tapped: each name needs an entry in `homeButtons` or
 * a click method on `HomeDlg`.
 */
import { expect, it } from 'vitest';
import { HomeDlg } from '../HomeDlg';
import layouts from '../HomeDlg.layout';
import { homeButtons } from './homeButtons';

it('does something for every button that opens with a module or that the guide points at', () => {
  const { uiOpen, uiGuide } = layouts.HomeDlg;
  const names = Object.keys({ ...uiOpen, ...uiGuide });
  const dead = names.filter((name) => {
    // `btnBag` gives `onBtnBagClick`.
    const method = `on${name.replace(/^./, (first) => first.toUpperCase())}Click`;
    return !(name in homeButtons || method in HomeDlg.prototype);
  });
  // The count keeps empty lists from passing.
  expect([names.length > 20, dead]).toEqual([true, []]);
});
