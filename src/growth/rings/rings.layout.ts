/*
 * Describes the nodes of the ring page, its stage-up dialog and the effect shown for an activated
 * ring. The parts are plain data: each `var` is the name by which a view's code reaches the node,
 * and an `embed` refers to another layout by its key. Page and dialog share `step`, which places a
 * step's title and conditions above the GrowPanel; the bottom passed to it has to equal that
 * panel's own, 8 on the page and 24 in the dialog.
 */
import { ani, box, dialog, embed, html, image, label, type Part, vbox, view } from '../../base/layout';
import { centered, fill, iconButton, pages, picture, popPanel, smallButton, texts } from '../../base/theme';
import { tapToClose } from '../shared/layoutParts';

/**
 * Half of this, 100, is where the animation sits in its box, so clip and image share one centre at
 * every scale.
 */
const ringSize = 200;
/**
 * The page content continues below: the level label starts at 504, just inside the circle's 528,
 * and the property row at 552.
 */
const circle = { width: 720, height: 528 };
/**
 * Low in the circle because the other rings rise from here. A neighbour shifted by 194 and 291 is
 * centred at (166, 117); at scale 0.7 its box reaches 70 points up and down, from 47 to 187, and
 * stays inside.
 */
const middle = { x: 360, y: 408 };
/**
 * Two cells of 264 centred 144 to either side of 320 span 44 to 308 and 332 to 596, which leaves
 * 24 between them.
 */
const stages = { width: 640, height: 720 };
/**
 * The width is also worked into fixed numbers of the cell: the picture's x is (264 - 80) / 2 = 92,
 * and the text is 264 - 2 × 16 = 232 wide. Change them together.
 */
const stageCell = { width: 264, height: 256 };

/** Clips of things lie half above their place. */
const stillClip = (x: number, y: number) => ({ anchorX: 0.5, x, y });

/** Its middle is its place, so that it can shrink where it lies. */
const ring = (slot: number): Part =>
  box({ var: `boxRing${slot}`, ...middle, width: ringSize, height: ringSize, anchorX: 0.5, anchorY: 0.5 }, [
    image({ var: `imgRing${slot}`, centerX: 0, centerY: 0 }),
    ani({ var: `aniRing${slot}`, ...stillClip(ringSize / 2, ringSize / 2), mouseEnabled: false }),
  ]);

/**
 * The side becomes part of the names, as in `imgLeft` and `viewLeft`. Two boxes of 328 at 0 and
 * 344 fill the row of 672 with a gap of 16.
 */
const propertyBox = (side: 'Left' | 'Right', x: number): Part =>
  box({ x, width: 328, height: 64 }, [
    picture('common/img_neikuang.png', { ...fill }),
    image({ var: `img${side}`, x: 8, y: 8, width: 48, height: 48 }),
    embed('PropLines', { var: `view${side}`, x: 64, y: 16, width: 256, fontSize: 18 }),
  ]);

/** What a step needs stands where its costs would be. */
const step = (bottom: number): Part[] => [
  label({ var: 'lblStep', ...texts.small, x: 32, bottom: bottom + 224, width: 240 }),
  vbox({ var: 'boxConditions', centerX: 0, bottom: bottom + 112, width: 480, height: 96, space: 4 }, []),
];

/**
 * The four ring slots follow the numbers of RingStageSlot, so CURRENT is added last, after its
 * neighbours. `boxInfo` fills the page on top of circle and arrows, and needs `mouseThrough` for
 * touches to reach them. Effects with `autoPlay: false`, the texts of the activation dialog and
 * its closing hint stay idle or hidden until code starts them.
 */
export default {
  RingView: view({ ...pages.singleSize, ...fill }, [
    box({ var: 'boxRings', ...circle, top: 0 }, [0, 1, 2, 3].map(ring)),
    iconButton('common/btn_zuo.png', { var: 'btnPrevious', x: 16, top: 368 }),
    iconButton('common/btn_you.png', { var: 'btnNext', right: 16, top: 368 }),
    smallButton({ var: 'btnGift', label: '特惠礼包', right: 16, top: 280 }),
    box({ var: 'boxInfo', ...fill, mouseThrough: true }, [
      image({ var: 'imgName', centerX: 0, top: 208 }),
      label({ var: 'lblLevel', ...texts.heading, ...centered, centerX: 0, top: 504, width: 320, height: 40 }),
      box({ x: 24, width: 672, top: 552, height: 64 }, [propertyBox('Left', 0), propertyBox('Right', 344)]),
      box({ x: 24, width: 672, top: 624, height: 136 }, [
        picture('common/img_neikuang.png', { ...fill }),
        image({ var: 'imgSkill', x: 16, y: 24, width: 80, height: 80 }),
        label({ var: 'lblSkill', ...texts.text, overflow: 'shrink', x: 112, y: 16, width: 384, height: 32 }),
        html({ var: 'htmlSkill', textStyle: { fontSize: 18, leading: 4 }, x: 112, y: 56, width: 384 }),
        smallButton({ var: 'btnStage', label: '升阶', right: 16, y: 32 }),
      ]),
      ...step(8),
      embed('GrowPanel', { var: 'viewGrow', x: 24, bottom: 8 }),
    ]),
    ani({
      var: 'aniGrown',
      skin: 'ani.d/effect/qhcg.json',
      autoPlay: false,
      centerX: 0,
      top: 320,
      mouseEnabled: false,
    }),
  ]),

  RingStageUpDlg: dialog(stages, [
    popPanel({ width: stages.width, title: '特戒升阶' }),
    embed('RingStageInfoCellView', { var: 'viewNow', centerX: -144, y: 112 }),
    embed('RingStageInfoCellView', { var: 'viewNext', centerX: 144, y: 112 }),
    ...step(24),
    embed('GrowPanel', { var: 'viewGrow', x: 16, bottom: 24, width: 608 }),
    ani({
      var: 'aniGrown',
      skin: 'ani.d/ring/shengjie.json',
      autoPlay: false,
      x: 11,
      y: 42,
      mouseEnabled: false,
    }),
  ]),

  RingStageInfoCellView: view(stageCell, [
    picture('common/img_neikuang.png', { ...fill }),
    image({ var: 'imgSkill', x: 92, y: 16, width: 80, height: 80 }),
    label({ var: 'lblStage', ...texts.heading, ...centered, y: 104, width: stageCell.width, height: 40 }),
    html({
      var: 'htmlSkill',
      textStyle: { fontSize: 18, color: '#ffffff', leading: 5 },
      x: 16,
      y: 152,
      width: 232,
    }),
  ]),

  RingActivedEffectDlg: dialog({ width: 720, height: 880 }, [
    box({ var: 'boxStage', width: 720, height: 480 }, [
      ani({
        var: 'aniLight',
        skin: 'ani.d/common_effect.json',
        autoPlay: false,
        centerX: 0,
        centerY: 0,
      }),
      ani({ var: 'aniRing', ...stillClip(360, 240) }),
      ani({ var: 'aniActive', skin: 'ani.d/effect/jhcg.json', autoPlay: false, centerX: 0, y: 16 }),
    ]),
    box({ var: 'boxTexts', y: 488, width: 720, height: 336, visible: false }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
      image({ var: 'imgName', centerX: 0, y: 16 }),
      embed('PropLines', { var: 'viewProps', x: 144, y: 88, width: 480 }),
      label({ var: 'lblSkill', ...texts.text, x: 144, y: 200, width: 432, height: 32 }),
      html({
        var: 'htmlSkill',
        textStyle: { fontSize: 18, color: '#deb759', leading: 2 },
        x: 144,
        y: 240,
        width: 432,
      }),
    ]),
    tapToClose({ bottom: 8, width: 720, visible: false }),
  ]),
};
