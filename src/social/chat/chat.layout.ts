/*
 * Describes the chat dialog, its cells, the expression picker and the marquee as plain data. The
 * var names are the fields that the view classes declare, such as boxChatTips in ChatView and
 * divNotice in TipsView, so both sides must be renamed together.
 */
import {
  box,
  button,
  dialog,
  embed,
  html,
  image,
  input,
  label,
  list,
  panel,
  richList,
  view,
} from '../../base/layout';
import { centered, column, fill, fullPanel, picture, primaryButton, tabStrip, texts } from '../../base/theme';

/**
 * Shared by the marquee and its single lanes: the three bands stand at y 0, 37 and 74, 111 high in
 * all. The click area boxMsg covers just the upper two, 74 high.
 */
const lane = { width: 512, height: 37 } as const;
/**
 * Nine columns of 64 with eight gaps of 8 make 640, exactly the width of the picker's list; change
 * one and the others must follow.
 */
const expression = 64;

/**
 * Keys are referred to by name, as in the cells of lstChat and the embedded ChatExpressionView.
 * The chat list keeps 8 inside its frame at top and bottom. In the row below, the input frame ends
 * at 424, the expression button spans 432 to 504 and the send button 512 to 672, which fills the
 * width.
 */
export default {
  ChatDlg: dialog({}, [
    fullPanel({ title: '聊天', titleSkin: 'common.d/title/img_liaotian.png' }),
    column({}, [
      tabStrip({ var: 'tbrChannel', x: 24, top: 104 }),
      picture('common/img_liebiaokuang.png', { left: 16, right: 16, top: 176, bottom: 238 }),
      label({
        var: 'lblEmpty',
        ...texts.small,
        ...centered,
        text: '还没有人说话',
        x: 24,
        top: 576,
        width: 672,
      }),
      richList({
        var: 'lstChat',
        cells: ['ChatCellView'],
        vScrollBarSkin: '',
        elasticEnabled: true,
        x: 24,
        top: 184,
        bottom: 246,
        width: 672,
      }),
      embed('ChatExpressionView', { var: 'viewExpression', x: 24, bottom: 242, visible: false }),
      box({ x: 24, bottom: 128, width: 672, height: 80 }, [
        picture('common/img_neikuang.png', { width: 424, height: 72, y: 4 }),
        input({
          var: 'inputSend',
          ...texts.text,
          valign: 'middle',
          prompt: '点击输入信息',
          maxChars: 50,
          x: 16,
          y: 4,
          width: 392,
          height: 72,
        }),
        button({
          var: 'btnExpression',
          on: 'click',
          skin: 'chat.d/expression/ico_0.png',
          x: 432,
          y: 4,
          width: 72,
          height: 72,
        }),
        primaryButton({ var: 'btnSend', label: '发送', x: 512, y: 2, width: 160, height: 76 }),
      ]),
    ]),
  ]),

  ChatNewCellView: view({ width: 352, height: 29 }, [html({ var: 'divMsg' })]),
  ChatCellView: view({ width: 672, height: 42 }, [html({ var: 'divMsg' })]),

  ChatExpressionView: view({ width: 672, height: 216 }, [
    picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true }),
    list({
      var: 'lstItem',
      cell: {
        width: expression,
        height: expression,
        parts: [image({ var: 'imgItem', width: expression, height: expression })],
      },
      on: ['render', 'cellClick'],
      repeatX: 9,
      spaceX: 8,
      spaceY: 8,
      vScrollBarSkin: '',
      x: 16,
      y: 12,
      width: 640,
      height: 192,
    }),
  ]),

  ChatView: view({ left: 24, width: lane.width, height: 3 * lane.height }, [
    image({ var: 'imgBg1', skin: 'common.d/img_di1.png', ...lane }),
    image({ var: 'imgBg2', skin: 'common.d/img_di2.png', ...lane, y: lane.height }),
    image({ var: 'imgBg3', skin: 'common.d/img_di3.png', ...lane, y: 2 * lane.height }),
    box({ var: 'boxChatTips', width: lane.width, height: 3 * lane.height, mouseEnabled: false }),
    box({ var: 'boxMsg', on: 'click', width: lane.width, height: 2 * lane.height }),
  ]),

  TipsView: view(lane, [
    panel({ var: 'boxTips', ...lane }, [
      image({ var: 'boxBg', skin: 'common.d/img_di1.png', ...lane, visible: false }),
      html({ var: 'divNotice' }),
      html({ var: 'devChatelain' }),
    ]),
  ]),
};
