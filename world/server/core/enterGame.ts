/*
 * Lets a logged-in account into one server and answers pings. A request passes three checks in
 * turn, for the login key, the server number and whether that server is open, before its player is
 * fetched. Then session and player are tied to each other, after older ties on either side are
 * cut. The answer joins the player's basics with what a fixed list of features reports.
 */
import { pb } from '#pb';
import { platformGifts } from '../events/platformGifts';
import { signIn } from '../events/signIn';
import { partner } from '../growth/partner';
import { skills } from '../growth/skills';
import { treasures } from '../growth/treasures';
import { type LoginHandlers, Refusal } from '../handlers';
import { positions } from '../items/positions';
import { use } from '../items/use';
import { lastSceneOf } from '../scene/enterScene';
import { purchases } from '../shop/purchases';
import { profile } from '../social/profile';
import { displayOf } from './hero';
import { serverCount, serverInfo } from './serverList';

/** These tell it nowhere else when a client comes back. */
const kept = [positions, skills, treasures, partner, signIn, use, purchases, profile, platformGifts];

export const enterGame: LoginHandlers = {
  EnterGameReq({ openId, loginKey, serverId }, session) {
    const { accounts, clock } = session.server;
    if (!accounts.isLoggedIn(openId, loginKey)) throw new Refusal(3, '登录已过期，请重新登录');
    // serverInfo indexes its name tables without a check, so fractions and numbers outside 1 to
    // serverCount must stop here.
    if (!Number.isInteger(serverId) || serverId < 1 || serverId > serverCount)
      throw new Refusal(4, '服务器不存在');
    const info = serverInfo(serverId, session.host, clock);
    if (info.isClose) throw new Refusal(5, info.info);

    const player = accounts.enter(openId, serverId);
    if (session.player && session.player !== player) session.leave();
    if (player.session && player.session !== session) {
      // The notice is pushed while player.session is still the older session, and before that one
      // closes.
      player.push(new pb.KickUserNtf({ reason: '您的账号已在别处登录' }));
      player.session.close();
    }
    player.session = session;
    session.player = player;
    const { userId, nickName, sex } = player;
    // A client that comes back enters this scene at once, and learns here how far it has brought what has no load.
    const lastSceneCopy = lastSceneOf(player);
    // login is optional on a feature, so whatever joins kept must have it. On equal fields the
    // later feature wins.
    const progress = Object.assign({}, ...kept.map(({ login }) => login!(player)));
    return new pb.EnterGameAck({
      ts: clock.nowSeconds,
      reConnectToken: player.token,
      openServerTime: info.openTime,
      user: { userid: userId, nickName, sex, lastSceneCopy, display: displayOf(player), ...progress },
    });
  },

  PingReq(_, { server }) {
    return new pb.PingAck({ ts: server.clock.nowSeconds });
  },
};
