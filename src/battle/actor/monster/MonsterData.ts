import { Data, gameConf } from '#data';
import { FighterData } from '../../../core/player/FighterData';
import { SkillData } from '../../../core/player/SkillData';
import { CurrencyId } from '../../../shell/costs';

/** The numbers of a kind of monster. All actors of the kind share them. */
export class MonsterData extends FighterData {
  static readonly modelList = new Map<number, MonsterData>();

  /** Null while the row of the monster is not here. */
  static getMonsterData(id: number): MonsterData | null {
    const known = MonsterData.modelList.get(id);
    const row = known ? null : Data.getMonster(id);
    if (!row) return known ?? null;
    const data = new MonsterData(row);
    MonsterData.modelList.set(id, data);
    return data;
  }

  constructor(readonly row: Data.Monster) {
    super();
    this.name = row.name;
    this.level = row.level;
    this.attackType = row.attackType;
    this.seeDistance = row.seeDistance;
    this.attackSpeedBase = gameConf.initmosterattack;
    this.updateProps(row.properties);
    this.combat = row.combat;
    for (const skillId of row.skillIds ?? []) this.skills.push(SkillData.create(skillId));
  }

  /** What it is worth to whoever kills it. */
  get dropExp(): number {
    return this.countOf(CurrencyId.EXP);
  }
  get dropGold(): number {
    return this.countOf(CurrencyId.GOLD);
  }
  private countOf(itemId: number): number {
    return this.row.awardItems.find(({ key }) => key === itemId)?.value ?? 0;
  }

  protected override deriveValues(): void {
    super.deriveValues();
    this.speed = this.row.speed;
    this.damageIncrease = this.damageDecrease = 0;
  }
}
