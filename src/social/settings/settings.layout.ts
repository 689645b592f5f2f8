/*
 * Describes the settings page, its slider and its dialogs as trees of parts. The names tie them to
 * the classes: the part with var sldMusic is the field sldMusic of SettingView, and its change
 * event belongs to onSldMusicChange, so a renamed var needs the same change in the class. The
 * helpers volumeRow and field return small groups of parts, which stand among the other children
 * as nested arrays.
 */
import { box, dialog, embed, image, input, label, part, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  goldButton,
  iconButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  progress,
  secondaryButton,
  texts,
  tickBox,
} from '../../base/theme';
import { figureChoice } from '../../core/login/figureChoiceLayout';

/**
 * The three buttons start 142 apart and are 132 wide, which leaves 10 between them. The x of
 * btnVip and btnMail in the layout is only a start, equal to rowPlaces.three in SettingView, which
 * sets both again when it is created.
 */
const rowButton = { width: 132, height: 76, y: 0 } as const;
/**
 * The panel takes the same width, and the close button is placed from the right edge: 640 - 84 =
 * 556.
 */
const profile = { width: 640, height: 880 } as const;
/**
 * The boxes inside are 480 wide from x 40, so a change of this width needs new numbers there to
 * keep them in the middle.
 */
const service = { width: 560, height: 420 } as const;

/**
 * The name goes into both vars, capital included: "Music" gives btnMusic and sldMusic. The tick
 * box has no label here because showVolume in SettingView writes it. It ends at 224, the slider
 * starts at 240, and with its 392 it ends at 632, 24 short of the box's edge.
 */
const volumeRow = (name: string, y: number) => [
  tickBox({ var: `btn${name}`, on: 'click', x: 24, y, width: 200 }),
  embed('VolumeSlider', { var: `sld${name}`, on: 'change', x: 240, y }),
];

/**
 * Lays an input over its background picture. The input is 16 narrower on each side, so a width of
 * 384 leaves 352 for the text. Here the name is the whole var, without a prefix added.
 */
const field = (name: string, prompt: string, x: number, y: number, width: number) => [
  picture('common/img_shuru.png', { x, y, width, height: 80 }),
  input({
    ...texts.text,
    var: name,
    prompt,
    promptColor: colors.dim,
    align: 'center',
    valign: 'middle',
    x: x + 16,
    y,
    width: width - 32,
    height: 80,
  }),
];

/**
 * The keys are the class names gathered in views.ts. Some parts share a place because their class
 * shows one or the other: txt_tips with imgCost and lblCost, boxVip with boxOther. The slider's
 * bar runs from 24 to 368, so the knob, 48 wide and centered on either end, stays within the 392
 * of the view. The selection marks begin 4 before their pictures and are 8 larger, so they must
 * move together. ChangePlayerInfoDlg turns off the panel's close button and brings its own,
 * btnCose.
 */
export default {
  SettingView: view({ ...pages.doubleSize, ...fill }, [
    box({ centerX: 0, top: 24, width: 656, height: 208 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
      picture('common/img_frame.png', { x: 24, y: 24, width: 120, height: 120 }),
      image({ var: 'imgIcon', on: 'click', x: 30, y: 30, width: 108, height: 108 }),
      label({ var: 'lblName', ...texts.heading, x: 168, y: 28, width: 300 }),
      label({ var: 'lblServer', ...texts.text, x: 168, y: 68, width: 300 }),
      label({ var: 'lblOpenId', ...texts.small, overflow: 'ellipsis', x: 168, y: 104, width: 300 }),
      secondaryButton({ var: 'btnChangeName', label: '修改信息', x: 472, y: 24, width: 160, height: 76 }),
      secondaryButton({ var: 'btnChangeIcon', label: '更换头像', x: 472, y: 112, width: 160, height: 76 }),
    ]),
    box({ centerX: 0, top: 256, width: 656, height: 272 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
      volumeRow('Music', 16),
      volumeRow('Sound', 96),
      tickBox({ var: 'chkHeadBars', on: 'change', label: '隐藏血条与称号', x: 24, y: 176, width: 400 }),
    ]),
    box({ var: 'boxRow', centerX: 0, top: 560, width: 656, height: 76 }, [
      secondaryButton({ var: 'btnRealName', label: '实名有礼', x: 108, ...rowButton }),
      secondaryButton({ var: 'btnVip', label: '专属客服', x: 250, ...rowButton }),
      secondaryButton({ var: 'btnMail', label: '邮件', x: 392, ...rowButton }),
    ]),
    goldButton({ var: 'btnCdkey', label: '礼包兑换', centerX: 0, top: 664, width: 240 }),
  ]),

  VolumeSlider: view({ width: 392, height: 72 }, [
    progress({ var: 'barValue', x: 24, y: 24, width: 344, height: 24 }),
    box({ var: 'boxKnob', y: 12, width: 48, height: 48, mouseEnabled: false }, [
      image({ skin: 'setting/img_huakuai.png', width: 48, height: 48 }),
    ]),
  ]),

  ChangePlayerInfoDlg: dialog(profile, [
    popPanel({ width: profile.width, title: '修改信息', close: false }),
    iconButton('common/btn_guanbi.png', { var: 'btnCose', x: profile.width - 84, y: 12 }),
    box({ x: 40, y: 104, width: 280, height: 440 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
      part('SpineView', {
        var: 'spAvatar',
        width: 560,
        height: 680,
        x: -14,
        y: 40,
        scaleX: 0.55,
        scaleY: 0.55,
      }),
    ]),
    image({ var: 'imgMale', on: 'click', skin: 'login/img_nan.png', x: 368, y: 128, width: 80, height: 80 }),
    image({ var: 'imgFemale', on: 'click', skin: 'login/img_nv.png', x: 488, y: 128, width: 80, height: 80 }),
    picture('common/img_xuanzhong.png', { var: 'imgSelectM', x: 364, y: 124, width: 88, height: 88 }),
    picture('common/img_xuanzhong.png', { var: 'imgSelectF', x: 484, y: 124, width: 88, height: 88 }),
    picture('common/img_frame.png', { x: 404, y: 248, width: 128, height: 128 }),
    image({ var: 'imgHead', x: 411, y: 255, width: 114, height: 114 }),
    secondaryButton({ var: 'btnHead', label: '更换头像', x: 388, y: 400, width: 160, height: 76 }),
    field('inputName', '请输入角色名', 80, 576, 384),
    iconButton('common/btn_shaizi.png', { var: 'btnDice', x: 488, y: 580 }),
    label({
      var: 'img_tips',
      ...texts.small,
      ...centered,
      text: '二到七个字',
      x: 80,
      y: 664,
      width: 480,
      height: 28,
    }),
    label({
      var: 'txt_tips',
      ...texts.value,
      ...centered,
      text: '首次修改免费',
      x: 80,
      y: 704,
      width: 480,
      height: 40,
    }),
    image({ var: 'imgCost', x: 264, y: 704, width: 40, height: 40 }),
    label({ var: 'lblCost', ...texts.value, x: 312, y: 708, width: 120, height: 32 }),
    primaryButton({ var: 'btnSure', label: '确认修改', centerX: 0, y: 768, width: 240 }),
  ]),

  SettingRoleFigureDlg: figureChoice('SettingRoleFigureIcon'),

  CdkeyDlg: dialog({ width: 560, height: 360 }, [
    popPanel({ width: 560, title: '礼包兑换' }),
    field('inputKey', '请输入兑换码', 60, 128, 440),
    primaryButton({ var: 'btnGet', label: '领取', centerX: 0, y: 248, width: 200 }),
  ]),

  SettingVipDlg: dialog(service, [
    popPanel({ width: service.width, title: '专属客服' }),
    box({ var: 'boxVip', x: 40, y: 120, width: 480, height: 72 }, [
      label({ var: 'lblContact', ...texts.heading, ...centered, color: colors.brightGold, ...fill }),
    ]),
    box({ var: 'boxOther', x: 40, y: 120, width: 480, height: 72 }, [
      label({ var: 'lblCondition', ...texts.text, ...centered, ...fill }),
    ]),
    primaryButton({ var: 'btnFunc', label: '立即充值', centerX: 0, y: 208, width: 200 }),
    secondaryButton({ var: 'btnShare', label: '分享有礼', centerX: -80, y: 308, width: 152, height: 76 }),
    secondaryButton({ var: 'btnPhone', label: '绑定有礼', centerX: 80, y: 308, width: 152, height: 76 }),
  ]),
};
