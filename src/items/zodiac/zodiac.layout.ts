import { embed, image, label, list, view } from '../../base/layout';
import { texts } from '../../base/theme';

export default {
  ZodiacItmeView: view({ width: 96, height: 96 }, [
    embed('BaseIcon', { var: 'viewIcon' }),
    image({ var: 'imgAnimal', x: 60, y: 60, width: 32, height: 32 }),
  ]),

  ZodiacSuitDataView: view({ width: 340, height: 40 }, [
    label({ var: 'lblSuitName', ...texts.text, height: 32 }),
    list({
      var: 'lstSuit',
      cell: { width: 160, height: 28, parts: [label({ var: 'lblName', ...texts.small, height: 28 })] },
      on: 'render',
      y: 40,
      width: 340,
      height: 0,
      spaceX: 8,
      spaceY: 8,
    }),
  ]),
};
