/*
 * Adds the showing of treasures to a personal boss fight. When a picked item belongs to a treasure
 * the player lacks, the treasure dialog opens, and its closing starts a guide. The inherited
 * guiding flag spans the whole sequence, and onGuideEnd finishes it whether a guide ran or not.
 */
import { Data, gameConf } from '#data';
import { TreasureType } from '../../shell/constants/dialogTabs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { PersonalBossBattle, PersonalBossKind } from './PersonalBossBattle';
import { openIfBuilt, whenClosed } from './results';

/** The boss at the end of a chapter of the growing road. */
export class GrowRoadBattle extends PersonalBossBattle {
  constructor(sceneId: number) {
    super(sceneId, PersonalBossKind.growRoad);
  }

  override async loadMonstersData(): Promise<void> {
    // A current chapter of 0 is read as the first.
    const chapter = await Data.getGrowingRoadChapterAsync(gameGlobal.manager.growRoad.curChapter || 1);
    if (chapter) await Data.getMonsterAsync(chapter.monsterId);
  }

  protected override showResultView(): void {
    super.showResultView();
    // Not needed while guiding, because showTreasure sends this request itself.
    if (!this._guiding) void gameGlobal.manager.growRoad.reqLoadGrowingRoad();
  }

  /** The first finds show a treasure; after it a guide tells what it is for. */
  override onMainPickItem(itemIds: readonly number[]): void {
    if (this._guiding) return;
    // The order of the settings decides, not that of the picked items, and one pick shows one
    // treasure at most.
    const find = treasures().find(({ itemId, type }) => itemIds.includes(itemId) && !isKnown(type));
    if (find) void this.showTreasure(find.type, find.guideId);
  }

  private async showTreasure(type: number, guideId: number): Promise<void> {
    // Raised before the first wait, so that another pick in the meantime starts no second dialog.
    this._guiding = true;
    await gameGlobal.manager.growRoad.reqLoadGrowingRoad().catch(() => {});
    if (!this.isRunning) return;
    const options = { params: [type], closeOnClick: true };
    void whenClosed(this, openIfBuilt('TreasureOpenItemDlg', 'popup', options), () => this.explain(guideId));
  }

  private explain(guideId: number): void {
    // Registered before the guide starts, so that even an immediate finish is heard.
    eventBus.once(GameEvent.GUIDE_FINISH, this, this.onGuideEnd);
    // Without a guide nothing would end the waiting.
    if (!guideId || !gameGlobal.manager.guide.showTriggerGuide(guideId)) this.onGuideEnd();
  }

  protected override onGuideEnd(): void {
    // When this is called directly the listener is still waiting, and would end a later guide as
    // well.
    eventBus.off(GameEvent.GUIDE_FINISH, this, this.onGuideEnd);
    super.onGuideEnd();
  }
}

/** The player has it already. */
function isKnown(type: number): boolean {
  const { player, skill } = gameGlobal.manager;
  if (type !== TreasureType.SNOW_LOTUS) return (player.me.treasures.get(type)?.level ?? 0) > 0;
  // The snow lotus counts as new at level 1 without experience, whereas other treasures do so at
  // level 0.
  return skill.snowLotusData.level > 1 || skill.snowLotusData.exp > 0;
}

function treasures(): { itemId: number; type: number; guideId: number }[] {
  // An entry such as "5,2,9" becomes item 5, treasure type 2 and guide 9; parts left out become 0.
  return (gameConf.treasureOpenItem ?? '').split(';').map((entry) => {
    const [itemId = 0, type = 0, guideId = 0] = entry.split(',').map(Number);
    return { itemId, type, guideId };
  });
}
