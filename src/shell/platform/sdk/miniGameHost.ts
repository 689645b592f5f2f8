import type { ButtonArea } from './tarvo';

/** What the program around a mini-game or quick game offers its page. Each host lacks something. */
export interface MiniGameHost {
  showShareMenu?(options: { withShareTicket: boolean }): void;
  createGameClubButton?(options: { icon: string; style: ButtonArea }): ClubButton;
  createUserInfoButton(options: { type: string; image: string; style: ButtonArea }): HostButton;
  getLaunchOptionsSync(): { query: unknown; scene: number };
  getUpdateManager?(): UpdateManager;
  exitMiniProgram?(options: object): void;
}

export interface HostButton {
  show(): void;
  hide(): void;
}

interface ClubButton extends HostButton {
  onTap?(tapped: () => void): void;
}

interface UpdateManager {
  onUpdateReady(ready: () => void): void;
  applyUpdate(): void;
}

/** The chat platforms call theirs `wx` or `swan`, the quick games `qg`. */
export function miniGameHost(): MiniGameHost | undefined {
  const page = globalThis as { wx?: MiniGameHost; swan?: MiniGameHost; qg?: MiniGameHost };
  return page.wx ?? page.swan ?? page.qg;
}

/** Changes to a new version of the client as soon as the host has it. */
export function applyHostUpdates(host: MiniGameHost | undefined): void {
  const updates = host?.getUpdateManager?.();
  updates?.onUpdateReady(() => updates.applyUpdate());
}
