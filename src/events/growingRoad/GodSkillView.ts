/*
 * Turns a chapter number into the skill that belongs to it and paints the book and its figures.
 * The chapter's row names the skill, and findChapter, which the dialogs use too, supplies that
 * row.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { toChineseNumber } from '../../shell/text/chineseNumber';

/**
 * The table's rate is divided by this to give a percentage: 2500 is shown as 25%.
 */
const rateUnit = 100;

/** The clone that the role calls in a chapter: how many, for how long, how strong. */
export class GodSkillView extends View {
  declare aniBook: AniView;
  declare boxNumbers: Box;
  declare lblStage: Label;
  declare lblCount: Label;
  declare lblSeconds: Label;
  declare lblRate: Label;

  private readonly latest = new LatestOnly(this);

  async showChapter(chapter: number): Promise<void> {
    const row = await this.latest.of(findChapter(chapter));
    const skill = row && Data.getGodSkill(row.godSkillId);
    // Without a row or a skill the view keeps what it showed before.
    if (!skill) return;
    this.aniBook.skin = `ani.d/book/${skill.bookId}.json`;
    this.lblStage.text = `第${toChineseNumber(skill.id)}重`;
    this.lblCount.text = `${skill.shadowNum}个`;
    this.lblSeconds.text = `${skill.keepSeconds}秒`;
    this.lblRate.text = `${skill.propRate / rateUnit}%`;
  }
}

/** Its row, or that of the last chapter before it. */
export async function findChapter(chapter: number): Promise<Data.GrowingRoadChapter | null> {
  // Steps back one row at a time, each awaited in turn. If the rows end at 10, chapter 12 asks for
  // 12, 11 and 10 and gets 10. Anything below 1 starts at 1, and null means that no row was found
  // on the way down.
  for (let id = Math.max(1, chapter); id >= 1; id--) {
    const row = await Data.getGrowingRoadChapterAsync(id);
    if (row) return row;
  }
  return null;
}
