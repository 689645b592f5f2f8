import type { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { gameConf } from '../../tables/content/settings/gameConf';
import type { Player } from '../player';

/** All that the client learns about its own player when it enters. Sub-records are sent even when empty. */
export function loginRecord(player: Player): MessageInit<pb.UserLoginInfo> {
  return {
    userid: player.userId,
    nickName: player.nickName,
    sex: player.sex,
    avatar: player.avatar,
    createTime: player.createdAt,
    loginDays: 1,
    isNew: player.isNew,
    step: 1,
    level: player.level,
    userProps: player.props,
    bagCapacity: Number(gameConf.pkgMin),
    items: [...player.items].map(([index, count]) => ({ index, count })),
    skills: [{ skillId: 1001, lv: 1, skillIndex: 1 }],
    taskInfo: { kind: 1, taskId: 1, detail: { Id: 1, name: '初到栖霞' } },
    display: {},
    conditions: {},
    lastSceneCopy: { sceneId: Number(gameConf.mainCityId), lastMainCityId: Number(gameConf.mainCityId) },
  };
}
