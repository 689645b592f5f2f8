import { Data, rowsOf } from '#data';
import { pb } from '#pb';
import type { PartnerData } from '../../core/player/PartnerData';
import { checkCostsEnough } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { longToNumber, mapToRecord } from '../../shell/records';
import { sumPartnerProps } from '../partner/partnerProps';
import { grow } from '../shared/grow';
import { sumAmounts } from '../shared/sumAmounts';

const badge = 96;
const topLevel = 10;
/** Among the levels of the formations stands the type of the one in use. */
const inUse = 0;

/** The formations of the partner. What they have come to stands in his record. */
export class FazhenManager {
  reqFazhenLvlup(type: number): Promise<pb.PartnerMatrixLvlAck | null> {
    return grow(new pb.PartnerMatrixLvlReq({ matrixType: type }), {
      badges: [badge],
      take: ({ partner }) => {
        if (!partner) return;
        this.partner.matrix[type] = partner.matrix.get(type) ?? 0;
        this.partner.matrixCombat[type] = longToNumber(partner.matrixCombat.get(type) ?? 0);
        if (partner.props.size === 0) return;
        // He fights better in it.
        this.partner.prop = mapToRecord(partner.props);
        this.partner.combat = longToNumber(partner.combat);
      },
    });
  }

  reqFazhenUse(type: number): Promise<pb.PartnerMatrixSetAck | null> {
    return grow(new pb.PartnerMatrixSetReq({ matrixType: type }), {
      take: ({ matrixType }) => {
        this.partner.matrix[inUse] = matrixType;
      },
    });
  }

  /** 0 for one that is not activated. */
  getFazhenLevel(type: number): number {
    return this.partner.matrix[type] ?? 0;
  }
  getFazhenUsingId(): number {
    return this.partner.matrix[inUse] ?? 0;
  }
  getFazhenMaxLvl(_type: number): number {
    return topLevel;
  }
  getFazhenStrenTableId(type: number, level: number): number {
    return 10_000 * type + level;
  }
  /** Folder of its animation. */
  getFazhenResourceId(type: number): number {
    return Number(Data.getPartnerMatrix(type)?.resource ?? 0);
  }
  getFazhenCombat(): number {
    return Object.values(this.partner.matrixCombat).reduce((total, combat) => total + combat, 0);
  }

  getFormations(): Data.PartnerMatrix[] {
    return rowsOf(Data.partnerMatrixs, Data.getPartnerMatrix);
  }

  async checkFazhenBadge(): Promise<boolean> {
    if (this.findActivatable().length > 0) return true;
    return (await this.findPayableLevels()).length > 0;
  }

  /** Places of those that can grow; new ones come first. */
  async findBadgePositions(): Promise<number[]> {
    const formations = this.getFormations();
    const types = [...this.findActivatable(), ...(await this.findPayableLevels())];
    return types.map((type) => formations.findIndex(({ id }) => id === type));
  }

  /** What the partner gives the role. */
  getPartnerShowProps(): Promise<Record<number, number>> {
    return sumPartnerProps(this.partner);
  }

  /** What the formations give the role; null while there are none. */
  async getFazhenShowProps(): Promise<Record<number, number> | null> {
    const rows = await this.getActiveRows();
    return rows.length ? sumAmounts(rows.map(({ roleProperties }) => roleProperties)) : null;
  }

  /** The level rows of all that are activated. */
  getActiveRows(): Promise<Data.PartnerMatrixLvl[]> {
    return this.loadRows(this.getFormations().filter(({ id }) => this.getFazhenLevel(id) > 0));
  }

  private get partner(): PartnerData {
    return gameGlobal.manager.player.me.partner;
  }

  private findActivatable(): number[] {
    return this.getFormations()
      .filter(({ id, consume }) => this.getFazhenLevel(id) === 0 && checkCostsEnough(consume))
      .map(({ id }) => id);
  }

  private async findPayableLevels(): Promise<number[]> {
    const growing = this.getFormations().filter(({ id }) => {
      const level = this.getFazhenLevel(id);
      return level > 0 && level < this.getFazhenMaxLvl(id);
    });
    return (await this.loadRows(growing))
      .filter(({ consume }) => checkCostsEnough(consume))
      .map(({ typeId }) => typeId);
  }

  private async loadRows(formations: readonly Data.PartnerMatrix[]): Promise<Data.PartnerMatrixLvl[]> {
    if (formations.length === 0) return [];
    const ids = formations.map(({ id }) => this.getFazhenStrenTableId(id, this.getFazhenLevel(id)));
    return (await Data.getPartnerMatrixLvlAsync(ids)).filter((row) => row !== null);
  }
}
