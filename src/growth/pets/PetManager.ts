import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { openScreen } from '../../core/link/openScreen';
import { netService } from '../../net/netService';
import { checkItemEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { grow } from '../shared/grow';

const badges = [134, 133];

/** The pets of the role, all that there are; star 0 is a pet still to be won over. */
export class PetManager extends BaseManager {
  petList: pb.Pet[] = [];

  private shownId = 0;
  private starSum = 0;
  /** What a star costs and gives never changes, and red points ask for it at every fruit that is picked up. */
  private readonly starRows = new Map<string, Data.PetStar | null>();

  getOpenId = (): number => openTypeKey.pet;
  reqData = (): Promise<void> => this.reqPetList();

  /** The pet beside the role, or 0. */
  get equipedPetId(): number {
    return this.shownId;
  }
  /** As the server counts them. */
  get totalStars(): number {
    return this.starSum;
  }

  async reqPetList(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.PetListReq());
    this.takeTotals(answer);
    // An open screen shows these records.
    this.petList = answer.petList.map((pet) => Object.assign(this.getMyPet(pet.id) ?? pet, pet));
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  reqPetStarUp(id: number): Promise<pb.PetStarUpAck | null> {
    return grow(new pb.PetStarUpReq({ id }), {
      badges,
      take: (answer) => {
        this.takeTotals(answer);
        for (const changed of answer.petList) {
          const pet = this.getMyPet(changed.id);
          if (pet) pet.star = changed.star;
        }
      },
    });
  }

  reqPetEquip(id: number): Promise<pb.PetEquipAck | null> {
    return grow(new pb.PetEquipReq({ id }), {
      take: ({ equipId }) => {
        this.shownId = equipId;
      },
    });
  }

  getMyPet(id: number): pb.Pet | null {
    return this.petList.find((pet) => pet.id === id) ?? null;
  }

  getPetMaxStar(id: number): number {
    return this.getMyPet(id)?.maxStar ?? 0;
  }

  getTotalStar(): number {
    return this.petList.reduce((total, { star }) => total + star, 0);
  }

  async getPetStarData(petId: number, star: number): Promise<Data.PetStar | null> {
    return (await this.getPetsStarData([petId], [star]))[0] ?? null;
  }

  /** One row for each pet and the star at the same place; null where there is none. */
  async getPetsStarData(
    petIds: readonly number[],
    stars: readonly number[],
  ): Promise<(Data.PetStar | null)[]> {
    if (petIds.length !== stars.length) return [];
    const pairs = petIds.map((id, index) => ({ id, star: stars[index]! }));
    const missing = pairs.filter((pair) => !this.starRows.has(keyOf(pair)));
    if (missing.length > 0) {
      const request = new pb.GetPetLevelTableReq({ pets: missing });
      const { data } = await netService.sendAndWait(request);
      missing.forEach((pair, index) => {
        this.starRows.set(keyOf(pair), data[index] ? new Data.PetStar(data[index]) : null);
      });
    }
    return pairs.map((pair) => this.starRows.get(keyOf(pair)) ?? null);
  }

  /** `showSource` leads the player to the first thing that is short. */
  checkPetCanUpgradeByData(row: Data.PetStar | null | undefined, showSource = false): boolean {
    if (!row) return false;
    const missing = row.starConsume.find(({ key, value }) => !checkItemEnough(key, value));
    if (missing && showSource) void openScreen('GetResourceDlg', 'popup', { params: [missing.key] });
    return !missing;
  }

  async checkPetCanUpgrade(petId: number, star: number, showSource = false): Promise<boolean> {
    if (this.getPetMaxStar(petId) <= star) return false;
    return this.checkPetCanUpgradeByData(await this.getPetStarData(petId, star + 1), showSource);
  }

  /** Those that can grow come first, then those with more stars. */
  async sortPetList(): Promise<void> {
    const growing = new Set((await this.findPayable(this.petList)).map(({ petId }) => petId));
    this.petList.sort(
      (one, other) =>
        Number(growing.has(other.id)) - Number(growing.has(one.id)) ||
        other.star - one.star ||
        one.id - other.id,
    );
  }

  async checkBadge(): Promise<boolean> {
    return this.isOpen && (await this.findPayable(this.petList)).length > 0;
  }

  /** Star 1 of a pet that can be won over by now. */
  async checkActivePet(): Promise<Data.PetStar | null> {
    if (!this.isOpen) return null;
    await this.prepareData();
    return (await this.findPayable(this.petList.filter(({ star }) => star === 0)))[0] ?? null;
  }

  /** The next stars that the player can pay. */
  private async findPayable(pets: readonly pb.Pet[]): Promise<Data.PetStar[]> {
    const growing = pets.filter(({ star, maxStar }) => star < maxStar);
    const rows = await this.getPetsStarData(
      growing.map(({ id }) => id),
      growing.map(({ star }) => star + 1),
    );
    return rows.filter((row) => row !== null && this.checkPetCanUpgradeByData(row)) as Data.PetStar[];
  }

  private takeTotals({ equipId, totalStar }: pb.PetListAck | pb.PetStarUpAck): void {
    this.shownId = equipId;
    this.starSum = totalStar;
  }
}

const keyOf = ({ id, star }: { id: number; star: number }): string => `${id}:${star}`;
