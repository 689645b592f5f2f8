import { MapBoard } from '../board/MapBoard';

/** The board of the travels. */
export class TravelMapScene extends MapBoard {
  constructor(basePath: string) {
    super(basePath, true);
  }
}
