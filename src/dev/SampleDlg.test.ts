/*
 * Drives the sample shop through a purchase with the real layouts and message box but a made-up
 * clock, player and network, then checks that the readme quotes the sources exactly. The purchase
 * is refused once and agreed to once, so a single request must go out. The clock is shared by
 * whatever runs after a test, so it is given back each time.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { type Label, setClock, stage, type UIComponent } from '#engine';
import { pb } from '#pb';
import { registerLoginComponents } from '../base/components';
import { MsgBox } from '../base/MsgBox';
import boxLayouts from '../base/MsgBox.layout';
import readme from '../base/README.md?raw';
import { registerViewClass } from '../base/registerViewClass';
import { click, pass } from '../base/testing';
import { UIFacade } from '../base/UIFacade';
import { View } from '../base/View';
import { installManagers } from '../core/testing';
import { netService } from '../net/netService';
import { gameGlobal } from '../shell/gameGlobal';
import { installUi, ui } from '../shell/ui';
import { SampleCellView, SampleDlg } from './SampleDlg';
import layouts from './SampleDlg.layout';
import layoutSource from './SampleDlg.layout.ts?raw';
import source from './SampleDlg.ts?raw';

type FruitCell = SampleCellView & { btnBuy: UIComponent };

afterEach(() => setClock(null));

it('sells fruit to who says yes, as the readme shows it', async () => {
  let time = 0;
  setClock(() => time);
  stage.size(720, 1280);
  registerLoginComponents();
  // The layout names the row view by a string, so the classes must be registered under these names
  // before the dialog opens.
  for (const [name, type] of Object.entries({ SampleDlg, SampleCellView, MsgBox }))
    registerViewClass(type, name);
  View.setSkinMap({ ...layouts, ...boxLayouts });
  installUi(new UIFacade());
  ui.init({ loadingImpl: View, messageBoxImpl: MsgBox });
  Data.buildData({}, { asyncDataGetter: async () => [] });
  // 50 gold covers the fruit at 20 that the test buys.
  installManagers({ player: { me: { gold: 50, updateData() {} } }, show: { popUpCommonRewardDlg() {} } });
  Object.assign(gameGlobal, { me: { gold: 50 } });
  const requests: pb.StoreBuyGoodsReq[] = [];
  // Keeps the request for the check below and answers with an empty acknowledgement, so nothing
  // goes to a server.
  vi.spyOn(netService, 'sendAndWait').mockImplementation((async (request: pb.StoreBuyGoodsReq) => {
    requests.push(request);
    return new pb.StoreBuyGoodsAck();
  }) as never);

  const opening = ui.showMain(SampleDlg);
  await pass(60);
  const dialog = await opening;
  // Hidden cells are left out, so a cell that the list keeps without an item does not count as
  // fruit.
  const cells = () => dialog.lstFruit.cells.filter(({ visible }) => visible) as FruitCell[];
  const names = () => cells().map(({ lblName }: { lblName: Label }) => lblName.text);
  expect([names(), dialog.lblTime.text]).toEqual([['青梅', '樱桃'], '01:00:00 后打烊']);

  // `btnSecond` says no and must send nothing; `btnFirst` says yes. The array match below also
  // checks the length, so a request after the refusal would fail it.
  for (const answer of ['btnSecond', 'btnFirst'] as const) {
    time += 1000; // a second tap within 200 ms is dropped
    click(cells()[0]!.btnBuy);
    await pass(300);
    const [box] = ui.manager.getDialogs(MsgBox)!;
    click((box as unknown as Record<typeof answer, UIComponent>)[answer]);
    await pass(300);
  }
  expect(requests).toMatchObject([{ id: 1, count: 1 }]);

  dialog.tabKind.selectedIndex = 2;
  await pass(20);
  expect([names(), dialog.lstFruit.emptyView!.visible]).toEqual([[], true]);
});

it('stands in the readme word for word', () => {
  // Takes the code after the heading comment up to the closing fence. The result must be two
  // blocks, both found in a source with the same spaces and line ends, so a change to quoted code
  // needs the same change in the readme.
  const shown = [...readme.matchAll(/```ts\n\/\/ SampleDlg[^\n]*\n(.*?)```/gs)].map(([, code]) => code!);
  expect(shown.map((code) => layoutSource.includes(code) || source.includes(code))).toEqual([true, true]);
});
