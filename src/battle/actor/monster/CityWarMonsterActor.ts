import type { BattleScene } from '../../scene/BattleScene';
import { MonsterActor } from './MonsterActor';
import type { MonsterData } from './MonsterData';

const towardsField = 3;

/** Guards a territory: it never turns, and shows neither name nor health. */
export class CityWarMonsterActor extends MonsterActor {
  /** What texts call it in place of its name. */
  newName = '';

  constructor(id: number, data: MonsterData, battle: BattleScene) {
    super(id, data, battle);
    this.dir = towardsField;
    this.hideHeadBar();
  }

  override getActorName(): string {
    return this.newName || this.name;
  }

  protected override onHpChanged(): void {
    super.onHpChanged();
    this.hideHeadBar();
  }

  override addLockMovieClip(): void {}

  override getFaceDir(): number {
    return this.dir;
  }

  private hideHeadBar(): void {
    this.actorView?.setNameVisible(false);
    this.actorView?.setHpVisible(false);
  }
}
