import { SnowLotusProp } from '../partner/SnowLotusProp';

/** A property of a treasure reads as one of the snow lotus. */
export class TreasureProp extends SnowLotusProp {}
