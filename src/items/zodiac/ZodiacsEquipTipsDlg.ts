/*
 * Fills a tips panel for one rune and offers the step that fits its state. The constructor settles
 * which rune is meant, onCreate builds the panel from top to bottom, and the button leads to wear.
 * From there a worn rune opens the choice of others, and one from the bag is put on by a request.
 */
import { Data, openTypeKey } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import { ZodiacItem } from '../../core/player/collections/ZodiacItem';
import { TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { EquipPropsSection } from '../../shell/constants/itemKinds';
import { zodiacNames } from '../../shell/constants/names';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { TipsBlock } from '../tips/TipsBlock';
import { openRuneChoice } from './heldRunes';
import { ZodiacSuitDataView } from './ZodiacSuitDataView';

const tooLow = '#eb2200';

/** A rune and the suits that it counts for. One that the player owns can be worn. */
export class ZodiacsEquipTipsDlg extends BaseDialog {
  declare viewTips: TipsBlock;

  private readonly item: Data.Item | null;
  /** Missing for a rune that nobody has. */
  private readonly rune: ZodiacItem | undefined;

  constructor(shown: ZodiacItem | Data.Item | null = null) {
    super();
    // Has to be set before rune, because the search below reads it. A ZodiacItem is taken as it
    // is, worn or not; a plain item is matched with a rune of the same id in the bag.
    this.item = shown instanceof ZodiacItem ? shown.itemConfig : shown;
    this.rune =
      shown instanceof ZodiacItem
        ? shown
        : gameGlobal.manager.player.me.zodiacs.find(
            ({ itemId, owner }) => !owner && itemId === this.item?.idx,
          );
  }

  protected override onCreate(): void {
    const { item, rune, viewTips: tips } = this;
    const row = item && Data.getZodiacRune(item.idx);
    if (!row) return;
    const { equip, player } = gameGlobal.manager;
    tips.showHead({
      itemId: item.idx,
      name: row.name,
      quality: item.color,
      kind: zodiacNames[row.zodiacType] ?? '',
      score: rune ? String(rune.grade) : '????',
      level: `等级: ${row.levelNeed}`,
      levelColor: player.me.level >= row.levelNeed ? TEXT_COLOR_WHITE : tooLow,
    });
    tips.imgQuality.skin = row.grade > 1 ? `animal/img_grade${item.color}.d.png` : '';
    tips.viewItem.viewIcon.data = item;
    tips.boxWorn.visible = Boolean(rune?.owner);
    tips.desc = item.note;
    tips.addSection().setData(row.properties, EquipPropsSection.BASE);
    const suits = equip.getZodiacSuitIds();
    // Takes the last suit as the largest, so this relies on the order in which the manager returns
    // them.
    const largest = suits.at(-1);
    if (largest) tips.add(new ZodiacSuitDataView()).setSuitZodiacs(largest.id);
    for (const { id } of suits) tips.addSection().setSuitData(id);
    // Without an owned rune there is no button; a worn one offers to replace it, one in the bag to
    // wear it.
    if (rune) tips.setButton(rune.owner ? '替换' : '穿戴', () => this.wear(rune));
  }

  private async wear({ id, owner, zodiacType }: ZodiacItem): Promise<void> {
    const { mOpen, equip } = gameGlobal.manager;
    if (!mOpen.checkModuleOpenByID(openTypeKey.zodiac)) {
      queueMessage('功能尚未开放');
      return;
    }
    const isDone = owner ? await openRuneChoice(zodiacType) : await equip.reqZodiacRuneChange(id);
    if (!isDone) return;
    // Closes the list that the rune was picked from. For a worn rune that list has just been
    // opened by openRuneChoice, and the event would shut it again.
    if (!owner) eventBus.event(GameEvent.ZODIACS_SWITCH_CLOSE);
    if (!this.destroyed) this.close();
  }
}
