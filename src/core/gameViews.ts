import { FightView } from '../battle/FightView';
import { HomeDlg } from '../hud/HomeDlg';

/** Every view of the game by the name under which layouts and other features ask for it. */
export const gameViews = {
  FightView,
  HomeDlg,
};
