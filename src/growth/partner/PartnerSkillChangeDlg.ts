/*
 * Lets the player replace the skill of one slot by reading a book. showBooks lists the books whose
 * skill is not yet in any slot, and onLstBooksSelect previews the selected one and sets the
 * button's grey state. The change itself goes through learnPartnerSkill, after which returned
 * materials or a toast are shown.
 */
import { Data } from '#data';
import type { HtmlText } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { getOwnedCount } from '../../shell/costs';
import { getDropRewards } from '../../shell/dropRewards';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { skillText } from '../shared/skillText';
import { PartnerSkillCellState } from './PartnerSkillCellState';
import type { PartnerSkillCellView } from './PartnerSkillCellView';
import type { PartnerSkillItem } from './PartnerSkillItem';
import { learnPartnerSkill } from './partnerSteps';
import { listBooks } from './skillSlots';

/** Levels of one skill follow each other within a thousand. */
const familyOf = (skillLevelId: number): number => Math.trunc(skillLevelId / 1000);

/** Another skill for a slot, from a book that no slot has learnt yet. */
export class PartnerSkillChangeDlg extends BaseDialog {
  declare lstBooks: List;
  declare viewNow: PartnerSkillCellView;
  declare viewNext: PartnerSkillCellView;
  declare htmlNow: HtmlText;
  declare htmlNext: HtmlText;
  declare btnChange: Button;

  constructor(
    private readonly skillLevelId: number,
    private readonly slot: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    // Owned books decide whether the button is grey, so the list is tied to changes of items.
    keepFresh(this, () => this.showBooks(), GameEvent.ITEM_CHANGED);
  }

  protected onLstBooksRender(cell: PartnerSkillItem, index: number): void {
    cell.data = this.lstBooks.getItem(index) as Data.PartnerBook;
    cell.select = index === this.lstBooks.selectedIndex;
  }

  protected onLstBooksSelect(): void {
    const { selected } = this;
    this.lstBooks.refresh();
    showSkill(this.viewNext, this.htmlNext, selected?.skillLvId ?? 0);
    // The grey state is also the flag that onBtnChangeClick reads before it sends anything.
    this.btnChange.gray = !selected || getOwnedCount(selected.itemId) <= 0;
  }

  protected async onBtnChangeClick(): Promise<void> {
    const { selected, slot } = this;
    if (!selected || this.btnChange.gray) {
      queueMessage('无该技能书');
      return;
    }
    const answer = await learnPartnerSkill(slot, selected.itemId);
    if (!answer) return;
    // What the former skill had cost comes back.
    const returned = getDropRewards(answer.goodsChanges);
    if (returned.length)
      gameGlobal.manager.show.popUpCommonRewardDlg(returned, 1, undefined, 'partner/img_fanhuicailiao.png');
    else ui.toast('技能更换成功');
  }

  override destroy(destroyChildren?: boolean): void {
    // Sent before the base class tears the dialog down, and guarded so that a second destroy does
    // not send it again.
    if (!this.destroyed) eventBus.event(GameEvent.PARTNER_SKILL_CHANGE);
    super.destroy(destroyChildren);
  }

  private get selected(): Data.PartnerBook | undefined {
    return this.lstBooks.getItem(this.lstBooks.selectedIndex) as Data.PartnerBook | undefined;
  }

  /** Books of skills that the partner knows already teach him nothing. */
  private showBooks(): void {
    const { skillSlot } = gameGlobal.manager.player.me.partner;
    // Ids 12001 and 12007 both give 12, so knowing one level hides the books for the others.
    const known = new Set(Object.values(skillSlot).map(familyOf));
    // An empty slot, whether 0 or missing, falls back to the skill given to the constructor.
    showSkill(this.viewNow, this.htmlNow, skillSlot[this.slot] || this.skillLevelId);
    // Read before the list gets new data, or the selection would be looked up in the wrong rows.
    const { selected } = this;
    const books = listBooks().filter(({ skillLvId }) => !known.has(familyOf(skillLvId)));
    this.lstBooks.data = books;
    // Keeps the selected book if it is still listed. Otherwise indexOf gives -1 and the first book
    // is taken; an empty list gets -1.
    this.lstBooks.selectedIndex = books.length ? Math.max(0, books.indexOf(selected!)) : -1;
    // Called directly so that preview and button are renewed even if the index stayed the same.
    this.onLstBooksSelect();
  }
}

/**
 * Setting the state wipes the cell before it is filled. With no row, as for id 0, the background
 * stays without a skill and the text is empty.
 */
function showSkill(cell: PartnerSkillCellView, text: HtmlText, skillLevelId: number): void {
  const row = Data.getSkillLv(skillLevelId);
  cell.state = PartnerSkillCellState.SKILL_LVUP;
  if (row) cell.setData(row, true, 0, 0, 1);
  text.innerHTML = row ? skillText(row) : '';
}
