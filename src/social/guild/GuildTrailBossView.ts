/*
 * Connects the guild's trial to the shared solo boss view. The view gets its data through
 * trialBosses, which passes reads and requests on to the guild manager and the config, and a
 * change of the guild's info loads it again.
 */
import { Data, gameConf } from '#data';
import { PersonalBossKind } from '../../battle/scenes/PersonalBossBattle';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { SoloBossView } from '../../modes/boss/SoloBossView';
import type { SoloBosses } from '../../modes/boss/soloBosses';
import { Privilege } from '../../shell/constants/Privilege';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

/** Bosses of the guild's trial. Every fight costs one of the day's chances. */
export class GuildTrailBossView extends SoloBossView {
  override _modelEvents = [GameEvent.GUILD_INFO_CHANGED];
  protected override readonly bosses: SoloBosses = trialBosses;

  /** Also with a new day, which brings new chances. */
  onGuildInfoChanged(): void {
    void this.load();
  }
}

/**
 * A function, so the manager is looked up at each use and need not exist when the module loads.
 */
const manager = () => gameGlobal.manager.guild;

const trialBosses: SoloBosses = {
  kind: PersonalBossKind.guild,
  listGuide: GuideTargetId.GUILD_TRAIL_BOSS_LIST_ITEM,
  isFirstFree: false,
  get records() {
    return manager().guildTrailBossInfo;
  },
  get chances() {
    return manager().guildTrailChallengeCount;
  },
  get chancesOfDay() {
    // Without a privilege the extra is 0. A configured 3 with an extra of 2 gives 5 chances.
    const more = gameGlobal.manager.vip.getMyPrivilege(Privilege.guildTrials) || 0;
    return { most: Math.trunc(Number(gameConf.guildPersonalBossChallengeTimes)) + more, isRaised: true };
  },
  load: () => manager().reqGuildTraiBoss(),
  rowOf: (bossId) => Data.getGuildPersonalBoss(bossId),
  takeFirstKill: (bossId) => manager().reqGuildTrailFirstAward(bossId),
};
