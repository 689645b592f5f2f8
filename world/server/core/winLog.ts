import type { pb } from '#pb';
import type { Clock } from '../clock';
import type { Player } from '../player';

const kept = 20;
const fromRobots = 8;

/** What the players of a server have got lately, the newest first. Robots have played before the first of them. */
export class WinLog<Log> {
  constructor(
    private readonly winOfRobot: (clock: Clock) => Log,
    private readonly toPush: (logs: Log[]) => pb.Message,
  ) {}

  private readonly winsOfRobots = (clock: Clock): Log[] =>
    Array.from({ length: fromRobots }, () => this.winOfRobot(clock));

  of({ server, serverId }: Player): Log[] {
    return server.part(this.winsOfRobots, serverId);
  }

  /** Everybody hears of it, the winner too. */
  add(player: Player, log: Log): void {
    const logs = this.of(player);
    logs.unshift(log);
    logs.length = Math.min(logs.length, kept);
    for (const other of player.server.players.values())
      if (other.serverId === player.serverId) other.push(this.toPush([log]));
  }
}
