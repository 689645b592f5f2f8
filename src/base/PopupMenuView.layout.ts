import { list, view } from './layout';
import { fill, picture, secondaryButton } from './theme';

export default {
  /** Menu on a line of the chat; the class makes it as high as its buttons. */
  ChatMenu: view({ width: 240, height: 104 }, [
    picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true }),
    list({
      var: 'lstButton',
      x: 16,
      y: 16,
      width: 208,
      height: 72,
      repeatX: 1,
      spaceY: 8,
      cell: {
        width: 208,
        height: 72,
        parts: [secondaryButton({ var: 'btn', width: 208, height: 72, labelSize: 24, on: undefined })],
      },
      on: ['render', 'cellClick'],
    }),
  ]),
};
