/*
 * Checks the summon manager with `sendAndWait` replaced by a spy, so the answers are laid out
 * beforehand. A fresh manager and a small item table are set up before each test: items 11 and 13
 * are curiosities, 12 is a material.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { ArtifactSummonManager } from './ArtifactSummonManager';

const [curiosity, material] = [127, 3];
const sendAndWait = vi.spyOn(netService, 'sendAndWait');
let manager: ArtifactSummonManager;

beforeEach(() => {
  sendAndWait.mockReset();
  const item = (id: number, type: number) => [id, '', '', '', 1, 1, type, 0, 1];
  Data.buildData(
    { items: { 11: item(11, curiosity), 12: item(12, material), 13: item(13, curiosity) } },
    { asyncDataGetter: async () => [] },
  );
  installManagers({ player: { me: { updateData() {} } } });
  manager = new ArtifactSummonManager();
});

/**
 * Queues an answer for a single request, so answers have to be laid out in the order the requests
 * are sent.
 */
const answer = (message: pb.Message): void => void sendAndWait.mockResolvedValueOnce(message as never);
const items = (...ids: number[]): pb.Item[] => ids.map((index) => new pb.Item({ index, count: 1 }));

it('lists what can be drawn once, in the order of the server', async () => {
  answer(new pb.ArtifactSummonLoadAck({ Items: items(13, 11, 13, 12, 11) }));
  await manager.reqSummonList();
  expect(manager.listItems.map(({ index }) => index)).toEqual([13, 11, 12]);
});

it('has the curiosities of the last summon, and none while one is under way or after a refusal', async () => {
  answer(new pb.ArtifactSummonAck({ luckyValue: 30, goodsChanges: { changes: items(12, 13, 11) } }));
  const first = manager.reqArtifact(10);
  // Looked at before the `await`: the former result is dropped as soon as `reqArtifact` is called,
  // not when the answer comes.
  expect(manager.getResultItemList()).toBeNull();
  await first;
  // Item 12 is missing because it is no curiosity; the other two keep the order of the answer.
  expect([manager.curLuckyValue, manager.getResultItemList()?.map(({ idx }) => idx)]).toEqual([30, [13, 11]]);
  sendAndWait.mockRejectedValueOnce({ code: 1 });
  expect([await manager.reqArtifact(10), manager.getResultItemList()]).toEqual([null, null]);
});

it('counts bought packs, and asks anew when the day has turned', async () => {
  answer(new pb.ArtifactHelpLoadAck({ infos: [{ id: 1, num: 2 }] }));
  await manager.reqHelpLoad();
  // Finds the counts already there, so the one queued answer serves both calls.
  await manager.reqHelpLoad();
  answer(new pb.ArtifactHelpBuyAck());
  answer(new pb.ArtifactHelpBuyAck());
  await manager.reqHelpBuy(1);
  await manager.reqHelpBuy(2);
  // Pack 1 goes from the loaded 2 to 3; pack 2 has no record, starts from 0 and ends at 1.
  expect([1, 2].map((id) => manager.getHelpInfo(id)?.num)).toEqual([3, 1]);
  // Drops the counts, so the next load asks again, and its empty answer leaves no record of pack
  // 1.
  await manager.reqData();
  answer(new pb.ArtifactHelpLoadAck());
  await manager.reqHelpLoad();
  expect(manager.getHelpInfo(1)).toBeUndefined();
});
