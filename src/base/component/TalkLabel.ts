import { type Callback, Label, runCallback } from '#engine';

/** Types its text, one character after the other. */
export class TalkLabel extends Label {
  type = 0;
  /** Runs once for each play. */
  playCompleteHandler: Callback | null = null;

  private characters: string[] = [];
  private next = 0;
  private playing = false;
  private timeMs = 100;
  private multiTimes = 1;
  private extraSpeed = 1;

  /** Milliseconds for a character. */
  set charTime(value: number) {
    this.timeMs = value;
  }
  set charMultiTimes(value: number) {
    this.multiTimes = value;
  }
  set charExtraSpeed(value: number) {
    if (this.extraSpeed === value) return;
    this.extraSpeed = value;
    if (this.playing) this.startTyping();
  }

  /** Answers the height of the whole text. */
  play(text: string): number {
    this.playing = true;
    this.text = text;
    const { height } = this;
    this.characters = [...text];
    this.next = 0;
    if (text) {
      this.text = '';
      this.startTyping();
    } else {
      this.end();
    }
    return height;
  }

  /** The text stays as far as it got. */
  end(): void {
    if (!this.playing) return;
    this.playing = false;
    this.clearTimer(this.typeCharacter);
    runCallback(this.playCompleteHandler);
  }

  private startTyping(): void {
    this.timerLoop((this.timeMs * this.multiTimes) / this.extraSpeed, this.typeCharacter);
  }

  private typeCharacter(): void {
    this.text += this.characters[this.next++] ?? '';
    if (this.next >= this.characters.length) this.end();
  }
}
