import { LostTowerProgressView } from './LostTowerProgressView';

export const views = { LostTowerProgressView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
