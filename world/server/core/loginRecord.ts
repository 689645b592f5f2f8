/*
 * Builds one login record by reading the player's own fields and asking the modules for tasks,
 * skills, partner, deeds and looks. Maps are reshaped on the way into the forms that the message
 * takes.
 */
import type { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { gameConf } from '../../tables/content/settings/gameConf';
import { countLogin, deedsSoFar } from '../events/deeds';
import { mainTaskInfo } from '../events/mainTasks';
import { partnerOf } from '../growth/partner';
import { skillRecords } from '../growth/skills';
import { bagCapacity } from '../items/use';
import type { Player } from '../player';
import { whereaboutsOf } from '../scene/enterScene';
import { displayOf } from './hero';
import { serverInfo } from './serverList';

/** All that the client learns about its own player when it enters. Sub-records are sent even when empty. */
export function loginRecord(player: Player): MessageInit<pb.UserLoginInfo> {
  const { lastOpenScene } = player.part(whereaboutsOf);
  // Each entry of the items map becomes an object, so 7 => 3 is sent as index 7 with count 3,
  // while equips drops its keys and sends the values alone. serverInfo gets an empty host because
  // the host only fills addr, and just openTime is read here.
  return {
    userid: player.userId,
    nickName: player.nickName,
    sex: player.sex,
    avatar: player.avatar,
    createTime: player.createdAt,
    loginDays: countLogin(player),
    isNew: player.isNew,
    step: player.storyStep,
    level: player.level,
    userProps: player.props,
    bagCapacity: bagCapacity(player),
    items: [...player.items].map(([index, count]) => ({ index, count })),
    equips: [...player.equips.values()],
    taskInfo: mainTaskInfo(player),
    display: displayOf(player),
    skills: skillRecords(player),
    partner: partnerOf(player),
    conditions: { monolayers: new Map(deedsSoFar(player)) },
    lastSceneCopy: { sceneId: lastOpenScene, lastMainCityId: gameConf.mainCityId },
    openTime: { 1: serverInfo(player.serverId, '', player.clock).openTime },
  };
}
