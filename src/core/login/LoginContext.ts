import { LoginPlayer } from './LoginPlayer';
import { ReconnectDriver } from './ReconnectDriver';
import { ServerList } from './ServerList';

/** What the login keeps for the life of the page: after it, reconnections need it. */
export class LoginContext {
  player!: LoginPlayer;
  servers!: ServerList;
  net!: ReconnectDriver;

  init(): void {
    this.player = new LoginPlayer();
    this.servers = new ServerList();
    this.net = new ReconnectDriver(this);
  }

  release(): void {}
}

export const loginContext = new LoginContext();
