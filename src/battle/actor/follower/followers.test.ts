/*
 * Plays short battles on a test field to check how partners and pets behave around their owner.
 * Before each test the field, a main role at (12, 12) and a linked partner are built anew, and
 * closeField takes the field down afterwards. The partner enters the field only through put, so
 * each test chooses its starting cell. Time passes only through field.run, which makes the frame
 * counts part of each expectation.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { PartnerData } from '../../../core/player/PartnerData';
import { SceneUser } from '../../../core/player/SceneUser';
import { PartnerView } from '../../../scene/actor/PartnerView';
import { gameGlobal } from '../../../shell/gameGlobal';
import { SceneObjType } from '../../codes';
import type { MainRoleActor } from '../role/MainRoleActor';
import { closeField, fakeFigure, openField, type TestField, tableRows } from '../testing';
import { FollowerData } from './FollowerData';
import { fallbackOffsets } from './followCells';
import { PartnerActor } from './PartnerActor';

/**
 * Looking this way, the owner has his partner's place one cell to the left, at (11, 12).
 */
const RIGHT = 2;
const [strike, costly] = [1201, 1202];

let field: TestField;
let owner: MainRoleActor;
let partner: PartnerActor;

beforeEach(() => {
  field = openField({
    gameConf: {
      initwalk: 900,
      initattack: 1000,
      partnerInitAttack: 1000,
      dissection: '10,2',
      maxRage: 100,
      petPickRange: '0,3;10,6',
      petMove: 1,
    },
    pets: tableRows('Pet', { 4: { id: 4 } }),
    partners: tableRows('Partner', { 2: { id: 2, name: '江澄' } }),
    skill: tableRows('Skill', {
      [strike]: { idx: strike, attackDistance: 1 },
      [costly]: { idx: costly, skillType: 1, attackDistance: 1, energyValue: 50, priority: 5 },
    }),
  });
  // Keeps the owner from choosing fights by himself, so that targets come from the test.
  field.managers.pref!.autoFight = false;
  owner = field.addMainRole(12, 12);
  owner.dir = RIGHT;
  const data = new PartnerData();
  Object.assign(data, {
    skills: { [strike]: 1, [costly]: 1 },
    prop: { 100010: 100, 100120: 900, 100030: 40 },
  });
  partner = new PartnerActor(5, new FollowerData(new SceneUser(), data), true, field.battle);
  partner.setMainActor(owner);
  partner.resetHp(100);
  partner.attackSpeed = 1000;
});
afterEach(closeField);

/**
 * The 12 frames let the partner settle before a test goes on.
 */
const put = (x: number, y: number): void => {
  field.addActor(partner, x, y, 0);
  field.run(12);
};

describe('A partner', () => {
  it('walks to the place behind its owner, or jumps there when it is too far away', () => {
    // 9 cells off, just under the limit of 10, so it has to walk.
    put(3, 12);
    field.run(100);
    expect(partner.getDistance(owner)).toBeLessThanOrEqual(2);
    // Now 11 cells off. Three frames are too few for a walk, so arriving shows the jump.
    partner.setPos(1, 12);
    field.run(3);
    expect([partner.x, partner.y]).toEqual([11, 12]);
  });

  it('belongs to its owner again when he comes anew', () => {
    put(11, 12);
    // The new role is matched by this id, as the old actor is gone by then.
    partner.ownerId = owner.userId;
    field.battle.onActorRemove(owner);
    const anew = field.addMainRole(20, 12);
    expect([partner.mainActor === anew, anew.partnerActor === partner]).toEqual([true, true]);
  });

  it('takes the nearest free cell behind its owner when its own is blocked', () => {
    // Blocks the partner's own cell and the first fallback after it, (10, 11), which leaves (10,
    // 12) as the next in order.
    field.map.blocked.add('11,12').add('10,11');
    expect(partner.getFollowingPos(owner)).toEqual({ x: 10, y: 12 });
    // Ring by ring: one cell at distance 1, three at distance 2, then the first at distance 3.
    expect(fallbackOffsets(0, 1).slice(0, 5)).toEqual(
      [
        [0, 1],
        [-1, 2],
        [0, 2],
        [1, 2],
        [-1, 3],
      ].map(([x, y]) => ({ x, y })),
    );
  });

  it('fights what its owner fights, with the skills for which it has energy', () => {
    // Both monsters stand 3 cells from the partner, so distance does not favour the owner's
    // target.
    field.addMonster(30, 11, 15);
    const target = field.addMonster(31, 14, 12);
    put(11, 12);
    owner.lockedTarget = target;
    // splice empties the reports, so each call sees only the attacks of its own 150 frames.
    const used = (): number[] => {
      field.run(150);
      return [...new Set(field.reports.attacks.splice(0).map(({ skillId }) => skillId))];
    };
    expect(used()).toEqual([strike]);
    // Enough for the costly skill, which needs 50.
    partner.energy = 60;
    expect(used()).toContain(costly);
  });
});

it('A partner leaves alone what is too far from its owner', () => {
  put(11, 12);
  // 11 cells from the owner, one more than the partner's sight of 10.
  field.addMonster(30, 23, 12);
  field.run(12);
  // Sampled every 15 frames, so that going out and coming back between start and end would show.
  const distances = Array.from({ length: 20 }, () => {
    field.run(15);
    return partner.getDistance(owner);
  });
  expect(Math.max(...distances)).toBeLessThanOrEqual(2);
});

it('A partner tells whose it is, also to its owner', () => {
  const setName = vi.fn();
  const figure = Object.assign(fakeFigure(), { setName }) as unknown as PartnerView;
  // Has to be in place before the object is added, because the partner's constructor creates its
  // view.
  vi.mocked(PartnerView.create).mockReturnValue(figure);
  Object.assign(gameGlobal.manager.player.me, { nickName: 's12.云舒' });
  const info = new pb.Partner({ rank: 2 });
  const object = { objId: 6, objType: SceneObjType.PARTNER, partner: { ownerId: 7, info } };
  field.battle.actorTeam.addSceneActor(new pb.SceneObjInfo(object));
  expect(setName).toHaveBeenLastCalledWith('江澄(云舒)');
});

describe('A pet', () => {
  it('gathers what lies around, from afar when its rank allows it, and takes no room', () => {
    // Refusing the pick by range makes the pet fetch the item itself.
    const reqPickItemsByRange = vi.fn(() => false);
    const reqPickItem = vi.fn();
    // The cell is packed with x in the upper bits and y in the lower 16, here (16, 12).
    let drops = [{ pos: (16 << 16) + 12, objs: [{ id: 90 }] }];
    Object.assign(field.managers.drop!, {
      reqPickItemsByRange,
      getFirstPick: () => drops[0],
      getDropItemByID: () => drops[0],
      // Picking at the right cell empties the list, so the pet finds nothing more.
      reqPickItem(x: number, y: number) {
        reqPickItem(x, y);
        if (x === 16 && y === 12) drops = [];
      },
    });
    // 12 stars pass the step at 10 in petPickRange, hence the range of 6 and not 3.
    owner.createCollectPet(new pb.PetInfo({ petId: 4, totalStar: 12 }));
    field.run(80);
    expect(Data.getPet(4)).not.toBeNull();
    expect(reqPickItemsByRange).toHaveBeenCalledWith(expect.anything(), expect.anything(), 6);
    expect(reqPickItem).toHaveBeenCalledWith(16, 12);
    // Even the cell that the pet stands on counts as free.
    expect(owner.collectPet!.isPosOccupied(owner.collectPet!.x, owner.collectPet!.y)).toBe(false);
  });
});
