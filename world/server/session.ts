import type { WebSocket } from 'ws';
import { pb } from '#pb';
import { packFrame, readFrame } from './frames';
import type { GameServer } from './gameServer';
import { Refusal } from './handlers';
import type { Player } from './player';
import { cutOff } from './scene/whereabouts';

/** One socket. It belongs to the login server until `EnterGameReq` gives it a player. */
export class Session {
  player: Player | null = null;
  /** The line is dead, and neither side knows. */
  isSilent = false;
  /** Its client has loaded the player, or has been told of him when it came back. */
  knowsPlayer = false;

  constructor(
    readonly server: GameServer,
    private readonly socket: WebSocket,
    /** This server as the client addressed it, "localhost:8080". */
    readonly host: string,
  ) {
    socket.on('message', (data: Buffer) => void this.receive(data));
    socket.on('close', () => this.leave());
    socket.on('error', () => socket.terminate());
  }

  get isOpen(): boolean {
    return this.socket.readyState === this.socket.OPEN;
  }

  push(message: pb.Message): void {
    this.send(0, message);
  }

  /** The role goes off its stage, unless it is played through another socket by now. */
  leave(): void {
    if (this.player?.session !== this) return;
    cutOff(this.player);
    for (const feature of this.player.server.features) feature.left?.(this.player);
    this.player.session = null;
  }

  close(): void {
    this.socket.close();
  }

  private async receive(data: Buffer): Promise<void> {
    const frame = readFrame(data);
    const name = frame && pb.idMap[frame.id];
    if (!frame || !name || this.isSilent) return;
    try {
      const request = pb.decode(name, frame.body)!;
      const answer = await this.server.answer(name, request, this);
      if (answer) this.send(frame.transaction, answer);
    } catch (error) {
      const refusal = error instanceof Refusal ? error : new Refusal(1, '服务器开小差了');
      if (refusal !== error) console.error(`${name} failed`, error);
      this.send(frame.transaction, new pb.ErrorAck({ code: refusal.code, message: refusal.message }));
    }
  }

  private send(transaction: number, message: pb.Message): void {
    if (this.isSilent || !this.isOpen) return;
    const id = pb.nameMap[pb.nameOf(message)!]!;
    const frames = packFrame({ id, transaction, body: pb.encode(message) }, this.server.control.frameLimit);
    for (const frame of frames) this.socket.send(frame);
  }
}
