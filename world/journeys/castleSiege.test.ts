/*
 * Plays two guild wars on consecutive evenings by moving the world's clock to just before each
 * start and end. Both tests use the same role, and the second relies on the guild that the role is
 * in after the first. Fights are decided on the server's scene with `fell`, while the client is
 * checked for the screens that follow.
 */
import { expect, it } from 'vitest';
import { StatueActor } from '../server/modes/guildWar/siegeTroops';
import { RobotActor } from '../server/scene/actors';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { guildOf } from '../server/social/guild/guilds';
import { copyScene } from '../tables/content/modes/copies';
import { cityScene } from '../tables/content/regions';
import { item } from '../tables/itemIds';
import { control, fell, player, preparePlayer, role, setTime } from './journey';

/** A Saturday, on which the castle is fought for, or the day after. */
const at = (time: string, day = 2): number => Date.parse(`2027-01-0${day}T${time}+08:00`);
/**
 * Undefined while the role is in no scene, so a poll simply goes on through a change of scene.
 */
const sceneId = () => role.part(whereaboutsOf).scene?.row.idx;

// The clock is set to ten minutes before the siege, which leaves time for the donation.
preparePlayer({ preset: 'master', equip: () => control.setTime(at('19:50:00')) });

it('A guild member gives for the siege, fights in it and becomes lord of the castle', async () => {
  const ingots = role.owned(item.ingot);
  control.refuse('CorvaskContributeInfoReq', 1, '战备尚未清点');
  await player.reads('战备尚未清点', () => player.show('CorvaskRewardsDlg'));
  control.clear();
  await player.tap('CorvaskRewardsDlg.btnDonate');
  await player.tap('CorvaskDonateDlg.btnMax');
  // The answer is lost with the connection.
  const figure = () => role.part(whereaboutsOf).scene?.players.get(role.userId);
  // Kept to tell a new figure from the old one after the reconnection.
  const before = figure();
  control.closeAfter('CorvaskContributeReq');
  await player.tap('CorvaskDonateDlg.btnDonate');
  // The ingots are gone on the server although the client never got the answer.
  await expect.poll(() => role.owned(item.ingot)).toBe(ingots - 5000);
  control.clear();
  // Compared by identity: a different figure means that the role has entered anew, and undefined
  // means that it is still away.
  await expect.poll(() => figure() !== undefined && figure() !== before).toBe(true);
  await player.show('CorvaskRewardsDlg');
  await player.waitForText('5000/5000');

  // Two seconds early, so that the start itself passes in running time and sets off what belongs
  // to it.
  await setTime(at('19:59:58'));
  await expect.poll(sceneId).toBe(copyScene.guildFight);
  await player.waitForText('我的行会排名');
  const scene = role.part(whereaboutsOf).scene!;
  // Statues of the role's own guild are left standing.
  const rivals = [...scene.actors.values()].filter(
    (actor) => actor instanceof StatueActor && actor.guild !== guildOf(role),
  );
  fell(rivals, scene.players.get(role.userId)!, scene);
  await player.waitForText(`${role.nickName}击杀`);

  await setTime(at('20:29:59'));
  await player.tap('CorvaskResultNoticeDlg.lblPlayerName');
  await player.waitForText('积分排名：1');
  await player.tap('CorvaskHurtGainDlg.btnOK');
  await expect.poll(sceneId).toBe(cityScene);
  expect(player.errors).toEqual([]);
});

it('Who loses the war of two guilds to robots is back in the city, and still in his guild', async () => {
  // Kept for the end, where the same guild object is expected after the defeat.
  const guild = guildOf(role);
  await setTime(at('19:59:58', 3));
  await player.waitForText('行会合并战');
  await player.tapText('前往');
  await expect.poll(sceneId).toBe(copyScene.guildMerge);
  const scene = role.part(whereaboutsOf).scene!;
  const figure = scene.players.get(role.userId)!;
  // A robot of the other team; it has to be in the scene already, as nothing waits for it.
  const foe = [...scene.actors.values()].find(
    (actor): actor is RobotActor => actor instanceof RobotActor && actor.teamId !== figure.teamId,
  )!;
  // Here the hero is the one who falls, and the robot strikes.
  fell([figure], foe, scene);
  await player.tap('RebirthDlg.btnIdle');
  // The figure is looked up again by its user id instead of trusting the one from before the fall.
  await expect.poll(() => scene.players.get(role.userId)!.isAlive).toBe(true);
  await setTime(at('20:19:59', 3));
  await player.tap('GuildAbsorbFightResultDlg.imgResult');
  await expect.poll(sceneId).toBe(cityScene);
  expect(guildOf(role)).toBe(guild);
  expect(player.errors).toEqual([]);
});
