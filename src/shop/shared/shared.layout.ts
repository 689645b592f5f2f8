import { embed, image, view } from '../../base/layout';

export default {
  MarkedRewardView: view({ width: 96, height: 96 }, [
    embed('ItemIcon', { var: 'viewIcon' }),
    image({ var: 'imgMark', width: 48, height: 32 }),
  ]),

  NamedRewardView: view({ width: 112, height: 128 }, [embed('ItemIcon', { var: 'viewIcon', x: 8 })]),
};
