/*
 * Lays out the beasts' page and the dialog about their skills. Parts that come in series are
 * generated with a number from 1 in their var, such as btnBest1 or imgNode6, and GodBeastHomeView
 * finds them again by these names. The node images and the two clips that mark a node share
 * boxNodes, so they use the same coordinates and fade together, while the lock and the changing
 * clip lie outside it and stay visible when it is hidden.
 */
import { ani, box, dialog, embed, html, image, label, view } from '../../base/layout';
import {
  centered,
  fill,
  pages,
  picture,
  popPanel,
  secondaryButton,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * A node reaches 172 + 36 = 208 from the middle, just inside the half size of 210.
 */
const circle = { size: 420, radius: 172, node: 72 };
/**
 * In the order of the beast ids: index 0 becomes btnBest1 and lblStage1, which belong to beast 1.
 */
const names = ['青龙', '白虎', '朱雀', '玄武'];
/**
 * Buttons 160 wide leave gaps of 8; the last one starts at 28 + 3 * 168 = 532 and ends at 692.
 */
const beastPitch = 168;

export default {
  GodBeastHomeView: view({ ...pages.doubleSize, ...fill }, [
    ...names.flatMap((name, index) => [
      secondaryButton({
        var: `btnBest${index + 1}`,
        label: name,
        x: 28 + index * beastPitch,
        top: 8,
        width: 160,
      }),
      label({
        var: `lblStage${index + 1}`,
        ...texts.small,
        ...centered,
        x: 28 + index * beastPitch,
        top: 88,
        width: 160,
        height: 32,
      }),
    ]),
    image({ var: 'imgName', x: 24, top: 136 }),
    box({ centerX: 0, top: 152, width: circle.size, height: circle.size }, [
      ani({ anchorX: 0.5, var: 'aniBeast', x: circle.size / 2, y: circle.size / 2 }),
      box({ var: 'boxNodes', width: circle.size, height: circle.size }, [
        ...Array.from({ length: 6 }, (_, index) => {
          // Taking off a quarter turn puts the first node at the top, and the others follow
          // clockwise. The count of 6 has to agree with nodesOfStage in the view.
          const angle = (index / 6) * 2 * Math.PI - Math.PI / 2;
          // Turns a cosine or sine into the left or top edge of a node, hence the half node taken
          // off. The first node gets x = 210 + 0 - 36 = 174 and y = 210 - 172 - 36 = 2.
          const at = (turn: number): number =>
            Math.round(circle.size / 2 + circle.radius * turn - circle.node / 2);
          return image({
            var: `imgNode${index + 1}`,
            on: 'click',
            width: circle.node,
            height: circle.node,
            x: at(Math.cos(angle)),
            y: at(Math.sin(angle)),
          });
        }),
        ani({
          anchorX: 0.5,
          anchorY: 0.5,
          var: 'aniTips',
          skin: 'ani.d/jingjie/dianji.json',
          mouseEnabled: false,
          visible: false,
        }),
        ani({
          anchorX: 0.5,
          anchorY: 0.5,
          var: 'aniClick',
          skin: 'ani.d/xuemai/dianliang.json',
          autoPlay: false,
          visible: false,
        }),
      ]),
      image({ var: 'imgClose', skin: 'common.d/img_suo.png', centerX: 0, centerY: 0, width: 96, height: 96 }),
      ani({
        anchorX: 0.5,
        anchorY: 0.5,
        var: 'aniSwitch',
        skin: 'ani.d/sixiang/qiehuan.json',
        autoPlay: false,
        visible: false,
        x: circle.size / 2,
        y: circle.size / 2,
      }),
    ]),
    smallButton({ var: 'btnProps', label: '总属性', right: 24, top: 136 }),
    smallButton({ var: 'btnPreview', label: '预览', right: 24, top: 488 }),
    image({ var: 'imgQulity', on: 'click', x: 32, top: 480, width: 88, height: 88, visible: false }),
    label({
      var: 'imgOpen',
      ...texts.small,
      ...centered,
      text: '四象皆至一阶\n开启神兽技能',
      wordWrap: true,
      x: 16,
      top: 496,
      width: 152,
      height: 64,
      visible: false,
    }),
    label({ var: 'lblTip', ...texts.small, ...centered, left: 0, right: 0, top: 600, height: 32 }),
    embed('GrowPanel', { var: 'viewGrow', x: 24, top: 640 }),
  ]),

  GodBeastSkillDlg: dialog({ width: 600, height: 560 }, [
    popPanel({ width: 600, title: '神兽技能', close: false }),
    picture('common/img_frame.png', { x: 40, y: 112 }),
    image({ var: 'imgIcon', x: 44, y: 116, width: 80, height: 80 }),
    label({ var: 'lblLevel', ...texts.heading, valign: 'middle', x: 152, y: 112, height: 88 }),
    html({
      var: 'htmlText',
      textStyle: { fontSize: 20, color: '#ffffff', leading: 8 },
      x: 40,
      y: 216,
      width: 520,
    }),
  ]),
};
