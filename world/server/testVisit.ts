/*
 * Sets up a running world with one player who has entered through a real socket, and hands back
 * both his client and his `Player` on the server side.
 */
import { pb } from '#pb';
import { startWorld, type World } from '../main';
import type { Player } from './player';
import { TestClient } from './testClient';

export interface Visit {
  world: World;
  client: TestClient;
  player: Player;
  end(): Promise<void>;
}

/** A new player enters a new world, at the given time and on the given server. */
export async function beginVisit({
  atMs,
  serverId,
}: {
  atMs?: number;
  serverId?: number;
} = {}): Promise<Visit> {
  const world = await startWorld({ quiet: true });
  // Set before the client enters, so that the login already happens at this time.
  if (atMs !== undefined) world.control.setTime(atMs);
  const client = await TestClient.enter(world.port, 'wanderer', serverId);
  await client.ask(new pb.LoadUserInfoReq());
  const [player] = world.control.online as [Player];
  const end = async (): Promise<void> => {
    client.close();
    await world.close();
  };
  return { world, client, player, end };
}
