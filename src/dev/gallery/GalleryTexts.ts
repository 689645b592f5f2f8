/*
 * Fills number, countdown, talk and rich text fields with samples as soon as the view is created.
 * Both number labels get the same start and target, and both HTML fields the same style ahead of
 * their markup. A link chosen in `divText` comes back through `onDivTextLink`, which writes its
 * target into `lblLink`.
 */
import type { HtmlText, Label } from '#engine';
import type { NumberLabel } from '../../base/component/NumberLabel';
import type { TalkLabel } from '../../base/component/TalkLabel';
import { colors } from '../../base/theme';
import { View } from '../../base/View';
import { serverTime } from '../../shell/time/serverTime';

const talk = '少侠留步！前方山路崎岖，夜里常有猛兽出没，不如在此歇息一晚，明早再赶路。';
const richText =
  '恭喜 <span style="color:#6fd0a0">霜刃</span> 在 <a href="place:7"><span style="color:#e6bf73;text-decoration:underline">昆仑之巅</span></a> ' +
  '击败 <span style="color:#f0604a;font-size:30px">九头蛟</span>，获得 <img src="item.d/16_t.png" width="32" height="32"/> × 3' +
  '<p style="color:#c2b795">Chinese breaks anywhere, but latinwords always move whole onto the next line.</p>' +
  '<a href="player:12">一个很长的链接会分成两行，两行都可以点按，点到哪一行都会告诉游戏它通向哪里</a>';
const hostileText =
  '<script>alert(1)</script><img src="https://evil.invalid/a.png" onerror="alert(2)"><b onclick="x()">粗</b> 1 < 2 && 3 > 2 &lt;i&gt; <a href="javascript:alert(3)">看似链接</a>';

export class GalleryTexts extends View {
  declare lblNumber: NumberLabel;
  declare lblFont: NumberLabel;
  declare lblCountdown: Label;
  declare lblTalk: TalkLabel;
  declare divText: HtmlText;
  declare divHostile: HtmlText;
  declare lblLink: Label;

  protected override onCreate(): void {
    this.lblFont.setFont('zhanlishuzi');
    for (const label of [this.lblNumber, this.lblFont]) {
      label.val = 1;
      // The last argument is true for `lblNumber` and false for `lblFont`, so the same run from 1
      // to 8642097 is shown with both settings.
      label.tweenValue(8_642_097, 2000, label === this.lblNumber);
    }
    this.startCountdown(this.lblCountdown, serverTime() + 3_725_000);
    this.lblTalk.play(talk);
    for (const div of [this.divText, this.divHostile]) {
      Object.assign(div.style, { color: colors.text, fontSize: 24, leading: 6 });
    }
    this.divText.innerHTML = richText;
    this.divHostile.innerHTML = hostileText;
  }

  /**
   * The href arrives as written in the markup, so the link on the place name gives `点了 place:7`.
   */
  protected onDivTextLink(href: string): void {
    this.lblLink.text = `点了 ${href}`;
  }
}
