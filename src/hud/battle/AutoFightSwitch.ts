/*
 * Draws the autoFight preference as a hand button, a switch clip and a flag. takeOver writes the
 * preference and update draws it; the flag's own skin remembers whether the role is walking.
 */
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { FightType } from '../../battle/codes';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, queueMessage } from '../../shell/messages';

interface Parts {
  aniAuto: AniView;
  btnHand: Button;
  aniFlag: AniView;
}

const flags = { fighting: 'ani.d/autofight.json', walking: 'ani.d/automove.json' } as const;
const switchClip = 'ani.d/title_zhidong.json';

/** Who decides, the player or his role: a switch, and a flag over the field that tells it. */
export class AutoFightSwitch {
  constructor(private readonly parts: Parts) {
    this.update();
  }

  /** The player fights or stops fighting by himself. */
  update(): void {
    const { aniAuto, btnHand, aniFlag } = this.parts;
    const { autoFight } = gameGlobal.manager.pref;
    btnHand.visible = !autoFight;
    aniAuto.visible = autoFight;
    if (autoFight) {
      aniAuto.skin = switchClip;
      aniAuto.play();
    } else {
      aniAuto.stop();
    }
    // Walking outranks fighting: a change of preference leaves the walking flag up until
    // showPathFinding(false) picks the flag again.
    if (aniFlag.skin !== flags.walking) this.setFlag(autoFight ? flags.fighting : '');
  }

  showPathFinding(isWalking: boolean): void {
    if (isWalking) this.setFlag(flags.walking);
    else this.setFlag(gameGlobal.manager.pref.autoFight ? flags.fighting : '');
  }

  set flagVisible(visible: boolean) {
    // Passing the present skin through setFlag again starts or stops the clip to suit the new
    // visibility.
    this.parts.aniFlag.visible = visible;
    this.setFlag(this.parts.aniFlag.skin);
  }

  private setFlag(skin: string): void {
    const { aniFlag } = this.parts;
    aniFlag.skin = skin;
    if (skin && aniFlag.visible) aniFlag.play();
    else aniFlag.stop();
  }

  takeOver(canSteer: boolean): void {
    const battle = gameGlobal.curBattle;
    // Only a player who may steer changes the preference; otherwise it stays and a message gives
    // the reason.
    if (canSteer) {
      gameGlobal.manager.pref.autoFight = false;
      battle?.actorTeam.mainActor?.clearOtherHurtMe();
      return;
    }
    const text = battle?.fightType === FightType.ARENA ? '竞技场无法手动战斗' : '无法切换模式';
    queueMessage(text, null, MsgStyle.errorTips);
  }
}
