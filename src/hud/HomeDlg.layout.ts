import { box, button, dialog, hbox, image, label, type Parts, vbox } from '../base/layout';
import { centered, colors, fill, picture, texts } from '../base/theme';

/** The picture carries the caption. With an open key the button comes with its feature. */
const menuButton = (name: string, picture: string, openKey?: string) =>
  button({ var: name, skin: `home/btn_${picture}.png`, width: 88, height: 88, openKey });

/** An amount beside its coin. */
const amount = (name: string, itemId: number, x: number): Parts => [
  image({ skin: 'home/img_huobi.png', x, y: 16, width: 144, height: 36 }),
  image({ skin: `item.d/${itemId}_t.png`, x: x - 8, y: 14, width: 40, height: 40 }),
  label({
    ...texts.small,
    ...centered,
    var: name,
    color: colors.text,
    x: x + 32,
    y: 16,
    width: 108,
    height: 36,
  }),
];

export default {
  HomeDlg: dialog({ resources: ['home'] }, [
    box({ var: 'boxTop', left: 0, right: 0, top: 0, height: 136, mouseThrough: true }, [
      image({ skin: 'home/img_dingbu.png', sizeGrid: '16,40,16,40', left: 0, right: 0, height: 112 }),
      picture('common/img_frame.png', { x: 8, y: 8, width: 112, height: 112 }),
      image({ var: 'imgIcon', skin: 'role.d/male/0.jpg', x: 12, y: 12, width: 104, height: 104 }),
      image({ skin: 'home/img_touxiangkuang.png', x: 8, y: 8, width: 112, height: 112 }),
      label({
        ...texts.text,
        var: 'lblNickname',
        color: colors.brightGold,
        valign: 'middle',
        overflow: 'shrink',
        x: 128,
        y: 16,
        width: 96,
        height: 36,
      }),
      image({ skin: 'home/img_dengji.png', x: 32, y: 102, width: 64, height: 30 }),
      label({
        ...texts.small,
        ...centered,
        var: 'lblLevel',
        color: colors.text,
        x: 36,
        y: 104,
        width: 56,
        height: 28,
      }),
      label({
        ...texts.text,
        text: '战力',
        color: colors.gold,
        valign: 'middle',
        x: 128,
        y: 64,
        width: 56,
        height: 36,
      }),
      label({
        ...texts.heading,
        var: 'lblCombat',
        color: colors.brightGold,
        valign: 'middle',
        x: 184,
        y: 64,
        width: 200,
        height: 36,
      }),
      amount('lblGold', 16, 240),
      amount('lblYuanbao', 22, 400),
      amount('lblDiamond', 10002, 560),
    ]),

    vbox({ var: 'boxMenuLeft', left: 12, top: 176, width: 88, space: 24, filterVisible: true }, [
      menuButton('btnDailyTask', 'richang', 'meirirenwu'),
      menuButton('btnBossList', 'shouling', 'personalBoss'),
      menuButton('btnArena', 'jingji', 'jjc'),
    ]),
    vbox({ var: 'boxMenuRight', right: 12, top: 176, width: 88, space: 24, filterVisible: true }, [
      menuButton('btnWelfare', 'fuli', 'signWelfare'),
      menuButton('btnStore', 'shangcheng'),
      menuButton('btnRank', 'paihang'),
      menuButton('btnMail', 'youjian'),
    ]),

    box({ left: 0, right: 0, bottom: 0, height: 168, mouseThrough: true }, [
      picture('common/img_dilan.png', { left: 0, right: 0, bottom: 0, height: 128, mouseEnabled: true }),
      box({ centerX: 0, bottom: 132, width: 388, height: 28 }, [
        picture('common/bar_jindu.png', { width: 388, height: 28 }),
        picture('common/bar_jindu$bar.png', { var: 'pbrExp', x: 4, y: 4, width: 380, height: 20 }),
        label({
          ...texts.small,
          ...centered,
          var: 'lblExp',
          fontSize: 18,
          color: colors.text,
          width: 388,
          height: 28,
        }),
      ]),
      hbox({ var: 'boxMenu', centerX: 0, bottom: 20, height: 88, space: 12, filterVisible: true }, [
        menuButton('btnEquip', 'juese'),
        menuButton('btnBag', 'beibao'),
        menuButton('btnJingLian', 'duanzao', 'jinglian'),
        menuButton('btnPartner', 'huoban', 'petEnter'),
        menuButton('btnRing', 'tejie', 'specialRing'),
        menuButton('btnHierarchy', 'jingjie', 'jingjie'),
        menuButton('btnGuild', 'hanghui', 'hanghui'),
      ]),
    ]),
    box({ var: 'pickUpContainer', ...fill, mouseEnabled: false, mouseThrough: true }),
  ]),
};
