/*
 * Layouts of the two NPC dialogs; the `var` names are the fields through which NpcChatDlg and
 * SkillNpcDlg reach their parts. In the chat, the module's box and the task's box lie over each
 * other and the dialog's code switches between them. The lesson shows four framed skill pictures
 * in a row.
 */
import { box, dialog, hbox, html, image, label } from '../../base/layout';
import {
  centered,
  iconRow,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  texts,
} from '../../base/theme';

const chat = { width: 704, height: 416 } as const;
const lesson = { width: 640, height: 448 } as const;
/**
 * Spans 40 to 664 of 704 and ends at 376 of 416, which leaves a margin of 40 at the sides and
 * below.
 */
const footer = { x: 40, y: 280, width: chat.width - 80, height: 96 } as const;

/**
 * The talk has no width here; NpcChatDlg sets it through the text's style.
 */
export default {
  NpcChatDlg: dialog({ ...chat }, [
    popPanel({ width: chat.width }),
    picture('common/img_frame.png', { x: 36, y: 28, width: 104, height: 104 }),
    image({ var: 'imgIcon', x: 42, y: 34, width: 92, height: 92 }),
    label({
      var: 'lblName',
      ...texts.heading,
      valign: 'middle',
      overflow: 'shrink',
      x: 160,
      y: 56,
      width: 432,
      height: 48,
    }),
    html({ var: 'lblTalk', x: 42, y: 152 }),
    box({ var: 'boxFunc', ...footer }, [
      hbox({ space: 32, centerX: 0, height: 80 }, [
        secondaryButton({ var: 'btnFunc' }),
        primaryButton({ var: 'btnTask' }),
      ]),
    ]),
    box({ var: 'boxTask', visible: false, ...footer }, [
      iconRow({ width: 384, spaceX: 0 }),
      primaryButton({ var: 'btnTaskFunc', right: 0, y: 8 }),
    ]),
  ]),

  SkillNpcDlg: dialog({ ...lesson }, [
    popPanel({ width: lesson.width, title: '剑诀传承', close: false }),
    label({
      ...texts.text,
      ...centered,
      text: '四式剑诀，一式一重天。看清了，便是你的。',
      x: 40,
      y: 112,
      width: lesson.width - 80,
      height: 48,
    }),
    [1002, 1003, 1004, 1005].map((skill, index) => {
      // Frames start at 64, 200, 336 and 472; the last ends at 576, so 64 stays free on both sides
      // of 640. Each picture sits 8 inside its frame, and index + 1 gives the names img1 to img4
      // that SkillNpcDlg sends flying.
      const x = 64 + index * 136;
      return [
        picture('common/img_frame.png', { x, y: 184, width: 104, height: 104 }),
        image({
          var: `img${index + 1}`,
          skin: `skill.d/${skill}.png`,
          x: x + 8,
          y: 192,
          width: 88,
          height: 88,
        }),
      ];
    }),
    primaryButton({ var: 'btnClose', label: '谨记', centerX: 0, y: 328 }),
  ]),
};
