import { expect, it } from 'vitest';
import { type Label, stage, type UIComponent } from '#engine';
import { registerLoginComponents } from '../base/components';
import readme from '../base/README.md?raw';
import { registerViewClass } from '../base/registerViewClass';
import { click, pass } from '../base/testing';
import { UIFacade } from '../base/UIFacade';
import { View } from '../base/View';
import { installUi, ui } from '../shell/ui';
import { SampleDlg } from './SampleDlg';
import layouts from './SampleDlg.layout';
import layoutSource from './SampleDlg.layout.ts?raw';
import source from './SampleDlg.ts?raw';

it('is a dialog with tabs, a list and two buttons, as the readme shows it', async () => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(SampleDlg, 'SampleDlg');
  View.setSkinMap(layouts);
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });

  const opening = ui.showMain(SampleDlg);
  await pass(60);
  const dialog = await opening;
  const names = () =>
    dialog.lstFruit.cells.map((cell) => (cell as unknown as { lblName: Label }).lblName.text);
  expect(names()).toEqual(['青梅', '樱桃', '枇杷']);
  click(dialog.tabKind.items[1]!);
  await pass(20);
  expect(names().slice(0, 2)).toEqual(['柿饼', '蜜枣']);

  const answer = dialog.wait();
  click((dialog as unknown as { btnBuy: UIComponent }).btnBuy);
  expect(await answer).toEqual({ result: 2, data: 1 });

  const [layoutText, text] = [...readme.matchAll(/```ts\n.*\n([^`]*)```/g)].map(([, code]) => code!);
  expect([layoutSource.includes(layoutText!), source.includes(text!)]).toEqual([true, true]);
});
