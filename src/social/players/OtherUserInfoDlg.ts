/*
 * Shows name, portrait, power, level and properties of another player. One load fills the whole
 * dialog, and the two lists then ask for their rows by index, which are looked up in what the load
 * has stored. Base properties have fixed rows; extra ones appear only if the answer contains them.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { BASE_PROP_IDS, EXTRA_PROP_IDS, propDefs } from '../../shell/constants/propDefs';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber, formatShortNumber } from '../../shell/text/numberTexts';

type Row = { lblText: Label };

/** The bare values of a player. */
export class OtherUserInfoDlg extends BaseDialog {
  declare lblNickname: Label;
  declare viewUser: ImageView;
  declare fcCombat: Label;
  declare lblLevel: Label;
  declare lstBaseProps: List;
  declare lstExtraProps: List;

  /**
   * Empty until the first answer; rows are rendered from it.
   */
  private properties: ReadonlyMap<number, number> = new Map();
  /** What the server keeps to itself, such as a stranger's money, has no row. */
  private extraIds: readonly number[] = [];

  constructor(
    private readonly userId: number,
    readonly serverId: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    // A failed load is passed over, and what is already shown stays.
    keepFresh(this, () => this.load().catch(() => {}));
  }

  private async load(): Promise<void> {
    const { user } = await gameGlobal.manager.player.getOtherUserInfo(this.userId);
    // The dialog may be gone by the time the answer comes, and an answer may lack the player.
    if (this.destroyed || !user?.info) return;
    const { name, avatar, combat, lvl } = user.info;
    this.lblNickname.text = name;
    this.viewUser.skin = avatar;
    this.fcCombat.text = formatBigNumber(Number(combat));
    this.lblLevel.text = `Lv.${lvl}`;
    // Has to be set before the lists get their data, since rendering a row reads it.
    this.properties = user.userProp;
    this.lstBaseProps.data = [...BASE_PROP_IDS];
    // Keeps the order of `EXTRA_PROP_IDS`. A property present with value 0 still gets a row.
    this.extraIds = EXTRA_PROP_IDS.filter((id) => user.userProp.has(id));
    this.lstExtraProps.data = [...this.extraIds];
  }

  protected onLstBasePropsRender(row: Row, index: number): void {
    // The data was copied from this very array, so the index fits both.
    this.fillRow(row, BASE_PROP_IDS[index]!);
  }
  protected onLstExtraPropsRender(row: Row, index: number): void {
    this.fillRow(row, this.extraIds[index]!);
  }

  /**
   * A base property missing from the answer shows as 0, while an id without a display name leaves
   * the row blank.
   */
  private fillRow({ lblText }: Row, id: number): void {
    const name = propDefs[id]?.displayName;
    lblText.text = name ? `${name}：${formatShortNumber(this.properties.get(id) ?? 0)}` : '';
  }
}
