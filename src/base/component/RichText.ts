import { HtmlText } from '#engine';

/** Text with colours, links and pictures that is set like that of a label. */
export class RichText extends HtmlText {
  get text(): string {
    return this.innerHTML;
  }
  set text(value: string) {
    this.innerHTML = value;
  }
}
