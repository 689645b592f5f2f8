import { Data, gameConf } from '#data';
import type { pb } from '#pb';
import { EscortMapMetrics } from '../../shell/constants/escortMap';
import { stripServerPrefix } from '../../shell/text/names';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

const { mapWidth, escortWidth } = EscortMapMetrics;
const halfWidth = escortWidth / 2;

/** One cart, known by its owner's user id. That of a player who has none is empty: id and kind are 0. */
export class EscortCarInfo {
  readonly id: number;
  readonly name: string;
  /** Its kind. */
  readonly curEscortId: number;
  /** Who fight its guard at the moment. */
  readonly robberNumber: number;
  /** How often it has been robbed. */
  readonly robSuccNumber: number;
  /** End of its double reward, server time in seconds. */
  readonly multiRewardTime: number;
  readonly hierarchyLayer: number;
  readonly hierarchyLevel: number;
  /** Server time in ms. Nothing is before or after that of an empty cart. */
  private readonly endTime: number;

  constructor(record?: pb.EscortUserInfo) {
    this.id = record?.userId ?? 0;
    this.name = stripServerPrefix(record?.name);
    this.curEscortId = record?.curEscortId ?? 0;
    this.robberNumber = record?.robberNumber ?? 0;
    this.robSuccNumber = record?.robNumber ?? 0;
    this.multiRewardTime = record?.multiRewardTime ?? 0;
    this.hierarchyLayer = record?.hierarchyLayer ?? 0;
    this.hierarchyLevel = record?.hierarchyLevel ?? 0;
    this.endTime = record ? serverTime() + record.remainTime * MS_PER_SECOND : Number.NaN;
  }

  /** Seconds; 0 or less once it has arrived. */
  get remainCarTime(): number {
    return (this.endTime - serverTime()) / MS_PER_SECOND;
  }

  get arrivalTime(): number {
    return this.endTime;
  }

  get canRob(): boolean {
    return this.robsLeft > 0 && this.robberNumber === 0;
  }

  get robsLeft(): number {
    return (Data.getEscortConf(this.curEscortId)?.robbed ?? 0) - this.robSuccNumber;
  }

  /** Percent. */
  get cargoLeft(): number {
    return 100 - (this.robSuccNumber * (Data.getEscortConf(this.curEscortId)?.attenuation ?? 0)) / 100;
  }

  get isInMultiRewardTime(): boolean {
    return this.multiRewardTime * MS_PER_SECOND > serverTime();
  }

  /** Of its middle on the whole road. */
  get posX(): number {
    return this.hasArrived ? mapWidth - halfWidth : Math.round(this.progress * (mapWidth - halfWidth));
  }

  /** Of its middle within a lane that begins and ends that far from the edges. */
  getPosX(left: number, right: number): number {
    const span = mapWidth - escortWidth - left - right;
    return left + halfWidth + (this.hasArrived ? span : Math.round(this.progress * span));
  }

  private get hasArrived(): boolean {
    return this.remainCarTime <= 0;
  }

  /** 0 to 1. */
  private get progress(): number {
    return Math.max(0, 1 - this.remainCarTime / Math.max(1, Number(gameConf.escortTime)));
  }
}
