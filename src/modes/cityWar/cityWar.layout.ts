import { view } from '../../base/layout';

export default {
  CityWarMainCityView: view({ width: 720, height: 1280 }, []),
};
