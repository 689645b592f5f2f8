/*
 * Runs three tables of cases over the pages where a role grows. The first refuses a step and then
 * taps twice while the answer is held, the second loses the answer with the connection, and the
 * third lets things grow on the server while the client is offline. They share one role, so levels
 * are compared with what was read just before and not with fixed numbers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { InheritTab, MainRoleTab, PetTab, TreasureType } from '../../src/shell/constants/dialogTabs';
import { fashion } from '../server/growth/fashion';
import { legend } from '../server/growth/legend';
import { lotusOf } from '../server/growth/lotus';
import { partner } from '../server/growth/partner';
import { pets } from '../server/growth/pets';
import { rings } from '../server/growth/rings';
import { knownSkills } from '../server/growth/skills';
import { treasuresOf } from '../server/growth/treasureRecord';
import type { Player as Role } from '../server/player';
import { control, player, preparePlayer, role } from './journey';

/**
 * The page that is open in a dialog's stack, whichever tab has brought it; put behind the dialog's
 * name, it makes a full path.
 */
const page = 'viewStack.selection.instance';
const rolePage = `MainRoleTwoDlg.${page}`;
const treasureWay = [
  'HomeDlg.btnEquip',
  'MainRoleTwoDlg.tbrMain.lstTab.[1]',
  'MainRoleTwoDlg.tbrSub.lstTab.[1]',
];
const wheel = 2;
const swordSkill = 1001;

preparePlayer({ preset: 'master' });
// Spies are removed so that each case counts its answers from zero, and screens are closed because
// each way begins at the home screen.
beforeEach(async () => {
  vi.restoreAllMocks();
  await player.closeScreens();
});

interface Step {
  what: string;
  /** From the home screen to the button. */
  way: string[];
  press: string;
  /**
   * Used both to disturb the request and to count its answers, so it must be the very name the
   * server knows.
   */
  request: string;
}

it.each<Step>([
  {
    what: 'a treasure',
    way: treasureWay,
    press: `${rolePage}.viewGrow.btnGrow`,
    request: 'TreasureLvUpReq',
  },
  {
    what: 'the snow lotus',
    way: [
      'HomeDlg.btnEquip',
      'MainRoleTwoDlg.tbrMain.lstTab.[1]',
      'MainRoleTwoDlg.tbrSub.lstTab.[4]',
      `${rolePage}.lstPills.[0].btnItem`,
    ],
    press: `${rolePage}.btnOneUpgrade`,
    request: 'SnowLotusAddExpReq',
  },
  {
    what: 'a pet',
    way: ['HomeDlg.btnEquip', 'MainRoleTwoDlg.tbrMain.lstTab.[3]'],
    press: `${rolePage}.viewGrow.btnGrow`,
    request: 'PetStarUpReq',
  },
  {
    what: 'a part of a costume',
    way: ['HomeDlg.btnEquip', 'MainRoleTwoDlg.tbrMain.lstTab.[4]'],
    press: `${rolePage}.btnGrow`,
    request: 'FashionStrengthReq',
  },
  {
    what: 'a star of the bloodline',
    way: ['HomeDlg.btnHierarchy', 'HierarchyDlg.tbrMain.lstTab.[1]'],
    press: `HierarchyDlg.${page}.viewGrow.btnGrow`,
    request: 'BloodLineageActiveReq',
  },
  {
    what: 'a star of a beast',
    way: ['HomeDlg.btnHierarchy', 'HierarchyDlg.tbrMain.lstTab.[2]'],
    press: `HierarchyDlg.${page}.viewGrow.btnGrow`,
    request: 'GodBeastActiveReq',
  },
  {
    what: 'a formation',
    way: ['HomeDlg.btnPartner', 'PartnerDetailsDlg.tbrBottom.lstTab.[3]'],
    press: `PartnerDetailsDlg.${page}.viewGrow.btnGrow`,
    request: 'PartnerMatrixLvlReq',
  },
  {
    what: 'an achievement',
    way: ['HomeDlg.btnAchieve'],
    press: `AchieveDlg.${page}.lstAchieve.[0].btnLink`,
    request: 'GetAchieveRewardReq',
  },
  {
    what: 'a reward of the rank',
    way: ['HomeDlg.btnMilitary'],
    press: `MilitaryRankDlg.${page}.lstSys.[0].btnFunc`,
    request: 'MilitaryRankUpOneReq',
  },
])(
  '$what: a refusal leaves everything, and two quick taps take one step',
  async ({ way, press, request }) => {
    // A spy without a body of its own: the control goes on working and the calls are merely
    // recorded.
    const answered = vi.spyOn(control, 'answered');
    const steps = () => answered.mock.calls.filter(([name]) => name === request).length;
    for (const place of way) await player.tap(place);
    control.refuse(request, 1, '稍后再来');
    await player.reads('稍后再来', () => player.tap(press));
    // A refused request does not count as answered, so zero shows that no step was taken.
    expect(steps()).toBe(0);

    control.clear();
    control.hold(request);
    // The place is taken before the first tap, while the button is surely there. The second tap
    // goes to that point and need not find the button again while the answer is held.
    const place = await player.waitFor(press);
    await player.tap(press);
    await player.page.waitForTimeout(300);
    await player.tapAt(place);
    control.clear();
    await expect.poll(steps).toBe(1);
    // The poll ends at the first answer; this pause gives a second one time to arrive and be
    // counted.
    await player.page.waitForTimeout(300);
    expect(steps()).toBe(1);
    await player.closeScreens();
    expect(player.errors).toEqual([]);
  },
);

interface LostStep extends Omit<Step, 'what'> {
  collection: 'treasures' | 'skills';
  id: number;
  /**
   * Reads the server's record, to be set against the level that the client shows.
   */
  levelOf(owner: Role): number | undefined;
}

it.each<LostStep>([
  {
    collection: 'treasures',
    id: wheel,
    way: treasureWay,
    press: `${rolePage}.viewGrow.btnGrow`,
    request: 'TreasureLvUpReq',
    levelOf: (owner) => owner.part(treasuresOf).levels[wheel],
  },
  {
    collection: 'skills',
    id: swordSkill,
    way: ['HomeDlg.btnEquip', 'MainRoleTwoDlg.tbrSub.lstTab.[2]', `${rolePage}.lstSkills.[0].btnOpen`],
    press: 'RoleSkillDataDlg.viewGrow.btnGrow',
    request: 'SkillLvUpReq',
    levelOf: (owner) => knownSkills(owner)[swordSkill],
  },
])(
  'Of $collection, a step whose answer was lost with the connection is there after it',
  async ({ collection, id, way, press, request, levelOf }) => {
    // The client's view, undefined as long as the entry is missing there.
    const shownLevel = () =>
      player.inGame(({ gameGlobal }, [kind, key]) => gameGlobal.manager.player.me[kind].get(key)?.level, [
        collection,
        id,
      ] as const);
    const before = levelOf(role)!;
    // Bound to this one request, so the connection lasts through the way to the button and breaks
    // at the step itself.
    control.closeAfter(request);
    for (const place of way) await player.tap(place);
    await player.tap(press);
    // The answer is gone, so the client can learn the new level only from what it is told after
    // connecting again.
    await expect.poll(shownLevel).toBe(before + 1);
    // From level 5 this must be 6; a step sent again after the cut would make it 7.
    expect(levelOf(role)).toBe(before + 1);
  },
);

interface OpenPage {
  /**
   * Fills the title of the case. In the labels below, the same word means the constant with the
   * path of the open page.
   */
  page: string;
  dialog?: string;
  params?: readonly unknown[];
  /** From the dialog on. */
  label: string;
  /** On the server, while the client is cut off. */
  grow(): unknown;
}

/**
 * Builds the parameters that open a dialog on a given tab: tab(3, 1) gives one object whose
 * typeIndex is [3, 1], the outer tab first.
 */
const tab = (...typeIndex: number[]) => [{ typeIndex }];

it.each<OpenPage>([
  {
    page: 'rings',
    dialog: 'RingDlg',
    label: `${page}.lblLevel`,
    // The server's handler is called directly, as the client is offline and can send nothing.
    grow: () => rings.answers!.RingUpReq!(new pb.RingUpReq({ ringType: 1, ringUpType: 1 }), role),
  },
  {
    page: "a ring's stages",
    dialog: 'RingStageUpDlg',
    params: [1],
    label: 'viewNow.lblStage',
    grow: () => rings.answers!.RingUpReq!(new pb.RingUpReq({ ringType: 1, ringUpType: 2 }), role),
  },
  {
    page: 'pets',
    params: tab(MainRoleTab.PET, PetTab.PET_VIEW),
    label: `${page}.lstPets.[0].lblStar`,
    // The label reads whichever pet stands first in the list, so several are raised and not just
    // one.
    grow: () => {
      for (const id of [1, 2, 4, 5, 6]) pets.answers!.PetStarUpReq!(new pb.PetStarUpReq({ id }), role);
    },
  },
  {
    page: "the partner's skills",
    dialog: 'PartnerDetailsDlg',
    params: [{ tabIndex: 1 }],
    label: `${page}.lstSkills.[0].lblLevel`,
    grow: () => partner.answers!.PartnerSkillUpReq!(new pb.PartnerSkillUpReq({ slot: 1 }), role),
  },
  {
    page: 'the snow lotus',
    params: tab(MainRoleTab.TREASURE, TreasureType.SNOW_LOTUS),
    label: `${page}.lblExp`,
    // Changes the record itself, without any request.
    grow: () => role.part(lotusOf).level++,
  },
  {
    page: 'legend equipment',
    params: tab(MainRoleTab.INHERIT, InheritTab.LEGENDEQUIP_HOME),
    label: `${page}.lblEquipName`,
    grow: () =>
      legend.answers!.UpdateLegendEquipReq!(new pb.UpdateLegendEquipReq({ setType: 1, pos: 1 }), role),
  },
  {
    page: 'fashion',
    params: tab(MainRoleTab.FASHION),
    label: `${page}.partsView.lbl1`,
    grow: () => fashion.answers!.FashionStrengthReq!(new pb.FashionStrengthReq({ id: 1, pos: 1 }), role),
  },
])(
  'The open page of $page shows after an outage what has grown meanwhile',
  async ({ dialog = 'MainRoleTwoDlg', params, label, grow }) => {
    await player.show(dialog, params);
    const path = `${dialog}.${label}`;
    const shown = () =>
      player.inGame(({ findComponent }, place) => findComponent<{ text: string }>(place)?.text, path);
    // Levels are written in digits on some pages and in Chinese numerals on others.
    const level = /[\d一二三四五六七八九十]/;
    // A page that is still empty must not become the starting value, or its first drawing would
    // pass for growth.
    await expect.poll(shown).toMatch(level);
    const before = await shown();
    // The order carries the test: growth happens while the client hears nothing, and the
    // connection is allowed again afterwards. Growing first could let an ordinary message update
    // the page.
    control.goOffline();
    grow();
    control.clear();
    await expect.poll(shown).not.toBe(before);
    // The text has changed, but it must still show a level; a label that vanished would differ
    // too.
    expect(await shown()).toMatch(level);
    expect(player.errors).toEqual([]);
  },
);
