/*
 * Plays the claim of a floor's task reward through both dialogs, with the network replaced by a
 * stub. The floor dialog loads one finished task, its reward button opens the gift dialog, and the
 * button there is tapped twice: the server refuses the first claim and pays the second. The
 * variable isPaid carries the outcome of each round from the loop to the stub.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock, stage } from '#engine';
import { pb } from '#pb';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { click, pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { tableRows } from '../../battle/actor/testing';
import { installManagers } from '../../core/testing';
import icons from '../../items/icons/icons.layout';
import { views as iconViews } from '../../items/icons/views';
import { netService } from '../../net/netService';
import { eventBus } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi, ui } from '../../shell/ui';
import { GiftRewardDlg } from '../../shop/vip/GiftRewardDlg';
import gift from '../../shop/vip/vip.layout';
import { BossHouseDesDlg } from './BossHouseDesDlg';
import { KillTaskCellView } from './KillTaskCellView';
import layouts from './maps.layout';

const floorScene = 50_001;
/**
 * Progress 3 meets the 3 that the task row below asks for, so the task counts as done.
 */
const killed = { taskId: 1, progress: 3 };

// The clock set by the test would otherwise outlive it.
afterEach(() => setClock(null));

it('hands over what the tasks of a floor bring, once the server has paid', async () => {
  let time = 0;
  setClock(() => time);
  stage.size(720, 1280);
  registerLoginComponents();
  for (const [name, type] of Object.entries({
    ...iconViews,
    BossHouseDesDlg,
    GiftRewardDlg,
    KillTaskCellView,
  }))
    registerViewClass(type, name);
  View.setSkinMap({ ...icons, ...layouts, ...gift });
  installUi(new UIFacade());
  ui.init({ loadingImpl: View, modelEventsDispatcher: eventBus });
  // One floor and one task, three of monster 900, so that this single task completes the floor.
  Data.buildData(
    {
      BossHourses: tableRows('BossHourse', {
        1: { id: 1, sceneId: floorScene, mapAddress: 'house_7.png' },
      }),
      BossHourseTasks: tableRows('BossHourseTask', { 1: { id: 1, killCondition: [900, 3, {}] } }),
      monsters: tableRows('Monster', { 900: { idx: 900, name: '石魔' } }),
    },
    { asyncDataGetter: async () => [] },
  );
  installManagers({ bag: { isFull: () => false }, player: { me: { updateData() {} } } });
  Object.assign(gameGlobal, { me: { gold: 50 } });
  let isPaid = false;
  const claims: pb.BossHourseTakeRewardReq[] = [];
  // Claims are recorded and answered according to isPaid; whatever else is sent gets the task
  // list, with the reward still to be had.
  vi.spyOn(netService, 'sendAndWait').mockImplementation((async (request: pb.Message) => {
    if (!(request instanceof pb.BossHourseTakeRewardReq))
      return new pb.LoadBossHourseTaskAck({ tasks: [killed], hasGot: false });
    claims.push(request);
    if (!isPaid) throw { code: 1 };
    return new pb.BossHourseTakeRewardAck();
  }) as never);

  const opening = ui.popup(BossHouseDesDlg, { params: [{ data: Data.getBossHourse(1)!, isOpen: true }] });
  await pass(300);
  const floor = await opening;
  expect(floor.imgTitle.skin).toBe('bossHouse/house_7_t.png');
  click(floor.btnReward);
  await pass(300);
  const [dialog] = ui.manager.getDialogs(GiftRewardDlg)!;
  const isTaken = [];
  // The loop assigns the outer isPaid itself, which is how the stub sees the value of the round.
  for (isPaid of [false, true]) {
    time += 1000; // a second tap within 200 ms is dropped
    click(dialog!.btnGet);
    await pass(300);
    isTaken.push(dialog!.imgTaken.visible);
  }
  // Two recorded claims show that a refusal leaves the button usable. The mark appears only after
  // the paid one, and the floor's badge is gone by then.
  expect(claims).toMatchObject([{ sceneId: floorScene }, { sceneId: floorScene }]);
  expect([isTaken, floor.btnReward.badge]).toEqual([[false, true], false]);
});
