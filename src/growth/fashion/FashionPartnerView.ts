import { Data } from '#data';
import type { Label } from '#engine';
import { LatestOnly } from '../../base/LatestOnly';
import type { PropLines } from '../../items/widgets/PropLines';
import { ActorType } from '../../scene/actor/ActorType';
import { gameGlobal } from '../../shell/gameGlobal';
import { keyValueListToMap } from '../../shell/records';
import { ui } from '../../shell/ui';
import { sumAmounts } from '../shared/sumAmounts';
import { FashionPage } from './FashionPage';
import { FashionType } from './FashionType';

/** Other figures for the partner. */
export class FashionPartnerView extends FashionPage {
  declare lblName: Label;
  declare viewProps: PropLines;

  protected readonly type = FashionType.PARTNER;
  protected readonly wearTexts = { wear: '幻化', worn: '幻化中' };
  protected readonly part = 0;

  private readonly latestProps = new LatestOnly(this);

  protected override onCreate(): void {
    this.viewAvatar.type = ActorType.PARTNER;
    super.onCreate();
  }

  protected async listFashions(): Promise<Data.Fashion[]> {
    return gameGlobal.manager.fashion.getFashions(this.type);
  }

  protected showFashion(row: Data.Fashion): void {
    this.lblName.text = row.name;
    this.viewAvatar.pose(row.outlook1);
    this.showStep().catch(ui.reportFailure);
    this.showProps(row).catch(ui.reportFailure);
  }

  private async showProps({ id }: Data.Fashion): Promise<void> {
    const { fashion } = gameGlobal.manager;
    const strengthened = fashion.getStrenthTableId(id, 0, fashion.getLevel(id));
    const row = await this.latestProps.of(Data.getFashionStrengthenAsync(strengthened));
    if (row === undefined) return;
    const own = Data.getFashionPart(fashion.getActiveTableId(id, 0))?.activationProperties ?? [];
    this.viewProps.show(
      sumAmounts([keyValueListToMap(own), keyValueListToMap(row?.strengthenProperties ?? [])]),
    );
  }
}
