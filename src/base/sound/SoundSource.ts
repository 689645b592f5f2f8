import { Data } from '#data';
import { loader } from '#engine';
import { soundPathOf } from './soundTables';

/** A row of the sound table as players outside of the engine need it. */
export class SoundSource {
  private row: Data.Sound | null = null;

  get id(): number {
    return this.row?.id ?? -1;
  }
  set id(soundId: number) {
    this.row = Data.getSound(soundId);
  }

  get src(): string {
    return loader.address(soundPathOf(this.row));
  }
  get loop(): boolean {
    return !!this.row?.loop;
  }
  get volume(): number {
    return (this.row?.volumeSize ?? 0) / 100;
  }
}
