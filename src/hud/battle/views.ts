import { FightView } from './FightView';

export const views = { FightView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
