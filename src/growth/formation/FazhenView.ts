import { Data } from '#data';
import type { Label, UIComponent } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import type { PropLines } from '../../items/widgets/PropLines';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { popPartnerGains } from '../partner/partnerProps';
import type { GrowPanel } from '../shared/GrowPanel';
import type { PreviewArrows } from '../shared/PreviewArrows';
import { sumAmounts } from '../shared/sumAmounts';
import { FazhenAniDlg } from './FazhenAniDlg';
import { FazhenPropDlg } from './FazhenPropDlg';
import { effectColor, formationClip } from './formationLook';

const idleColor = '#b9b9b9';
/** Of the two buttons, from the middle, while both are there. */
const buttonOffset = 137;
/** The name makes room for the level behind it. */
const nameOffset = 32;
const levelGap = 12;

/** One formation at a time: what it gives, and what its next level costs. */
export class FazhenView extends View {
  declare viewCombat: CommonCombatView;
  declare lblName: Label;
  declare lblLevel: Label;
  declare imgUsing: UIComponent;
  declare aniFormation: AniView;
  declare viewArrows: PreviewArrows;
  declare viewProps: PropLines;
  declare viewRoleProps: PropLines;
  declare lblDesc: Label;
  declare viewGrow: GrowPanel;
  declare btnUse: Button;
  declare aniGrown: AniView;

  private formations: readonly Data.PartnerMatrix[] = [];
  private readonly latest = new LatestOnly(this);
  private readonly latestBadges = new LatestOnly(this);
  /** Of the formations that can grow. */
  private badgePositions: readonly number[] = [];
  private shownPosition = -1;

  awaken(): void {
    if (!this.shown) return;
    this.draw();
    this.viewCombat.tweenCombat = gameGlobal.manager.fazhen.getFazhenCombat();
  }

  protected override onCreate(): void {
    this.viewCombat.tweenCombat = gameGlobal.manager.fazhen.getFazhenCombat();
    this.viewProps.ranges = 'highest';
    this.viewRoleProps.ranges = false;
    this.formations = gameGlobal.manager.fazhen.getFormations();
    this.viewArrows.count = this.formations.length;
    this.start().catch(ui.reportFailure);
  }

  protected onViewArrowsChange(): void {
    this.showPosition(this.viewArrows.index);
  }

  protected async onBtnUseClick(): Promise<void> {
    const { shown } = this;
    const { fazhen } = gameGlobal.manager;
    if (!shown || shown.id === fazhen.getFazhenUsingId()) return;
    if (!(await fazhen.reqFazhenUse(shown.id))) return;
    ui.toast(`${shown.name}效果生效`);
    if (!this.destroyed) this.drawState();
  }

  protected async onBtnDetailsClick(): Promise<void> {
    const rows = await gameGlobal.manager.fazhen.getActiveRows();
    const total = sumAmounts(rows.map(({ properties }) => properties));
    if (!this.destroyed) void ui.popup(FazhenPropDlg, { params: [total] });
  }

  protected async onBtnRoleClick(): Promise<void> {
    await popPartnerGains();
  }

  private get shown(): Data.PartnerMatrix | undefined {
    return this.formations[this.shownPosition];
  }

  /** The first that can grow, or the one in use. */
  private async start(): Promise<void> {
    const { fazhen } = gameGlobal.manager;
    try {
      await this.updateBadges();
    } finally {
      if (!this.destroyed) {
        const using = this.formations.findIndex(({ id }) => id === fazhen.getFazhenUsingId());
        this.showPosition(this.badgePositions[0] ?? Math.max(0, using));
        keepFresh(this, () => this.updateBadges(), GameEvent.ITEM_CHANGED);
      }
    }
  }

  private showPosition(position: number): void {
    if (position === this.shownPosition) return;
    this.shownPosition = position;
    const { shown } = this;
    if (!shown) return;
    this.viewArrows.index = position;
    this.aniFormation.skin = formationClip(shown.resource);
    this.drawArrows();
    this.draw();
  }

  private draw(): void {
    this.drawState();
    this.showLevel().catch(ui.reportFailure);
  }

  private drawState(): void {
    const { shown } = this;
    if (!shown) return;
    const { fazhen } = gameGlobal.manager;
    const level = fazhen.getFazhenLevel(shown.id);
    const isUsing = fazhen.getFazhenUsingId() === shown.id;
    const isTop = level >= fazhen.getFazhenMaxLvl(shown.id);
    this.lblName.text = shown.name;
    this.lblName.centerX = level > 0 ? -nameOffset : 0;
    this.lblLevel.text = level > 0 ? `${level}级` : '';
    this.lblLevel.centerX = (this.lblName.textWidth + this.lblLevel.textWidth) / 2 - nameOffset + levelGap;
    this.imgUsing.visible = isUsing;
    this.lblDesc.color = isUsing ? effectColor : idleColor;
    this.btnUse.visible = level > 0;
    this.btnUse.disabled = isUsing;
    this.btnUse.centerX = isTop ? 0 : -buttonOffset;
    this.viewGrow.btnGrow.centerX = level > 0 ? buttonOffset : 0;
  }

  private async showLevel(): Promise<void> {
    const { shown, viewGrow } = this;
    if (!shown) return;
    const { fazhen } = gameGlobal.manager;
    const level = fazhen.getFazhenLevel(shown.id);
    viewGrow.clear();
    const row = await this.latest.of(
      Data.getPartnerMatrixLvlAsync(fazhen.getFazhenStrenTableId(shown.id, level || 1)),
    );
    if (row === undefined) return;
    this.viewProps.show(row?.properties);
    this.viewRoleProps.show(row?.roleProperties);
    if (row?.des) this.lblDesc.text = row.des;
    if (level >= fazhen.getFazhenMaxLvl(shown.id)) viewGrow.show(null);
    else
      viewGrow.show({
        label: level ? '升级' : '激活',
        costs: level ? row?.consume : shown.consume,
        take: () => this.grow(shown),
        lack: () => queueMessage('材料不足'),
      });
  }

  private async grow({ id }: Data.PartnerMatrix): Promise<void> {
    const { fazhen } = gameGlobal.manager;
    if (!(await fazhen.reqFazhenLvlup(id)) || this.destroyed) return;
    if (fazhen.getFazhenLevel(id) === 1) void ui.popup(FazhenAniDlg, { params: [id] });
    else void playOnce(this.aniGrown);
    this.draw();
    this.viewCombat.tweenCombat = fazhen.getFazhenCombat();
    await this.updateBadges();
  }

  private async updateBadges(): Promise<void> {
    const positions = await this.latestBadges.of(gameGlobal.manager.fazhen.findBadgePositions());
    if (!positions) return;
    this.badgePositions = positions;
    this.drawArrows();
  }

  private drawArrows(): void {
    const { badgePositions, shownPosition } = this;
    this.viewArrows.setBadges(
      badgePositions.some((position) => position < shownPosition),
      badgePositions.some((position) => position > shownPosition),
    );
  }
}
