import { randomBytes } from 'node:crypto';
import type { GameServer } from './gameServer';
import { Player } from './player';

const firstUserId = 100_001;
/** A login key is for one entry soon after the login; a reconnecting client logs in anew. */
const keyLifeMs = 10 * 60_000;

/** Accounts by open id, each with a role on some servers, and the keys that prove a login. */
export class Accounts {
  private readonly roles = new Map<string, Map<number, Player>>();
  private readonly keys = new Map<string, { openId: string; endsAtMs: number }>();

  constructor(private readonly server: GameServer) {}

  logIn(openId: string): string {
    const key = randomBytes(24).toString('base64url');
    const now = Date.now();
    for (const [old, { endsAtMs }] of this.keys) if (endsAtMs < now) this.keys.delete(old);
    this.keys.set(key, { openId, endsAtMs: now + keyLifeMs });
    return key;
  }

  isLoggedIn(openId: string, key: string): boolean {
    const login = this.keys.get(key);
    return login !== undefined && login.openId === openId && login.endsAtMs >= Date.now();
  }

  /** The account's named roles, the latest entered last. */
  rolesOf(openId: string): Player[] {
    return [...(this.roles.get(openId)?.values() ?? [])].filter((player) => player.nickName !== '');
  }

  enter(openId: string, serverId: number): Player {
    const roles = this.roles.get(openId) ?? new Map<number, Player>();
    this.roles.set(openId, roles);
    const player =
      roles.get(serverId) ??
      new Player(this.server, firstUserId + this.server.players.size, openId, serverId);
    roles.delete(serverId);
    roles.set(serverId, player);
    this.server.players.set(player.userId, player);
    return player;
  }

  clear(): void {
    this.roles.clear();
    this.keys.clear();
    this.server.players.clear();
  }
}
