import { WebSocket } from 'ws';
import { type MessageClass, pb } from '#pb';

/** A client without a screen: sends requests as the game does and keeps what the server pushes. */
export class TestClient {
  readonly pushes: pb.Message[] = [];
  private transaction = 0;
  private readonly waiting = new Map<number, (answer: pb.Message) => void>();
  private slices: Buffer[] = [];

  private constructor(private readonly socket: WebSocket) {
    socket.on('message', (data: Buffer) => this.read(data));
  }

  static async connect(port: number): Promise<TestClient> {
    const socket = new WebSocket(`ws://127.0.0.1:${port}/ws`);
    await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
    return new TestClient(socket);
  }

  /** Logs an account in and enters a server; a new role gets a name. */
  static async enter(port: number, openId: string, serverId = 1): Promise<TestClient> {
    const client = await TestClient.connect(port);
    const { loginKey } = await client.ask(new pb.LoginReq({ openId }));
    const { user } = await client.ask(new pb.EnterGameReq({ openId, loginKey, serverId }));
    if (!user!.nickName) await client.ask(new pb.CreateUserReq({ nickName: openId }));
    return client;
  }

  /** The answer of the type that belongs to the request. An error answer rejects with "code: message". */
  async ask<Answer>(request: pb.Request<Answer>): Promise<Answer> {
    const transaction = ++this.transaction;
    const answered = new Promise<pb.Message>((resolve) => this.waiting.set(transaction, resolve));
    const header = Buffer.alloc(8);
    header.writeUInt16BE(pb.nameMap[pb.nameOf(request)!]!, 0);
    header.writeUInt32BE(transaction, 2);
    this.socket.send(Buffer.concat([header, pb.encode(request)]));
    const answer = await answered;
    if (answer instanceof pb.ErrorAck) throw new Error(`${answer.code}: ${answer.message}`);
    return answer as Answer;
  }

  /** Sends a report, which gets no answer. */
  report(message: pb.Message): void {
    const header = Buffer.alloc(8);
    header.writeUInt16BE(pb.nameMap[pb.nameOf(message)!]!, 0);
    this.socket.send(Buffer.concat([header, pb.encode(message)]));
  }

  /** The first push of that class that passes the test, already here or yet to come. */
  async pushed<Message extends pb.Message>(
    messageClass: MessageClass<Message>,
    test: (message: Message) => boolean = () => true,
  ): Promise<Message> {
    for (;;) {
      const found = this.pushes.find(
        (it): it is Message => it instanceof messageClass && test(it as Message),
      );
      if (found) return found;
      await new Promise((resolve) => this.socket.once('message', resolve));
    }
  }

  get closed(): Promise<void> {
    return new Promise((resolve) => this.socket.once('close', () => resolve()));
  }

  close(): void {
    this.socket.close();
  }

  private read(data: Buffer): void {
    const name = pb.idMap[data.readUInt16BE(0)]!;
    const transaction = data.readUInt32BE(2);
    if (name === 'ComposeDataAck') {
      this.slices.push(data.subarray(8));
      if (transaction !== 1) return;
      const whole = Buffer.concat(this.slices);
      this.slices = [];
      this.read(whole);
      return;
    }
    const message = pb.decode(name, data.subarray(8))!;
    const resolve = this.waiting.get(transaction);
    this.waiting.delete(transaction);
    if (resolve) resolve(message);
    else this.pushes.push(message);
  }
}
