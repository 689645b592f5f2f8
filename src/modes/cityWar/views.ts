import { CityWarHelpNoticeView } from './CityWarHelpNoticeView';
import { CityWarMainCityView } from './CityWarMainCityView';

export const views = { CityWarHelpNoticeView, CityWarMainCityView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
