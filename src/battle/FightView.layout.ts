import { dialog, image } from '../base/layout';

export default {
  FightView: dialog({}, [
    image({
      var: 'imgScene',
      skin: 'home/img_changjing.jpg',
      width: 960,
      height: 1600,
      centerX: 0,
      centerY: 0,
    }),
  ]),
};
